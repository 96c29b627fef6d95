/*
 * Builds the window of the points shop: the player's points at the top, and below them a scrolled
 * grid of three columns that the component fills with cells made from cellPrefab. The explanation
 * and the mask start inactive; the button with the question mark shows both.
 */
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { button, grid, group, LARGE, panel, pill, pressable, row, scroll, text } from '#ui';
import { IntegralShop } from '../../../points/IntegralShop';
import cellPrefab from './IntegralShopPrefab';

const POINT = 'common/propicon/icon_15';
const HEAD = 190;

export default prefab(IntegralShop, (it) => {
  const pointsLabel = text(0, 28, { style: 'gold', maxWidth: 150 });
  const points = row(10, [
    text('pointShop_myPoints', 20, { style: 'white' }),
    new Sprite(POINT, [38, 38]),
    pointsLabel,
  ]);
  const layoutNode = grid(3, [12, 14]);
  layoutNode.padding = 12;
  const rules = text('IntegralShopTips', 18, { wrap: 420 });
  // The height follows the wrapped text, with 17 to spare above and below.
  const bubble = [460, rules.height + 34] as const;
  const tipsNode = group(bubble, pill(bubble, { fill: 'rgba(6,33,74,.96)', line: '#ffd764', radius: 18 }), rules);
  // Far larger than the panel, so that a touch beside the window closes the explanation too.
  const maskLayer = pressable(group([3000, 3000]), () => it.maskLayerClick()).node;
  const node = panel(
    'pointShop_title',
    LARGE,
    [
      group([360, 46], pill([360, 46]), points).at(-222, HEAD),
      button('blue', '?', () => it.tipsBtnClick(), [44, 44, 26]).node.at(376, HEAD + 5),
      scroll([836, 416], layoutNode).at(0, -48),
      maskLayer.place({ active: false }),
      tipsNode.at(140, HEAD - 76, { active: false }),
    ],
    () => it.closeBtnClick(),
  );
  return { node, cellPrefab, pointsLabel, layoutNode, tipsNode, maskLayer };
});
