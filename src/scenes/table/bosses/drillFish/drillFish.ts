// The fish that brings a drill. Whoever catches it can fire the drill once.
import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import { prizeRoad } from '../../effects/prizeRoad';
import type { Boss } from '../Boss';
import { BulletManager } from './BulletManager';
import { DrillCarrier } from './DrillCarrier';
import { species } from './species';

export default {
  type: species.type,
  Fish: DrillCarrier,
  Part: BulletManager,
  // if the winner's seat can't use a drill, the server pays gold instead
  caught: ({ chairId, fishPos, fishScore }) => {
    if (fishScore) return;
    prizeRoad.afterGames(chairId, () => bus.emit(ConstantVals.BULLETFISH_FIRE, { chairId, pos: fishPos }));
  },
} satisfies Boss;
