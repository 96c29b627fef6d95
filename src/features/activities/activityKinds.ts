// What differs between the activities of the board, by their type: how their dates are written, and where the "go" button
// leads.

import { dayName, getWan } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { DAY } from '#core/base/days';
import { Language } from '#core/base/Language';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { to } from '#core/popups/ways';
import { bus } from '#engine/events';
import { openBigAward } from '../arena/openContests';
import type { ActivityInfo, Stage } from './ActivityPage';

export interface ActivityKind {
  readonly dates: (info: ActivityInfo) => string;
  /** Leads to where the player can do what the stage asks for. */
  readonly go: (stage: Stage) => void;
  /** How progress and rewards are written; if this is missing, no progress is shown. */
  readonly write?: (count: number) => string | number;
  /** All rewards are shown, a little apart, and not only the first five. */
  readonly showsAll?: boolean;
}

/** The stage of the contest's activity that can be reached at any table, and not only in a contest. */
const AT_ANY_TABLE = 3;

/** The first and the last day, in the player's own time zone. */
export const timeDifferent = (begin: number, end: number) => `${dayName(begin)} - ${dayName(end)}`;

/** The days that are left; the last one counts until it is over. */
export const daysLeft = (milliseconds: number) => Math.max(1, Math.floor(milliseconds / DAY));

const dates = ({ beginTime, endTime }: ActivityInfo) => timeDifferent(beginTime, endTime);
const playNow = () => void bus.emit(ConstantVals.QUICK_START_CLICK);

const fishing: ActivityKind = { dates, go: playNow, write: getWan };
const buying: ActivityKind = { dates, go: to(ViewConstantVals.ShopLayer), write: getWan };

const kinds: Readonly<Record<number, ActivityKind>> = {
  // golden fish
  103: {
    dates: ({ countDownMillionSeconds }) => Language.lang('activity_daysLeft', '', [daysLeft(countDownMillionSeconds)]),
    go: playNow,
    write: String,
    showsAll: true,
  },
  // contests
  104: {
    dates: (info) => Language.lang('activity_time') + dates(info),
    go: ({ taskId }) => (taskId === AT_ANY_TABLE ? playNow() : openBigAward()),
    showsAll: true,
  },
  112: buying, // the purchases of the week
  113: buying, // the purchases of the day
};

/** Types without a row of their own are activities for catching fish. */
export const kindOf = (type: number) => kinds[type] ?? fishing;
