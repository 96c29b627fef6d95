/*
 * Lays out a small board with a trophy, a caption, an amount beside a coin and a progress bar, and
 * hands AwardUpdate the parts that change. Caption, bar and percentage are bundled as awardList,
 * because awardSp covers nearly the same spot and starts hidden. The light and the stars start
 * hidden too and go with awardSp into aniNodeList.
 */
import { prefab } from '../../../../engine/prefab';
import {
  amount,
  bar,
  face,
  glow,
  glowing,
  group,
  icon,
  moving,
  pulse,
  row,
  sparkle,
  text,
  wobble,
} from '../../../../ui';
import { pillFace } from '../../../../ui/surfaces';
import { coin } from '../../../../ui/table';
import { AwardUpdate } from '../../../prizePool/AwardUpdate';

const SIZE = [226, 78] as const;
const BAR = [136, 20] as const;
/** The middle of what stands beside the trophy. */
const BESIDE = 34;

export default prefab(AwardUpdate, () => {
  const boardSpriteFrameList = [
    pillFace(SIZE[1], 'rgba(8,52,104,.88)', '#4aa6ee', 3, 20),
    pillFace(SIZE[1], 'rgba(150,72,6,.92)', '#ffd764', 4, 20),
  ] as const;
  // Starts with the blue face; the golden one has the same height and can replace it without
  // moving anything.
  const board = face(boardSpriteFrameList[0], SIZE);
  const light = moving(glow(70, '255,214,90', 0.9), glowing(1.4)).at(-74, 0, { active: false });
  // The first star has size 13 at (-104, 20), the second size 10 at (-44, 12).
  const stars = [-104, -44].map((x, i) =>
    moving(sparkle(13 - i * 3).at(x, 20 - i * 8, { active: false }), glowing(1.1 + i * 0.5)),
  );
  const trophy = moving(icon('trophy', 58), wobble(5, 2.4)).at(-74, 0);

  const caption = text('lottery_pool', 15, { style: 'white', maxWidth: 120 }).at(BESIDE, 26);
  const awardPoolLabel = amount(0, 22, { maxWidth: 104 });
  const awardProgressBar = bar(BAR, 0, undefined, 'blue').at(BESIDE, -22);
  const percentLabel = text('', 16, { style: 'white', maxWidth: 100 }).at(BESIDE, -22);
  const awardSp = moving(text('', 19, { style: 'white', maxWidth: 138 }).at(BESIDE, -20, { active: false }), pulse());
  return {
    node: group(
      SIZE,
      board,
      light,
      trophy,
      caption,
      row(5, [coin(22), awardPoolLabel]).at(BESIDE, 4),
      awardProgressBar,
      percentLabel,
      awardSp,
      ...stars,
    ),
    awardPoolLabel,
    percentLabel,
    awardProgressBar,
    board,
    boardSpriteFrameList,
    awardSp,
    awardList: [caption, awardProgressBar, percentLabel],
    aniNodeList: [light, awardSp, ...stars],
  };
});
