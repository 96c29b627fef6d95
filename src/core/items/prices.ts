// Prices as the item table writes them, for the game and its server alike.

/** A trade of the bag: so many of another item for so many of this one. */
export interface Trade {
  readonly other: number;
  readonly count: number;
  readonly own: number;
}

/** Reads `bPrice`, `sPrice`, `getProp` or `needProp`; nothing when the item is not traded that way. */
export function readPrice(text: string): Trade | undefined {
  const [other = 0, count = 0, own = 0] = text.split(',').map(Number);
  return own > 0 ? { other, count, own } : undefined;
}
