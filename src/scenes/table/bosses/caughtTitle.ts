// Tells the winner whom he has caught, and what comes next, while the boss dies.

import { HEIGHT, WIDTH } from '#engine/stage';
import { column, moving, popIn, text, wordsOf } from '#ui';
import { fishName } from '../sea/fishName';

const MAX_WIDTH = 760;
/** Heights of the words: he dies in the other half of the sea. */
const [HIGH, LOW] = [500, 186];

export function caughtTitle(type: number, diesAt: number, next = 'boss_prizeNext') {
  const name = text(wordsOf('boss_caught', [fishName(type)]), 56, { style: 'banner', maxWidth: MAX_WIDTH });
  const title = column(10, [name, text(next, 34, { style: 'gold', maxWidth: MAX_WIDTH })]);
  return moving(title, popIn(), { loop: false }).at(WIDTH / 2, diesAt > HEIGHT / 2 ? LOW : HIGH);
}
