// The inside of the prize pool's drawer.

import { prefab } from '#engine/prefab';
import { AwardUpdate } from '#scenes/table/prizePool/AwardUpdate';
import { amount, bar, group, icon, moving, pulse, row, text, wobble } from '#ui';
import { DRAWER, DRAWER_BAR, drawerBoard, LINES, PICTURE_X } from '#ui/drawers';
import { coin } from '#ui/table';

const { x, upper, lower } = LINES;

export default prefab(AwardUpdate, () => {
  const { board, light, stars, boardSpriteFrameList } = drawerBoard();
  const caption = text('lottery_pool', 18, { style: 'white', maxWidth: 60 });
  const awardPoolLabel = amount(0, 22, { maxWidth: 96 });
  const awardProgressBar = bar(DRAWER_BAR, 0, undefined, 'blue').at(x, lower);
  const percentLabel = text('', 18, { style: 'white', maxWidth: 140 }).at(x, lower);
  // shown beside the text that a draw is ready
  const awardLabel = moving(text('', 18, { style: 'white', maxWidth: 84 }).at(x - 38, lower), pulse());
  for (const node of [awardLabel, ...stars]) node.active = false;
  return {
    node: group(
      DRAWER,
      board,
      light,
      moving(icon('prizeDraw', 50), wobble(5, 2.4)).at(PICTURE_X, 0),
      row(5, [caption, coin(20), awardPoolLabel]).at(x, upper),
      awardProgressBar,
      percentLabel,
      awardLabel,
      ...stars,
    ),
    awardPoolLabel,
    percentLabel,
    awardProgressBar,
    board,
    boardSpriteFrameList,
    awardLabel,
    awardList: [caption, awardProgressBar, percentLabel],
    aniNodeList: [light, awardLabel, ...stars],
  };
});
