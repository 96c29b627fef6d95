// The code that a player gives to friends: his number, in eight digits; and when a friend counts.

export const CODE_LENGTH = 8;

export const inviteCodeOf = (userId: number) => String(userId).padStart(CODE_LENGTH, '0');

/** Fish that a friend has to catch in a day, so that he counts. */
export const DAILY_CATCH = 50;
