// Red marks: which features have something new, as the server says and the player's own steps change it.

import { bus, type EventName } from '#engine/events';
import { ConstantVals } from '../base/ConstantVals';
import { RedPointID } from '../proto/RedPointID';
import { account, type RedPoint } from './account';

declare module '#engine/events' {
  interface Payloads {
    REFRESH_GROWTHTASKS_BY_REDPOINT: [];
    REFRESH_DAILYTASKS_BY_REDPOINT: [];
  }
}

/** Red marks of features that are switched off. */
let closed: ReadonlySet<number> = new Set();

/** Told when a red mark lights up, so that an open page asks for the news. */
const news: Record<number, EventName> = {
  [RedPointID.RP_GROW_TASK]: ConstantVals.REFRESH_GROWTHTASKS_BY_REDPOINT,
  [RedPointID.RP_DAILY_TASK]: ConstantVals.REFRESH_DAILYTASKS_BY_REDPOINT,
};

export const redPoints = {
  /** Takes all red marks anew. */
  initRedPoint({ redpoints }: { redpoints: readonly RedPoint[] }) {
    account.redPoints.clear();
    for (const point of redpoints) keep(point);
  },

  /** Changes one red mark: for a push, and for screens whose player has just seen or taken the news. */
  refreshRedPoint({ redpoint }: { id?: number; redpoint?: RedPoint }) {
    if (!redpoint) return;
    keep(redpoint);
    const event = news[redpoint.id];
    if (redpoint.show && event) bus.emit(event);
  },

  /** Brings the red marks in line with the features that are switched off, and has them all drawn anew. */
  resetRedPoint() {
    for (const redpoint of account.redPoints.values()) redPoints.refreshRedPoint({ redpoint });
    bus.emit(ConstantVals.CLIENT_CANCEL_RED);
  },

  getRedDataById: (id: number) => account.redPoints.get(id) ?? null,
};

export function closeRedPoints(ids: Iterable<number>) {
  closed = new Set(ids);
  redPoints.resetRedPoint();
}

function keep(point: RedPoint) {
  if (closed.has(point.id)) point.show = false;
  account.redPoints.set(point.id, point);
}
