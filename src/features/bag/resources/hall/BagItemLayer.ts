/*
 * Builds the window around one item's card, with a dark field for a short text lower down. The
 * label starts empty and is returned with its field for the component to fill.
 */
import { prefab } from '#engine/prefab';
import { group, panel, pill, type Size, text } from '#ui';
import { BagItemLayer } from '../../BagItemLayer';
import { itemCard } from './bag/itemCard';

const WINDOW: Size = [420, 544];
const FIELD: Size = [240, 52];
/** The height of the card, which leaves room for the title. */
const CARD_Y = -16;

export default prefab(BagItemLayer, (it) => {
  const card = itemCard();
  const ownLabel = text('', 24, { style: 'white', maxWidth: FIELD[0] - 24 });
  const ownNode = group(FIELD, pill(FIELD), ownLabel);
  const items = [card.node.at(0, CARD_Y), ownNode.at(0, CARD_Y - 150)];
  return { node: panel('safeBox_details', WINDOW, items, () => it.closeBtnClick()), card, ownNode, ownLabel };
});
