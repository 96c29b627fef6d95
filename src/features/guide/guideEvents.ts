// What screens tell the guide, and what the guide tells the server.

import { ConstantVals } from '../../core/base/ConstantVals';
import { ask } from '../../core/net/requests';
import { ClientCmd } from '../../core/proto/ClientCmd';
import { bus } from '../../engine/events';
import type { Node } from '../../engine/node';

declare module '../../engine/events' {
  interface Payloads {
    GUIDE_EVENT: [step: GuideStep];
    MODULE_EVENT: [step: GuideStep];
    TRIGGER_GUIDE_EVENT: [id: number];
    GUIDE_EVENT_CLOSE: [id: number, keep?: boolean];
    MODULE_EVENT_CLOSE: [id: number, keep?: boolean];
    TRIGGER_GUIDE_EVENT_CLOSE: [id: number];
  }
}

/** A step that the guide is to show. */
export interface GuideStep {
  id: number;
  /** Runs when the player follows the step. */
  goFunc: () => void;
  /** Runs when he skips what is left of the tour. */
  jumpFunc?: () => void;
  highlightNode?: Node;
  highNodeList?: Node[];
  parentNode?: Node;
}

export const guideEventTrigger = (step: GuideStep) => bus.emit(ConstantVals.GUIDE_EVENT, step);
export const moduleEventTrigger = (step: GuideStep) => bus.emit(ConstantVals.MODULE_EVENT, step);
export const triggerEvent = (id: number) => bus.emit(ConstantVals.TRIGGER_GUIDE_EVENT, id);

/** How many hints of windows may still come. Those that greet a player one after the other share a single one. */
export const windowHints = { left: Number.POSITIVE_INFINITY };

/** A step is over. With `keep` it only leaves the screen, and comes again when it is due again. */
export const guideEventClose = (id: number, keep = false) => bus.emit(ConstantVals.GUIDE_EVENT_CLOSE, id, keep);
export const moduleEventClose = (id: number, keep = false) => bus.emit(ConstantVals.MODULE_EVENT_CLOSE, id, keep);
export const triggerEventClose = (id: number) => bus.emit(ConstantVals.TRIGGER_GUIDE_EVENT_CLOSE, id);

/** The only step that is reported from the hall. */
const FIRST_CANNON = 10014;

/** Reports a finished step; the answer may bring an award, or is null. */
export const sendOpenTask = (guideTaskId: string, step: number) =>
  ask(step === FIRST_CANNON ? ClientCmd.GUIDE_UNLOCK_CANNON_REWARD : ClientCmd.USER_GUIDE_TASK, {
    guideTaskId,
    guideInfo: String(step),
  });
