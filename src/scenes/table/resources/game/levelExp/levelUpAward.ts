// The window for a new level with many rewards.

import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import proPrefab from '#resources/common/propPrefab';
import { LevelUpAward } from '#scenes/table/levels/LevelUpAward';
import { button, clip, grid, group, moving, pill, popIn, rays, row, spin, text } from '#ui';

const GROUND = { fill: 'rgba(10,46,104,.92)', line: '#ffd764', lineWidth: 3, radius: 28 } as const;
/** Size of the board for more rewards than one row holds. */
const MANY = [760, 350] as const;

export default prefab(LevelUpAward, (it) => {
  const titleLabel = text('', 34, { style: 'banner', wrap: 700, align: 0.5 }).at(0, 232);
  const bg = pill([100, 190], GROUND).at(0, 0);
  const layoutNode = row(42);
  const scoreLayout = grid(5, [14, 14]);
  scoreLayout.centred = true;
  const scoreNode = group(MANY, pill(MANY, GROUND), scoreLayout).at(0, 0);
  const node = group(
    [900, 600],
    moving(rays(430), spin(26)),
    titleLabel,
    group([0, 0], bg, layoutNode),
    scoreNode,
    button('green', 'common_claim', () => it.sureBtnListener(), [220, 66, 32]).at(0, -226),
  );
  const act = node.addComponent(new Animation({ levelExpAnimation: clip(popIn(0.4)) }));
  return { node, act, proPrefab, titleLabel, layoutNode, bg, scoreNode, scoreLayout };
});
