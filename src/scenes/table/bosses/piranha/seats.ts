// The small piranhas that sit before the seats: where they are, and how they come and go. The server gives each place as
// chair * 10 + slot.

import type { ClientFish } from '../../../../core/fish/FishDataTransfer';
import { TableConfig } from '../../../../core/fish/TableConfig';
import { standing } from '../../../../core/fish/TrackGenerator';
import { bring } from '../../../../engine/bring';
import { Animation } from '../../../../engine/clips';
import { bus } from '../../../../engine/events';
import type { Point } from '../../../../engine/geometry';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import { goldenPiranha, smallPiranha } from './species';

/** One of those that sit before the seats. */
export const isSmallPiranha = (type: number) => type === smallPiranha.type || type === goldenPiranha.type;

/** What has become of the big one: when it is dead, no small ones come any more. */
export const bigOne = { isBigPiranhaDying: false, bigPiranhaPos: null as Point | null };

declare module '../../../../engine/events' {
  interface Payloads {
    /** The pile of gold below a piranha goes to its owner, or nowhere. */
    [pile: `removePiranhaCoin${number}`]: [owner?: number, isShown?: boolean, score?: number];
  }
}

/** The pile of gold below a piranha goes: the event is followed by its place. */
export const PILE_GOES = 'removePiranhaCoin';

const GREEN = 'game/table/room4/fish_piranha_appear';

const chairAndSlot = (position: number) => [Math.floor(position / 10), position % 10] as const;

/** It stands before the server's seat and looks at it; the sea turns it round with everything else. */
export function placeAtSeat({ position, track }: ClientFish) {
  const [chair, slot] = chairAndSlot(position);
  const place = TableConfig.PIRANHA_FISH_POS[chair]?.[slot];
  return place ? standing([place.x, place.y, FishUtil.getFireDegree(TableConfig.BULLETS_POS[chair]!, place)]) : track;
}

/** Where its place is on this screen: on a table that is turned round, a seat's places run the other way. */
export function drawnPlace(position: number) {
  const [chair, slot] = chairAndSlot(position);
  const seat = FishUtil.getRelativeChairId(chair);
  return { seat, slot: seat === chair ? slot : 2 - slot };
}

/** The splash in which a piranha comes or goes. Goes on as soon as it is there; without it, too. */
export async function showPiranhaGreen(at: Readonly<Point>, scale = 1) {
  const splash = await FishLayer.instance.alive(bring(GREEN, FishLayer.instance.node, { at, scale }));
  splash?.node.get(Animation)?.once('finished', () => splash.node.destroy());
}

/** The big one has ended, and its company goes with it. */
export const smallPiranhaLeave = (sea: FishLayer) => splashAway(sea, () => true);

/** Another player has left, with those that sat before him. */
export function otherPiranhaLeave(sea: FishLayer, chair: number) {
  const isTheirs = (position: number) => chairAndSlot(position)[0] === chair;
  return splashAway(sea, isTheirs, (position) => bus.emit(`${PILE_GOES}${position}`));
}

/** Makes room at a place. */
export function piranhaFishLeaveRoom(sea: FishLayer, position: number) {
  const isThere = ({ fishData }: Fish) => fishData.position === position && isSmallPiranha(fishData.iFishType);
  const node = sea.fishArray.find((one) => isThere(one.get(Fish)!));
  if (node) sea.fishEnd(node);
}

/** Those at the places that are meant go, one after the other, each in a splash. */
async function splashAway(sea: FishLayer, isMeant: (position: number) => boolean, before?: (position: number) => void) {
  for (const node of [...sea.fishArray]) {
    const fish = node.isValid ? node.get(Fish) : undefined;
    if (!fish || !isSmallPiranha(fish.fishData.iFishType) || !isMeant(fish.fishData.position)) continue;
    before?.(fish.fishData.position);
    await showPiranhaGreen(node);
    if (node.isValid) sea.fishEnd(node);
  }
}

/** A golden one comes with what it has bitten off. */
export function bringGold({ position }: ClientFish) {
  const { seat, slot } = drawnPlace(position);
  const pile = TableConfig.PIRANHA_GOLD_POS[seat]![slot]!;
  bus.emit('showPiranhaGold', TableConfig.BULLETS_POS[seat]!, pile, position);
}
