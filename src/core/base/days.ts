// Days begin where the players are: at midnight in China.
const DAY = 86400_000;
const EAST = 8 * 3600_000;

/** The number of the day that a time lies in. */
export const dayOf = (now: number) => Math.floor((now + EAST) / DAY);

/** When the day after it begins. */
export const dayEnds = (now: number) => (dayOf(now) + 1) * DAY - EAST;

/** The hour of the day, from 0 to 23. */
export const hourOf = (now: number) => Math.floor(((now + EAST) % DAY) / 3600_000);
