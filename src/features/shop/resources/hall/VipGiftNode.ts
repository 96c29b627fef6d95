/*
 * Builds the pop-up for an award, with two places for its items: a plain row and a row that
 * scrolls. VipAward chooses one by the number of items, hides the other, and fills the chosen one
 * with cells from `proPrefab`.
 */
import { prefab } from '#engine/prefab';
import propPrefab from '#resources/common/propPrefab';
import { button, glow, group, icon, moving, pill, rays, row, scroll, spin, text } from '#ui';
import { VipAward } from '../../vip/VipAward';

// the size of the ground; a list that scrolls is as wide
const WIDTH = 700;
const HEIGHT = 186;

export default prefab(VipAward, (it) => {
  const titleLabel = text('', 38, { style: 'bigWin', maxWidth: 860 }).at(0, 158);
  // Full width is for the list that scrolls. For up to four items VipAward makes it narrower:
  // three give 80 + 166 * 3 * 0.7 = 428.6.
  const bg = pill([WIDTH, HEIGHT], { fill: 'rgba(58,20,130,.86)', line: '#ffd764', lineWidth: 3, radius: 26 });
  const layoutNode = row(6);
  const scoreLayout = row(8);
  scoreLayout.padding = 8;
  const scoreNode = scroll([WIDTH - 30, HEIGHT - 16], scoreLayout, true);
  const sure = button('green', 'common_claim', () => it.sureBtnListener(), [220, 68, 32]).node.at(0, -160);
  const node = group(
    [860, 460],
    moving(rays(400), spin(24)),
    glow(300, '190,120,255', 0.7),
    icon('crown', 84).at(0, 232),
    bg,
    layoutNode,
    scoreNode,
    titleLabel,
    sure.place({ name: 'sure' }),
  );
  return { node, proPrefab: propPrefab, titleLabel, layoutNode, bg, scoreNode, scoreLayout };
});
