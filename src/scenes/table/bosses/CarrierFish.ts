// A fish that brings a weapon. When it is caught, the figure of the weapon takes its place. If the winner's seat can't
// use the weapon, the server pays gold, and the fish dies like any other.

import type { FishStateItem } from '#core/proto/schema';
import { bring } from '#engine/bring';
import { zIndexLevel0 } from '../effects/heights';
import { prizeRoad } from '../effects/prizeRoad';
import type { CaughtFish } from '../sea/caught';
import { Fish } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';
import { FishUtil } from '../sea/FishUtil';
import type { SeaWeapon } from './SeaWeapon';

export class CarrierFish extends Fish {
  override die(state?: FishStateItem) {
    if (state?.fishScore) super.die(state);
    else FishUtil.removeFish(this.node);
  }
}

/** For `caught` in the record of such a fish: puts the figure of the weapon in the fish's place. */
export const goesOnAs = (path: string) => (fish: CaughtFish) => {
  if (!fish.fishScore) prizeRoad.afterGames(fish.chairId, () => void putFigure(path, fish));
};

async function putFigure(path: string, { chairId, fishPos: at }: CaughtFish) {
  const look = { at, z: zIndexLevel0 - 1 };
  (await bring<SeaWeapon>(path, FishLayer.instance.effectLayer, look))?.init(chairId);
}
