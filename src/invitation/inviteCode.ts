// The code that a player gives to friends: his number, in eight digits.

export const CODE_LENGTH = 8;

export const inviteCodeOf = (userId: number) => String(userId).padStart(CODE_LENGTH, '0');
