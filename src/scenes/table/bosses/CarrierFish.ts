// A fish that brings a weapon: when it is caught, its figure goes on with that, in its place. One that has paid gold has been
// caught by a seat that could not use it, and dies like any other.

import type { FishStateItem } from '../../../core/proto/schema';
import { bring } from '../../../engine/bring';
import type { Component } from '../../../engine/component';
import { zIndexLevel0 } from '../effects/heights';
import { prizeRoad } from '../effects/prizeRoad';
import type { CaughtFish } from '../sea/caught';
import { Fish } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';
import { FishUtil } from '../sea/FishUtil';

export class CarrierFish extends Fish {
  override die(state?: FishStateItem) {
    if (state?.fishScore) super.die(state);
    else FishUtil.removeFish(this.node);
  }
}

/** What the prefab of a weapon's figure has to bring. */
type Figure = Component & { init(chairId: number): void };

/** For the record of such a fish: its catch puts the figure of that path in its place. */
export const goesOnAs = (path: string) => (fish: CaughtFish) => {
  if (!fish.fishScore) prizeRoad.afterGames(fish.chairId, () => void putFigure(path, fish));
};

async function putFigure(path: string, { chairId, fishPos: at }: CaughtFish) {
  const look = { at, z: zIndexLevel0 - 1 };
  (await bring<Figure>(path, FishLayer.instance.effectLayer, look))?.init(chairId);
}
