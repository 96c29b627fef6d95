/*
 * Builds the window for a single item of the bag, with the item's card above and a pill with a
 * line of text below. The text starts empty; BagItemLayer receives it and the card.
 */
import { BagItemLayer } from '../../src/bag/BagItemLayer';
import { prefab } from '../../src/engine/prefab';
import { group, panel, pill, type Size, text } from '../../src/ui';
import { itemCard } from './bag/itemCard';

const WINDOW: Size = [420, 560];
const FIELD: Size = [344, 46];

export default prefab(BagItemLayer, (it) => {
  const card = itemCard();
  const ownLabel = text('', 22, { style: 'white', maxWidth: 320 });
  const own = group(FIELD, pill(FIELD), ownLabel);
  const items = [card.node.at(0, 30), own.at(0, -226)];
  return { node: panel('', WINDOW, items, () => it.closeBtnClick()), card, ownLabel };
});
