/*
 * Builds one row of the exchange records, four labels side by side that the component fills.
 */
import { prefab } from '#engine/prefab';
import { group, rowGround, type Size, text } from '#ui';
import { ExchangeRecordCell } from '../../phoneBill/ExchangeRecordCell';

export const ROW: Size = [780, 64];

export default prefab(ExchangeRecordCell, () => {
  const words = (maxWidth: number) => text('', 18, { style: 'ink', maxWidth });
  const [labelTime, labelCost, labelExchange, stateLabel] = [words(200), words(170), words(200), words(130)];
  // The maximum widths keep the columns apart: the first ends at -174, the second begins at -169.
  const cells = [labelTime.at(-274, 0), labelCost.at(-84, 0), labelExchange.at(108, 0), stateLabel.at(300, 0)];
  return { node: group(ROW, rowGround(ROW), ...cells), labelTime, labelCost, labelExchange, stateLabel };
});
