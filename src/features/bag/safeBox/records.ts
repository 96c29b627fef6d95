// The player's safe boxes, and which of them each tab of their list shows.

import { dateOf } from '#core/base/amounts';
import { DAY } from '#core/base/days';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { BoxStatus } from '../rules';

export type BoxRecord = Answer<ClientCmd.REQ_SECURITYBOX_RECORDS>['records'][number];

/** A box that was fetched longer ago than so many days is left out. */
const NEWS = 3;

/** What the tabs list: all boxes, those fetched lately, and those that wait; the newest come first. */
export function recordLists(records: readonly BoxRecord[], now: number): readonly (readonly BoxRecord[])[] {
  const all = [...records].sort((a, b) => b.inTime - a.inTime);
  const isNews = ({ status, fetchTime }: BoxRecord) =>
    status === BoxStatus.fetched && Math.floor((now - fetchTime) / DAY) < NEWS;
  return [all, all.filter(isNews), all.filter(({ status }) => status === BoxStatus.stored)];
}

/** "12-23 08:05", in the player's time zone. */
export const shortDate = (time: number) => dateOf(time).slice(5, 16);
