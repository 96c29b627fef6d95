// The stages of the growth pack, as the server sends them: the paid side comes as a text of its own.
import { type Stage, Status } from '../../activities/ActivityPage';

interface PaidSide {
  /** Counts by item. */
  readonly payRewards: Readonly<Record<string, number>>;
  readonly status: Status;
  /** 1: the pack has been bought. */
  readonly jfdStatus: number;
  /** The pack that leads there directly. */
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

/** The column to begin with: one before the first that matters. */
export function firstColumn(stages: readonly GrowthStage[]) {
  const ready = stages.findIndex(({ status }) => status === Status.ready);
  const free = ready >= 0 ? ready : stages.findIndex(({ status }) => status === Status.ahead);
  const paid = stages.findIndex((stage) => stage.paid.status === Status.ready);
  return Math.max(0, (paid < 0 ? free : Math.min(free, paid)) - 1);
}
