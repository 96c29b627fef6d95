// The code that a player gives to his friends, which is his number in eight digits; and what a friend has to do before he
// counts.

export const CODE_LENGTH = 8;

export const inviteCodeOf = (userId: number) => String(userId).padStart(CODE_LENGTH, '0');

/** The fish that an invited friend has to catch in one day before he counts. */
export const DAILY_CATCH = 50;
