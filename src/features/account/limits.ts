// The daily spending limits that a player can choose for himself, in yuan.
export const SPENDING_LIMITS = [100, 300, 500, 1000, 3000, 10_000] as const;
