// Units of time, and days, which begin where the players are: at midnight in China.

// in milliseconds
export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

const EAST = 8 * HOUR;
/** Days. */
const WEEK = 7;
/** Weeks begin on Monday, and the first day of all was a Thursday: so many days of its week had gone. */
const THURSDAY = 3;

/** The number of the day that a time lies in. */
export const dayOf = (now: number) => Math.floor((now + EAST) / DAY);
export const dayBegins = (now: number) => dayOf(now) * DAY - EAST;
export const dayEnds = (now: number) => dayBegins(now) + DAY;

/** The hour of the day, from 0 to 23. */
export const hourOf = (now: number) => Math.floor(((now + EAST) % DAY) / HOUR);

/** The number of the week that a time lies in. */
export const weekOf = (now: number) => Math.floor((dayOf(now) + THURSDAY) / WEEK);
export const weekBegins = (now: number) => (weekOf(now) * WEEK - THURSDAY) * DAY - EAST;

/** The month that a time lies in, such as "2026-12". */
export const monthOf = (now: number) => new Date(now + EAST).toISOString().slice(0, 7);
