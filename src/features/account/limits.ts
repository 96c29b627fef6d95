// How much a player may let himself pay a day, in yuan.
export const SPENDING_LIMITS = [100, 300, 500, 1000, 3000, 10_000] as const;
