// The items that tables and rules speak of, by name, and the short way to write what is given.

import { refuseTwins } from '../../src/engine/twins';

export const ITEM = {
  gold: 100001,
  diamond: 100002,
  ticket: 100003,
  bronzeWarhead: 100005,
  silverWarhead: 100006,
  goldWarhead: 100007,
  platinumWarhead: 100008,
  nuke: 100009,
  freeze: 100010,
  lock: 100011,
  rage: 100012,
  lamp: 100013,
  horn: 100014,
  points: 100015,
  redCrystal: 100016,
  yellowCrystal: 100017,
  blueCrystal: 100018,
  greenCrystal: 100019,
  essence: 100020,
  magicStone: 100023,
  spirit: 100024,
  topUp30: 100025,
  topUp50: 100026,
  topUp100: 100027,
  nobleCard: 100031,
  eventCoin: 100034,
  woodenChest: 100035,
  bronzeChest: 100036,
  silverChest: 100037,
  goldenChest: 100038,
  luckyStar: 100053,
  diamondWarhead: 100093,
  supremeWarhead: 100094,
  friendEnvelope: 100113,
} as const;

/** The four crystals that a forge takes. */
export const CRYSTALS = [ITEM.redCrystal, ITEM.yellowCrystal, ITEM.blueCrystal, ITEM.greenCrystal] as const;

/** The pack that opens at that level; the first one comes with the gifts of the start. */
export const FIRST_GIFT_LEVEL = 2;
export const LAST_GIFT_LEVEL = 26;
export const levelGift = (level: number) => 100052 + level;

/** Items with their counts, in the order in which they are shown. */
export type Items = readonly (readonly [item: number, count: number])[];

/** As tables write them: "100001,500;100002,1". */
export const itemText = (items: Items) => items.map((entry) => entry.join(',')).join(';') || '0';

/** As messages carry them. */
export const itemList = (items: Items) => items.map(([id, count]) => ({ id, count }));

/** As balances take them, so many times over. */
export function changes(items: Items, times = 1): Record<number, number> {
  const sum: Record<number, number> = {};
  for (const [id, count] of items) sum[id] = (sum[id] ?? 0) + count * times;
  return sum;
}

/** Each item once, with all that there is of it. */
export const merged = (items: Items): Items => Object.entries(changes(items)).map(([id, count]) => [Number(id), count]);

/** From a table's text back to items. */
export const readItems = (text: string): Items =>
  text === '0' ? [] : text.split(';').map((entry) => entry.split(',').map(Number) as [number, number]);

/**
 * Rows as an object by one of their columns: the form in which clients read most tables. It holds nothing else, so a key
 * from outside finds a row or nothing. Two rows under one key are refused.
 */
export function keyed<R extends object, K extends keyof R>(rows: readonly R[], key: K): Readonly<Record<string, R>> {
  refuseTwins(
    rows.map((row) => [row, String(row[key])]),
    (id) => `have the ${String(key)} ${id}`,
  );
  return Object.assign(Object.create(null), Object.fromEntries(rows.map((row) => [String(row[key]), row])));
}

/** Something that chance picks: the heavier, the likelier. */
export interface Weighted {
  readonly weight: number;
}

/** Picks by weight; `chance` is from 0 up to, but not including, 1. */
export function draw<T extends Weighted>(choices: readonly T[], chance: number): T {
  let left = chance * choices.reduce((sum, { weight }) => sum + weight, 0);
  return choices.find(({ weight }) => (left -= weight) < 0) ?? choices[choices.length - 1]!;
}
