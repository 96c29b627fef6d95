// The name of a boss during its entrance.
import { later, moving, popIn, text, wordsOf } from '../../../ui';
import { fishName } from '../sea/fishName';

/** Below the boss's face. It appears a moment later than the face. */
export function entranceTitle(type: number) {
  const words = text('', 62, { style: 'banner', maxWidth: 760 }).at(0, -126);
  words.text = wordsOf('boss_coming', [fishName(type)]);
  return moving(words, later(0.55, popIn()), { loop: false });
}
