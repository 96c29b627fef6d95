// Stands in for the guide until there is one: no new room is offered between a reward and what follows it.
import { bus } from '../engine/events';
import { ConstantVals } from '../util/ConstantVals';

export const standInGuide = {
  init() {
    bus.on(ConstantVals.TRIGGER_JUMP_SCENE, (next?: (() => void) | null) => next?.());
  },
};
