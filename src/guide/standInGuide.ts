// Stands in for the guide until there is one: every player has finished the tour, so that all buttons are there, and no new
// room is offered between a reward and what follows it.

import { ConstantVals } from '../base/ConstantVals';
import { bus } from '../engine/events';
import { PlayerData } from '../player/PlayerData';

const FINISHED = -1;

export const standInGuide = {
  init() {
    bus.on(ConstantVals.GUIDE_EVENT_ID, (step: number | string) => {
      if (Number(step) !== FINISHED) PlayerData.setGuideData({ id: FINISHED });
    });
    bus.on(ConstantVals.TRIGGER_JUMP_SCENE, (next?: (() => void) | null) => next?.());
  },
};
