// What a mail says: its content as the server sends it, and how its title and its age are written.

import { Language } from '../../core/base/Language';
import { contentsOf } from '../../core/items/contentsOf';
import type { ClientCmd } from '../../core/proto/ClientCmd';
import type { Answer } from '../../core/proto/messages';

export type Mail = Answer<ClientCmd.USER_EMAIL_INFO>['item'][number];

/** `isItemReceived` of a mail: something waits in it, or has been taken. */
export const WAITS = 1;
export const TAKEN = -1;

/** So much of a letter is shown; nobody writes more, except to slow the game down. */
const LONGEST = 2000;

const PARTS = ['title', 'head', 'txt', 'sender', 'accessory'] as const;
type Letter = Readonly<Record<(typeof PARTS)[number], string>>;

/** The parts of a mail; what is missing, or cannot be read, is empty. */
export function letterOf({ content }: Pick<Mail, 'content'>): Letter {
  let written: Partial<Record<string, unknown>> | null = null;
  try {
    written = JSON.parse(content);
  } catch {
    console.warn('A mail cannot be read');
  }
  const part = (name: string) => {
    const words = written?.[name];
    return typeof words === 'string' ? words.slice(0, LONGEST) : '';
  };
  return Object.fromEntries(PARTS.map((name) => [name, part(name)])) as Letter;
}

/** The items that came with it. */
export const attachments = ({ accessory }: Letter) => contentsOf(accessory).filter(({ count }) => count > 0);

/** A title cut to a width; letters outside of Latin are two wide. */
export function cutTitle(title: string, most: number) {
  let width = 0;
  let fitting = '';
  for (const letter of title) {
    width += letter <= '\u00ff' ? 1 : letter.length * 2;
    if (width <= most) fitting += letter;
  }
  return width > most ? `${fitting}...` : title;
}

const HOUR = 3600_000;
const DAY = 24 * HOUR;

/** How long ago a mail was sent. */
export function ageOf(sendTime: number, now: number) {
  const age = now - sendTime;
  if (age >= DAY) return Math.floor(age / DAY) + Language.lang('timeDayAgo');
  if (age >= HOUR) return Math.floor(age / HOUR) + Language.lang('timeHourAgo');
  return Language.lang('timeAgoAgo');
}
