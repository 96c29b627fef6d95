// The seconds that a player has for a choice of his prize game. A label counts them down; then the game
// chooses for him. Call the result when he has chosen.

import { countDownFor } from '#core/player/countDown';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';

/** The label says when the game will pick for him. */
export const timeToPick = (label: Label, seconds: number, pick: () => void) =>
  countDownFor(label, seconds, pick, (left) => wordsOf('boss_autoPick', [left]));
