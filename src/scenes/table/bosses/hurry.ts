// A tap brings the number of a prize wheel sooner. Whoever still taps as he did at the boss doesn't mean it, and would see no number.
import { touches } from '#engine/touch';
import { group, pill, text } from '#ui';

/** After a tap, a wheel turns so many times as fast. */
export const HURRIES = 5;
/** More taps than these in so many milliseconds are shots: one may start a wheel, and the next one hurry it. */
const MEANT = { taps: 2, within: 2000 };

/** Width and height of the plate with the hint. */
const HINT = [300, 62] as const;

/** A plate that tells the player so, for wheels that turn by themselves. It belongs in the lower left corner. */
export const hurryHint = () => {
  const label = text('boss_hurry', 34, { style: 'gold', maxWidth: HINT[0] - 50 });
  return group(HINT, pill(HINT, { fill: 'rgba(60,10,70,.92)', line: '#ffd764', radius: 30 }), label).at(-370, -268);
};

/** Whether the tap that has just landed is meant for the wheel. */
export const isMeant = () => touches.landedWithin(MEANT.within) <= MEANT.taps;
