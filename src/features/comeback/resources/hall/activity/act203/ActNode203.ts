/*
 * Builds the sale page, which is an empty row, and the card that goes into it. Act203 calls the
 * card's prefab once for each offer and fills the new card through Act203Cell's `show`, so texts
 * and prices start empty here.
 */
import { prefab } from '#engine/prefab';
import { rewardSlot } from '#features/tasks/rewardSlots';
import {
  button,
  glow,
  group,
  icon,
  moving,
  pictureOf,
  pill,
  rays,
  redTag,
  row,
  rowGround,
  spin,
  text,
  tick,
} from '#ui';
import { Act203 } from '../../../../Act203';
import { Act203Cell } from '../../../../Act203Cell';

const CARD = [220, 424] as const;

const offer = prefab(Act203Cell, () => {
  const iconSprite = icon('bag', 116);
  const describe = text('', 19, { style: 'ink', wrap: 200 });
  const items = [rewardSlot(), rewardSlot()];
  const oldPrice = text('', 18, { style: 'ink', colour: '#3d5a7a', maxWidth: 196 });
  const struck = pill([100, 2], { fill: 'rgba(224,64,44,.8)', line: 'rgba(0,0,0,0)', radius: 1 });
  // The price is set only after the card is built, so the line through it follows the label's size
  // and stays 8 wider than the text.
  oldPrice.on('sizechange', () => void (struck.width = oldPrice.width + 8));
  const newPrice = button('green', '', undefined, [168, 60, 30]);
  // Shown only for a sold offer, when the buy button is hidden; its words take about the same
  // place as that button.
  const shadow = group(
    CARD,
    pill(CARD, { fill: 'rgba(8,30,72,.5)', line: 'rgba(0,0,0,0)', radius: 20 }),
    row(8, [tick(38), text('common_bought', 26, { style: 'white' })]).at(0, -164),
  );
  const node = group(
    CARD,
    rowGround(CARD, 'open'),
    moving(rays(92), spin(24)).at(0, 108),
    glow(76, '255,205,90', 0.8).at(0, 108),
    iconSprite.at(0, 110),
    redTag('comeback_tabSale', 34).at(48, 186),
    describe.at(0, 26),
    row(
      14,
      items.map((item) => item.node),
    ).at(0, -38),
    oldPrice.at(0, -108),
    struck.at(0, -108),
    newPrice.node.at(0, -160),
    shadow,
  );
  // The order is fixed by `iconId`: 1 is the bag, 2 the gem, 3 the bomb. Any other number falls
  // back to the bag.
  const itemSprite = [pictureOf('bag'), pictureOf('gem'), pictureOf('bomb')];
  return { node, describe, iconSprite, itemSprite, items, oldPrice, newPrice, shadow };
});

export default prefab(Act203, () => {
  const layoutNode = row(14);
  return { node: group([702, 470], layoutNode), layoutNode, cellPrefab: offer };
});
