// How the activities of the board differ, by their type: dates, and where they send the player.

import { dayName, getWan } from '../../core/base/amounts';
import { ConstantVals } from '../../core/base/ConstantVals';
import { DAY } from '../../core/base/days';
import { Language } from '../../core/base/Language';
import { toMall } from '../../core/popups/ways';
import { bus } from '../../engine/events';
import { openBigAward } from '../arena/openContests';
import type { ActivityInfo, Stage } from './ActivityPage';

export interface ActivityKind {
  readonly dates: (info: ActivityInfo) => string;
  /** To where the stage can be reached. */
  readonly go: (stage: Stage) => void;
  /** How progress is written; without it, none is shown. */
  readonly write?: (count: number) => string | number;
}

/** Of the contest's activity: the one stage that is played at any table. */
const AT_ANY_TABLE = 3;

/** From when to when, by the player's own calendar. */
export const timeDifferent = (begin: number, end: number) => `${dayName(begin)} - ${dayName(end)}`;

/** Whole days; the last one counts until it is over. */
export const daysLeft = (milliseconds: number) => Math.max(1, Math.floor(milliseconds / DAY));

const dates = ({ beginTime, endTime }: ActivityInfo) => timeDifferent(beginTime, endTime);
const playNow = () => void bus.emit(ConstantVals.QUICK_START_CLICK);

const fishing: ActivityKind = { dates, go: playNow, write: getWan };
const buying: ActivityKind = { dates, go: () => toMall(), write: getWan };

const kinds: Readonly<Record<number, ActivityKind>> = {
  103: {
    dates: ({ countDownMillionSeconds }) => Language.lang('activity_daysLeft', '', [daysLeft(countDownMillionSeconds)]),
    go: playNow,
    write: String,
  },
  104: {
    dates: (info) => Language.lang('activity_time') + dates(info),
    go: ({ taskId }) => (taskId === AT_ANY_TABLE ? playNow() : openBigAward()),
  },
  112: buying,
  113: buying,
};

/** Most are about fishing. */
export const kindOf = (type: number) => kinds[type] ?? fishing;
