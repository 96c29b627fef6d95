// The records of safe boxes, and which of them each list shows.

import { dateOf } from '../../../core/base/amounts';
import { DAY } from '../../../core/base/days';
import type { ClientCmd } from '../../../core/proto/ClientCmd';
import type { Answer } from '../../../core/proto/messages';

export type BoxRecord = Answer<ClientCmd.REQ_SECURITYBOX_RECORDS>['records'][number];

/** `status` of a record. */
export const [STORED, FETCHED] = [1, 2];

/** Days for which a fetched box is still news. */
const NEWS = 3;

/** All, the lately fetched and the stored ones; the newest first. */
export function recordLists(records: readonly BoxRecord[], now: number): readonly (readonly BoxRecord[])[] {
  const all = [...records].sort((a, b) => b.inTime - a.inTime);
  const isNews = ({ status, fetchTime }: BoxRecord) => status === FETCHED && Math.floor((now - fetchTime) / DAY) < NEWS;
  return [all, all.filter(isNews), all.filter(({ status }) => status === STORED)];
}

/** As "12-23 08:05", where the player is. */
export const shortDate = (time: number) => dateOf(time).slice(5, 16);
