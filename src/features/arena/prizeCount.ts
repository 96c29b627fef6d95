// How contests write what there is to win.
import { getWan } from '../../core/base/amounts';
import { Language } from '../../core/base/Language';

/** How many of a prize. */
export const prizeCount = (count = 0) => `x${getWan(count)}`;

/** Month and day of a time of the server, as the player's calendar has them. */
export function monthAndDay(time: number): readonly [month: number, day: number] {
  const date = new Date(time);
  return [date.getMonth() + 1, date.getDate()];
}

/** The words of a key, with the item and how many of it behind them. */
export const prizeWords = (key: string, name: string, count: number) =>
  Language.lang(key) + Language.lang('arena_prize', '', [name, count]);
