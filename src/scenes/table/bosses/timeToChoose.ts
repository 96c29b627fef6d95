// The seconds that a player has for a choice of his prize game, or to aim a weapon. A label counts them down; then the game
// chooses for him. Call the result when he has chosen.

import { countDownFor } from '#core/player/countDown';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';

/** The label says when the game will pick for him. */
export const timeToPick = (label: Label, seconds: number, pick: () => void) =>
  countDownFor(label, seconds, pick, (left) => wordsOf('boss_autoPick', [left]));

/** The label shows 0 for a second, too, before the weapon fires. */
export const timeToAim = (label: Label, seconds: number, fire: () => void) =>
  countDownFor(label, seconds + 1, fire, (left) => String(Math.max(0, left - 1)));
