// Reads the stages of the growth pack from the server's answer. What belongs to the paid prizes comes there as JSON in a text.
import { Status } from '#core/base/status';
import type { Stage } from '../../activities/ActivityPage';

interface PaidSide {
  /** The paid prize: how many of each item. */
  readonly payRewards: Readonly<Record<string, number>>;
  readonly status: Status;
  /** 1: the player has bought the growth pack. */
  readonly jfdStatus: number;
  /** The id of the pack that brings this cannon at once. */
  readonly jump?: string;
}

export interface GrowthStage {
  readonly taskId: number;
  readonly multiple: number;
  readonly status: Status;
  readonly award?: { readonly id: number; readonly count: number };
  readonly paid: PaidSide;
  readonly isGreat: boolean;
  readonly isReached: boolean;
}

const GREAT = '3';
const NOTHING: PaidSide = { payRewards: {}, status: Status.ahead, jfdStatus: 0 };

function paidSide(text: string): PaidSide {
  try {
    return { ...NOTHING, ...JSON.parse(text) };
  } catch {
    return NOTHING;
  }
}

export const growthStages = (rows: readonly Stage[]): GrowthStage[] =>
  rows.map(({ taskId, type, curVal, totalVal, status, awards, text }) => ({
    taskId,
    multiple: totalVal,
    status,
    award: awards[0],
    paid: paidSide(text),
    isGreat: type === GREAT,
    isReached: curVal >= totalVal,
  }));

export const isReady = ({ status, paid }: GrowthStage) => status === Status.ready || paid.status === Status.ready;

/** The column that the list begins with: the one before the first prize that can be claimed or is still to come. */
export function firstColumn(stages: readonly GrowthStage[]) {
  const ready = stages.findIndex(({ status }) => status === Status.ready);
  const free = ready >= 0 ? ready : stages.findIndex(({ status }) => status === Status.ahead);
  const paid = stages.findIndex((stage) => stage.paid.status === Status.ready);
  return Math.max(0, (paid < 0 ? free : Math.min(free, paid)) - 1);
}
