// The window for a new level with many rewards: the usual one, but wider, and what it says is in a line of its own.

import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { LevelUpAward } from '#scenes/table/levels/LevelUpAward';
import { button, clip, grid, group, popIn, row, text } from '#ui';
import { shower } from '#ui/table';
import { rewardCard, star, starlight } from './levelPieces';

export default prefab(LevelUpAward, (it) => {
  const titleLabel = text('', 40, { style: 'bigWin', maxWidth: 700 }).at(0, 34);
  const layoutNode = row(42);
  const bg = group([100, 190]);
  const scoreLayout = grid(1, [14, 14]);
  scoreLayout.centred = true;
  const scoreNode = group([0, 0], scoreLayout);
  const node = group(
    [900, 600],
    shower({ what: 'confetti', rate: 16 }),
    starlight().at(0, 150),
    star().at(0, 158),
    titleLabel,
    group([0, 0], bg, layoutNode, scoreNode).at(0, -114),
    button('green', 'common_claim', () => it.sureBtnListener(), [220, 66, 32]).at(0, -270),
  );
  const act = node.addComponent(new Animation({ levelExpAnimation: clip(popIn(0.4)) }));
  return { node, act, proPrefab: rewardCard, titleLabel, layoutNode, bg, scoreNode, scoreLayout };
});
