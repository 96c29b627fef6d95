// A fish that brings a weapon. When it is caught, the figure of the weapon takes its place. If the winner's seat can't
// use the weapon, the server pays gold, and the fish dies like any other.

import type { FishStateItem } from '#core/proto/schema';
import { bring } from '#engine/bring';
import { resources } from '#engine/resources';
import { type Living, livingIn } from '#ui';
import { zIndexLevel0 } from '../effects/heights';
import { prizeRoad } from '../effects/prizeRoad';
import type { CaughtFish } from '../sea/caught';
import { Fish } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';
import { FishUtil } from '../sea/FishUtil';
import type { SeaWeapon } from './SeaWeapon';

export class CarrierFish extends Fish {
  /** As it swam when it was caught: the figure of the weapon goes on from there. */
  swam?: Living;

  override die(state?: FishStateItem) {
    if (state?.fishScore) return super.die(state);
    livingIn(this.fishNode, (it) => (this.swam = it));
    FishUtil.removeFish(this.node);
  }
}

/** For the record of such a fish: puts the figure of the weapon in the fish's place. It is fetched while the fish swims in. */
export const goesOnAs = (path: string) => ({
  Fish: CarrierFish,
  appear: () => void resources.load(path),
  caught: (fish: CaughtFish) => {
    if (!fish.fishScore) prizeRoad.afterGames(fish.chairId, () => void putFigure(path, fish));
  },
});

async function putFigure(path: string, { chairId, fishPos: at, node }: CaughtFish) {
  const look = { at, z: zIndexLevel0 - 1 };
  (await bring<SeaWeapon>(path, FishLayer.instance.effectLayer, look))?.init(chairId, node?.get(CarrierFish)?.swam);
}
