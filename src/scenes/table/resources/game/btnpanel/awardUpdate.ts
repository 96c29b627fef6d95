// The inside of the prize pool's drawer, while the player collects for a draw.

import { prefab } from '#engine/prefab';
import { AwardUpdate } from '#scenes/table/prizePool/AwardUpdate';
import { amount, bar, face, group, icon, moving, row, text, wobble } from '#ui';
import { DRAWER, DRAWER_BAR, drawerFace, LINES, PICTURE_X } from '#ui/drawers';
import { coin } from '#ui/table';

const { x, upper, lower } = LINES;

export default prefab(AwardUpdate, () => {
  const awardPoolLabel = amount(0, 22, { maxWidth: 96 });
  const awardProgressBar = bar(DRAWER_BAR, 0, undefined, 'blue').at(x, lower);
  const percentLabel = text('', 18, { style: 'white', maxWidth: 140 }).at(x, lower);
  const collecting = group(
    DRAWER,
    face(drawerFace(), DRAWER),
    moving(icon('prizeDraw', 50), wobble(5, 2.4)).at(PICTURE_X, 0),
    row(5, [text('lottery_pool', 18, { style: 'white', maxWidth: 60 }), coin(20), awardPoolLabel]).at(x, upper),
    awardProgressBar,
    percentLabel,
  );
  return { node: group(DRAWER, collecting), collecting, awardPoolLabel, percentLabel, awardProgressBar };
});
