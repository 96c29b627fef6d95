// Gift codes, as magazines and friends of the game hand them out. Ten characters are those of a safe box: no gift code may
// have as many.
import { ITEM } from '#core/items/ids';
import type { Items } from '../../tables/amounts';

export interface GiftCode {
  readonly gives: Items;
  /** How many players can use it in all. */
  readonly most?: number;
  /** The last moment at which it is taken, in milliseconds since 1970. */
  readonly until?: number;
}

/** On the cover of the magazine that comes with the mail. */
export const MAGAZINE_CODE = 'ANGLER';

/** By the code in capitals. */
export const GIFT_CODES: ReadonlyMap<string, GiftCode> = new Map<string, GiftCode>([
  [
    MAGAZINE_CODE,
    {
      gives: [
        [ITEM.gold, 10_000],
        [ITEM.ticket, 20],
        [ITEM.lamp, 2],
      ],
    },
  ],
  [
    'DEEPSEA',
    {
      gives: [
        [ITEM.diamond, 20],
        [ITEM.freeze, 5],
        [ITEM.lock, 5],
      ],
    },
  ],
  ['FIRST100', { gives: [[ITEM.ticket, 100]], most: 100 }],
  ['OLDNEWS', { gives: [[ITEM.gold, 5000]], until: Date.UTC(2026, 0, 1) }],
]);
