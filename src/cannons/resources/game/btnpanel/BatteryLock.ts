/*
 * Builds the small board beside which the next cannon is advertised: the cannon on the left, and
 * to its right a line of words above a progress bar. It only lays the parts out with empty texts
 * and an empty bar; BatteryLock gets them by name and fills them.
 */
import { Animation } from '../../../../engine/clips';
import { prefab } from '../../../../engine/prefab';
import { amount, bar, clip, face, glow, glowing, group, icon, moving, pulse, row, sparkle, text } from '../../../../ui';
import { pillFace } from '../../../../ui/surfaces';
import { cannon, coin } from '../../../../ui/table';
import { BatteryLock } from '../../../unlock/BatteryLock';

const SIZE = [226, 78] as const;
const BAR = [136, 20] as const;
/** The middle of what stands beside the cannon. */
const BESIDE = 34;

export default prefab(BatteryLock, () => {
  // The order counts: the blue face comes first and is the one the board starts with, the golden
  // one second. BatteryLock gets both to switch between.
  const boardSpriteFrameList = [
    pillFace(SIZE[1], 'rgba(8,52,104,.88)', '#4aa6ee', 3, 20),
    pillFace(SIZE[1], 'rgba(150,72,6,.92)', '#ffd764', 4, 20),
  ] as const;
  const board = face(boardSpriteFrameList[0], SIZE);
  // The glow behind the cannon starts hidden. It is a child of the board, so it moves with the
  // board's pulse.
  board.put(moving(glow(70, '255,214,90', 0.9), glowing(1.4)).at(-72, 0, { active: false }));
  board.addComponent(new Animation({ nine_x2: clip(pulse(1.03, 0.9), { loop: true }) }));

  const timeLabel = amount('', 24, { maxWidth: 76 }).at(-72, -25);
  const sendGold = amount('', 21, { maxWidth: 92 });
  const lockNode = row(4, [text('cannon_gives', 17, { style: 'white' }), coin(23), sendGold]).at(BESIDE, 17);
  // Lies on the same spot as lockNode, at 34, 17, so the two would overlap if both were visible.
  const unlockNode = text('cannon_next', 18, { style: 'white', maxWidth: 138 }).at(BESIDE, 17);
  const progress = bar(BAR, 0, undefined, 'blue');
  // Shifted 6 to the right of the bar's middle, since the gem covers the bar's left end at 34 - 68
  // = -34.
  const percentLabel = text('', 17, { style: 'white', maxWidth: 100 }).at(BESIDE + 6, -17);
  // The second star is smaller, lower and slower: size 10 at height 12 with 1.6, against 13, 20
  // and 1.1 for the first.
  const stars = [-102, -44].map((x, i) => moving(sparkle(13 - i * 3).at(x, 20 - i * 8), glowing(1.1 + i * 0.5)));
  return {
    node: group(
      SIZE,
      board,
      cannon('gold', 0.44).at(-72, -8),
      timeLabel,
      lockNode,
      unlockNode,
      progress.at(BESIDE, -17),
      icon('gem', 28).at(BESIDE - BAR[0] / 2, -16),
      percentLabel,
      ...stars,
    ),
    timeLabel,
    percentLabel,
    progress,
    sendGold,
    lockNode,
    unlockNode,
    board,
    boardSpriteFrameList,
    animationNodeList: stars,
  };
});
