// The fish that carries a drill: whoever catches it shoots with that, once.
import { ConstantVals } from '../../../../core/base/ConstantVals';
import { bus } from '../../../../engine/events';
import { prizeRoad } from '../../effects/prizeRoad';
import type { Boss } from '../Boss';
import { BulletManager } from './BulletManager';
import { species } from './species';

export default {
  type: species.type,
  Part: BulletManager,
  // one that has paid gold has been caught by a seat that could not use its drill
  caught: ({ chairId, fishPos, fishScore }) => {
    if (fishScore) return;
    prizeRoad.afterGames(chairId, () => bus.emit(ConstantVals.BULLETFISH_FIRE, { chairId, pos: fishPos }));
  },
} satisfies Boss;
