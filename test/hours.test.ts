// Times of the server are written in the player's own time zone, though the server's days begin at midnight in China.
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { dayName } from '#core/base/amounts';
import { hoursOf, inOwnTime, opensNext } from '#core/base/hours';
import { platform } from '#engine/platform';

afterEach(() => void vi.restoreAllMocks());

/** Puts the player into the time zone that is so many hours east of Greenwich. */
function live(east: number) {
  for (const part of ['Hours', 'Minutes', 'Day', 'Date', 'Month'] as const) {
    vi.spyOn(Date.prototype, `get${part}`).mockImplementation(function (this: Date) {
      return new Date(this.getTime() + east * 3600_000)[`getUTC${part}`]();
    });
  }
}

/** The evening before in New York, and in China half past six in the morning, before the first contest opens. */
const NOW = Date.parse('2026-12-25T06:30+08:00');
beforeEach(() => void vi.spyOn(platform, 'now').mockReturnValue(NOW));

const GRAND_PRIX = { startTime: 11 * 60, endTime: 23 * 60 };
const UNTIL_MIDNIGHT = { startTime: 10 * 60, endTime: 24 * 60 };
const ALL_DAY = { startTime: 0, endTime: 24 * 60 };
const RULE = 'Daily at {00:00}, weekly on {Monday 00:00}';

test.each([
  ['Shanghai', 8, '11:00-23:00', '10:00-24:00', 'Daily at 00:00, weekly on Monday at 00:00', '12月25日'],
  ['New York', -5, '22:00-10:00', '21:00-11:00', 'Daily at 11:00, weekly on Sunday at 11:00', '12月24日'],
  ['Kolkata', 5.5, '08:30-20:30', '07:30-21:30', 'Daily at 21:30, weekly on Sunday at 21:30', '12月25日'],
  ['Berlin', 1, '04:00-16:00', '03:00-17:00', 'Daily at 17:00, weekly on Sunday at 17:00', '12月25日'],
])('in %s', (_name, east, grandPrix, untilMidnight, rule, day) => {
  live(east);
  expect([GRAND_PRIX, UNTIL_MIDNIGHT, ALL_DAY].map((hours) => hoursOf(hours, NOW))).toEqual([
    grandPrix,
    untilMidnight,
    '00:00-24:00',
  ]);
  expect(inOwnTime(RULE, 'en')).toBe(rule);
  expect(dayName(opensNext(GRAND_PRIX, NOW)!)).toBe(day);
});

test.each([
  ['2026-12-25T10:59+08:00', '2026-12-25T11:00+08:00'],
  ['2026-12-25T11:00+08:00', undefined],
  ['2026-12-25T22:59+08:00', undefined],
  ['2026-12-25T23:00+08:00', '2026-12-26T11:00+08:00'],
])('at %s, a contest opens next %s', (now, opens) => {
  expect(opensNext(GRAND_PRIX, Date.parse(now))).toBe(opens && Date.parse(opens));
});
