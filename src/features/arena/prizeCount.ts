// How the screens of contests write prizes.
import { getWan } from '#core/base/amounts';
import { Language } from '#core/base/Language';

/** The count of a prize, such as "x300". */
export const prizeCount = (count = 0) => `x${getWan(count)}`;

/** A text from the language tables, followed by the name of the prize and its count. */
export const prizeWords = (key: string, name: string, count: number) =>
  Language.lang(key) + Language.lang('arena_prize', '', [name, count]);
