// Letters to players: whatever a feature has to say or to give to somebody who may be away waits in his box.
import { ITEM } from '#core/items/ids';
import { type Items, merged } from '../tables/amounts';
import type { Player } from './player';
import type { World } from './world';

/** Who sends it, as the list of letters says with a colour. */
export const FROM = { system: 1, event: 2, friend: 3 } as const;

export interface Letter {
  /**
   * Names its words: `<words>_title`, `<words>_txt` and, if it has them, `<words>_head` and `<words>_sender` of the language
   * tables. Each player reads it in his own language, whenever he opens it.
   */
  readonly words: string;
  /** For `{0}`, `{1}` … in the words. Names from the tables are translated. */
  readonly params?: readonly (string | number)[];
  readonly items?: Items;
  readonly from?: (typeof FROM)[keyof typeof FROM];
}

export interface Mail extends Letter {
  readonly id: number;
  readonly sent: number;
  read?: boolean;
  taken?: boolean;
}

/** The most letters in a box. When it is full, the oldest one with nothing left in it goes. */
const MOST = 99;

const WELCOME: Letter = {
  words: 'mail_welcome',
  items: [
    [ITEM.gold, 3000],
    [ITEM.freeze, 5],
    [ITEM.lock, 5],
  ],
};

export const boxOf = (player: Player) =>
  player.keep('mail', () => ({ last: 1, mails: [{ ...WELCOME, id: 1, sent: player.saved.created }] as Mail[] }));

/** Whether it has items that have not been taken. */
export const waits = ({ items, taken }: Mail) => !!items?.length && !taken;

/** Puts a letter into a player's box; its red mark tells him. */
export function sendMail(player: Player, world: World, letter: Letter) {
  const box = boxOf(player);
  box.mails.unshift({ ...letter, id: ++box.last, sent: world.now() });
  const oldest = box.mails.findLastIndex((mail) => !waits(mail));
  // the new letter, at 0, stays in any case
  if (box.mails.length > MOST && oldest > 0) box.mails.splice(oldest, 1);
}

/** Mails a player the rewards that he had reached but not claimed in time. `name` is Chinese; he reads it in his language. */
export function sendUnclaimed(player: Player, world: World, name: string, left: readonly Items[]) {
  if (!left.length) return;
  sendMail(player, world, { words: 'mail_unclaimed', params: [name], items: merged(left.flat()), from: FROM.event });
}
