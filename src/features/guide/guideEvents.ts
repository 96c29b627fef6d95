// How screens start and end the steps of the guide, and how the server learns of finished steps.

import { ConstantVals } from '#core/base/ConstantVals';
import { ask } from '#core/net/requests';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';

declare module '#engine/events' {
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
  /** Called when the player follows the step. */
  goFunc: () => void;
  /** Called when the player skips the rest of the tour. */
  jumpFunc?: () => void;
  highlightNode?: Node;
  highNodeList?: Node[];
  parentNode?: Node;
}

export const guideEventTrigger = (step: GuideStep) => bus.emit(ConstantVals.GUIDE_EVENT, step);
export const moduleEventTrigger = (step: GuideStep) => bus.emit(ConstantVals.MODULE_EVENT, step);
export const triggerEvent = (id: number) => bus.emit(ConstantVals.TRIGGER_GUIDE_EVENT, id);

/** Ends a step. With `keep`, it is only taken off the screen, and will be shown again. */
export const guideEventClose = (id: number, keep = false) => bus.emit(ConstantVals.GUIDE_EVENT_CLOSE, id, keep);
export const moduleEventClose = (id: number, keep = false) => bus.emit(ConstantVals.MODULE_EVENT_CLOSE, id, keep);
export const triggerEventClose = (id: number) => bus.emit(ConstantVals.TRIGGER_GUIDE_EVENT_CLOSE, id);

/** The only step that is reported with a command of its own, since it happens in the hall. */
const FIRST_CANNON = 10014;

/** Reports a finished step to the server. Where that brings an award, `done` tells the player. */
export const sendOpenTask = (
  guideTaskId: string,
  step: number,
  done?: (answer: Answer<ClientCmd.USER_GUIDE_TASK>) => void,
) =>
  ask(
    step === FIRST_CANNON ? ClientCmd.GUIDE_UNLOCK_CANNON_REWARD : ClientCmd.USER_GUIDE_TASK,
    { guideTaskId, guideInfo: String(step) },
    { done },
  );
