// Points and results of contests are counted up in small steps.

/** Seconds from one step to the next. */
export const STEP = 0.016;

/** The steps that are due: a slow device shows fewer of them, and takes no longer. */
export const stepsIn = (elapsed: number) => Math.max(1, Math.round(elapsed / STEP));
