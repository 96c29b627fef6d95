// The goblin runs away with gold. Whoever catches him may also win a part of his prize pool.

import { ConstantVals } from '#core/base/ConstantVals';
import { fishIdOf } from '#core/fish/FishDataTransfer';
import { bus } from '#engine/events';
import { leftOf } from '../../sea/arrivals';
import type { Boss } from '../Boss';
import { GoblinDisplays } from './GoblinDisplays';
import { GoblinFish } from './GoblinFish';
import { species } from './species';

/** With no more than so many seconds left in the sea, the goblin gets no bar. */
const TOO_SHORT = 5;

export default {
  type: species.type,
  Fish: GoblinFish,
  Part: GoblinDisplays,
  arrive: (_sea, fish) => {
    const left = leftOf(fish);
    if (left <= TOO_SHORT) return;
    bus.emit(ConstantVals.SHOW_GOBLIN_COUNTDOWN, left, fish.bornTime, fish.lifeTime, fishIdOf(fish));
  },
} satisfies Boss;
