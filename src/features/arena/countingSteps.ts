// How fast points and results of contests count up.

/** Seconds from one step to the next. */
export const STEP = 0.016;

/** How many steps are due after so many seconds. A slow device shows fewer steps, but needs no more time. */
export const stepsIn = (elapsed: number) => Math.max(1, Math.round(elapsed / STEP));
