import { prefab } from '#engine/prefab';
import { button, panel, text } from '#ui';
import { StoreCounter } from '../../../StoreCounter';

const SIZE = [620, 386] as const;
/** The ends of a payment that a developer can choose, other than paying. */
const OTHERS = [
  ['slow', 'blue', 'store_slow'],
  ['late', 'blue', 'store_later'],
  ['refuse', 'red', 'store_refuse'],
] as const;

export default prefab(StoreCounter, (it) => {
  const goodsLabel = text('', 30, { style: 'gold', maxWidth: 530 }).at(0, 110);
  const pay = button('green', '', () => it.choose('pay'), [280, 66, 32]);
  pay.node.name = 'pay';
  // The middle button is at 0 and the others 188 to either side, which leaves 12 between buttons
  // of 176.
  const others = OTHERS.map(([how, colour, words], i) =>
    button(colour, words, () => it.choose(how), [176, 48, 21]).node.at((i - 1) * 188, -118, { name: how }),
  );
  const note = text('store_note', 17, { wrap: 540 }).at(0, 58);
  const items = [goodsLabel, note, pay.node.at(0, -24), ...others];
  // Closing counts as an answer as well: 'cancel' ends the payment without a message.
  return { node: panel('store_title', SIZE, items, () => it.choose('cancel')), goodsLabel, payLabel: pay.label };
});
