// What packs, cards and awards hold, as the tables write it: "100001,500;100011,2".

/** Reads such lists; what stands between the entries, and within each, is given. */
export const splitStringToArray = (text: string, between: string, within: string) =>
  text
    .split(between)
    .map((entry) => entry.split(within).map((part) => Number.parseInt(part, 10)))
    .map(([itemId = 0, count = 0]) => ({ itemId, count }));

/** Nothing where a table has nothing to say, which it writes as "0". */
export const contentsOf = (text = '') => splitStringToArray(text, ';', ',').filter(({ itemId }) => itemId > 0);
