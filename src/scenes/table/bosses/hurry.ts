// A tap brings the number of a prize wheel sooner. Whoever still taps as he did at the boss doesn't mean it, and would see no number.
import { touches } from '#engine/touch';

/** After a tap, a wheel turns so many times as fast. */
export const HURRIES = 5;
/** More taps than these in so many milliseconds are shots: one may start a wheel, and the next one hurry it. */
const MEANT = { taps: 2, within: 2000 };

/** Whether the tap that has just landed is meant for the wheel. */
export const isMeant = () => touches.landedWithin(MEANT.within) <= MEANT.taps;
