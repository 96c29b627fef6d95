// What the warehouse and the safe boxes ask for, and the numbers by which the game and its server speak of them.

export const WAREHOUSE = {
  /** The VIP level from which on players may put things in. */
  vip: 3,
  /** The cannon from which on they may take them out. */
  cannon: 100,
} as const;

export const SAFE_BOX = {
  /** The VIP level from which on players may use safe boxes. */
  vip: 4,
  /** How many kinds of items a box holds. */
  kinds: 6,
} as const;

/** The answer to the password of the warehouse: its `retCode`. */
export const Password = { accepted: 1, wrong: 2 } as const;

/** Which way things go: `type` of a request to the warehouse. */
export const Transfer = { none: 0, putIn: 1, takeOut: -1 } as const;

/** What has become of a safe box: its `status`. */
export const BoxStatus = { stored: 1, fetched: 2 } as const;
