// Reads the content of mails as the server sends it, and writes their titles and ages.

import { DAY, HOUR, MINUTE } from '#core/base/days';
import { Language } from '#core/base/Language';
import { contentsOf } from '#core/items/contentsOf';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';

export type Mail = Answer<ClientCmd.USER_EMAIL_INFO>['item'][number];

/** The most letters of a mail that are shown. Longer ones would only slow the game down. */
const LONGEST = 2000;

const PARTS = ['title', 'head', 'txt', 'sender', 'accessory'] as const;
type Letter = Readonly<Record<(typeof PARTS)[number], string>>;

/** The parts of a mail. Parts that are missing or can't be read are empty. */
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

/** The items that are attached to a mail. */
export const attachments = ({ accessory }: Letter) => contentsOf(accessory).filter(({ count }) => count > 0);

/** Cuts a title to a width; letters that aren't Latin count as two. */
export function cutTitle(title: string, most: number) {
  let width = 0;
  let fitting = '';
  for (const letter of title) {
    width += letter <= '\u00ff' ? 1 : letter.length * 2;
    if (width <= most) fitting += letter;
  }
  return width > most ? `${fitting}...` : title;
}

/** How long ago a mail was sent, in words. */
export function ageOf(sendTime: number, now: number) {
  const age = now - sendTime;
  if (age >= DAY) return Math.floor(age / DAY) + Language.lang('timeDayAgo');
  if (age >= HOUR) return Math.floor(age / HOUR) + Language.lang('timeHourAgo');
  if (age >= MINUTE) return Math.floor(age / MINUTE) + Language.lang('timeMinuteAgo');
  return Language.lang('timeAgoAgo');
}
