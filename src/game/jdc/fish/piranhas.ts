// The small piranhas that sit before the seats: where they are, and how they go.

import type { ClientFish } from '../../util/FishDataTransfer';
import { standing } from '../../util/TrackGenerator';
import { JDCConfig } from '../JDCConfig';
import { drawnPlace } from './arrivals';
import { Fish } from './Fish';
import { FishConfig } from './FishConfig';
import type { FishLayer } from './FishLayer';
import { FishUtil } from './FishUtil';
import { showShiRenYuGreen } from './PiranhaEvent';
import { showEffect } from './seaEffects';

const { smallPiranha, yellowPiranha } = FishConfig.fishType;

export const isSmallPiranha = (type: number) => type === smallPiranha || type === yellowPiranha;

/** Those at the places that are meant go, one after the other, each in a splash. */
export async function splashAway(
  sea: FishLayer,
  isMeant: (position: number) => boolean,
  before?: (position: number) => void,
) {
  for (const node of [...sea.fishArray]) {
    const fish = node.isValid ? node.get(Fish) : undefined;
    if (!fish || !isSmallPiranha(fish.fishData.iFishType) || !isMeant(fish.fishData.position)) continue;
    before?.(fish.fishData.position);
    await sea.alive(Promise.resolve(showShiRenYuGreen({ x: node.x, y: node.y })));
    if (node.isValid) sea.fishEnd(node);
  }
}

/** It stands before the server's seat and looks at it; the sea turns it round with everything else. */
export function seatOf({ position, track }: ClientFish) {
  const [chair, slot] = [Math.floor(position / 10), position % 10];
  const place = JDCConfig.PIRANHA_FISH_POS[chair]?.[slot];
  return place ? standing([place.x, place.y, FishUtil.getFireDegree(JDCConfig.BULLETS_POS[chair]!, place)]) : track;
}

/** A golden one comes with what it has bitten off. */
export function bringGold(sea: FishLayer, { iFishType, position }: ClientFish) {
  if (iFishType !== yellowPiranha) return;
  const { seat, slot } = drawnPlace(position);
  const pile = JDCConfig.PIRANHA_GOLD_POS[seat]![slot]!;
  showEffect(sea.effectLayer, 'showPiranhaGold', JDCConfig.BULLETS_POS[seat]!, pile, position);
}
