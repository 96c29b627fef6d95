// The ladder of player levels. A catch gives as much experience as the fish's multiple, whatever the cannon costs: about
// 300 a minute of shooting. So level 4 comes after five minutes, 10 after an hour, 26 after fourteen, and 60 after 120.
import { FIRST_GIFT_LEVEL, ITEM, LAST_GIFT_LEVEL, levelGift } from '#core/items/ids';
import type { Items } from './amounts';
import { keyed } from './keyed';

export const TOP_LEVEL = 60;

export interface LevelRow {
  level: number;
  /** What it takes from here to the next level; 0 at the top. */
  exp: number;
}

const needed = (level: number) => (level < TOP_LEVEL ? Math.round(3 * level ** 1.6) * 50 : 0);

/** `experience.csv` */
export const LEVELS = Array.from({ length: TOP_LEVEL }, (_, i): LevelRow => ({ level: i + 1, exp: needed(i + 1) }));
export const LEVEL_TABLE = keyed(LEVELS, 'level');

/** Where a player stands with all the experience that he ever made. */
export function levelOf(exp: number) {
  let curLevel = 1;
  let curExp = exp;
  while (curLevel < TOP_LEVEL && curExp >= needed(curLevel)) curExp -= needed(curLevel++);
  return { curLevel, curExp, curTotalExp: exp };
}

/** All experience that it takes to reach a level. */
export const expFor = (level: number) => LEVELS.slice(0, level - 1).reduce((sum, { exp }) => sum + exp, 0);

/** What the pack of that level holds; each holds the next one, up to the last. */
export function levelAwards(level: number): Items {
  const awards: Items = [
    [ITEM.diamond, level < 10 ? 20 : 5],
    [ITEM.lock, 2],
    [ITEM.freeze, 1],
  ];
  return level >= FIRST_GIFT_LEVEL && level < LAST_GIFT_LEVEL ? [...awards, [levelGift(level + 1), 1]] : awards;
}

/** The packs that are open at that level. */
export const levelGifts = (level: number) =>
  Array.from({ length: Math.min(level, LAST_GIFT_LEVEL) - FIRST_GIFT_LEVEL + 1 }, (_, i) =>
    levelGift(FIRST_GIFT_LEVEL + i),
  );
