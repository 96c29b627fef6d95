// Hours that are the same on each day of the server, told by the player's own clock.

import { platform } from '#engine/platform';
import { toFixed2 } from './amounts';
import { DAY, dayBegins, MINUTE, weekBegins } from './days';
import { Language } from './Language';

/** In minutes after the server's midnight. */
export interface Hours {
  readonly startTime: number;
  readonly endTime: number;
}

/** When it opens and closes on the server's day in which `now` lies. */
export function openingOn({ startTime, endTime }: Hours, now: number) {
  const midnight = dayBegins(now);
  return { opens: midnight + startTime * MINUTE, closes: midnight + endTime * MINUTE };
}

/** For a list: its hours while it is open, and otherwise when it opens. */
export function whenOpen(hours: Hours, now: number) {
  const opens = opensNext(hours, now);
  return opens === undefined ? hoursOf(hours, now) : opensAt(opens);
}

/** "Opens 23:00" */
export const opensAt = (time: number) => Language.lang('hours_opensAt', '', [clockOf(time)]);

/** When it opens next; nothing while it is open. */
export function opensNext(hours: Hours, now: number) {
  const { opens, closes } = openingOn(hours, now);
  if (now < opens) return opens;
  return now < closes ? undefined : opens + DAY;
}

/** As 08:05, where the player is. */
export function clockOf(time: number) {
  const date = new Date(time);
  return [date.getHours(), date.getMinutes()].map(toFixed2).join(':');
}

/** From when to when it is open, where the player is. */
export function hoursOf(hours: Hours, now: number) {
  const { opens, closes } = openingOn(hours, now);
  if (closes - opens >= DAY) return '00:00-24:00'; // as everywhere
  return `${clockOf(opens)}-${clockOf(closes).replace('00:00', '24:00')}`;
}

const WEEKDAYS = {
  zh: [...'日一二三四五六'].map((day) => `周${day}`),
  zh_tw: [...'日一二三四五六'].map((day) => `週${day}`),
  en: ['Sun', 'Mon', 'Tues', 'Wednes', 'Thurs', 'Fri', 'Satur'].map((day) => `${day}day at `),
};

/**
 * Texts name hours of the server's day as `{23:00}`, and of its Monday as `{Monday 00:00}`: here they become those of the
 * player, whose clock may show Sunday then.
 */
export function inOwnTime(text: string, language = Language.name || 'zh', now = platform.now()) {
  return text.replace(/\{(Monday )?(\d\d):(\d\d)\}/g, (_mark, monday, hours, minutes) => {
    const midnight = monday ? weekBegins(now) : dayBegins(now);
    const time = midnight + (Number(hours) * 60 + Number(minutes)) * MINUTE;
    return (monday ? WEEKDAYS[language][new Date(time).getDay()]! : '') + clockOf(time);
  });
}
