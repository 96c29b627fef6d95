// What packs, cards and awards hold, as the tables write it: "100001,500;100011,2".

/** Nothing where a table has nothing to say, which it writes as "0". */
export const contentsOf = (text = '') =>
  text
    .split(';')
    .map((entry) => entry.split(',').map(Number))
    .flatMap(([itemId = 0, count = 0]) => (itemId > 0 ? [{ itemId, count }] : []));
