// The small piranhas before the seats: their places, and how they come and go. The server gives a place as chair * 10 +
// slot.

import type { ClientFish } from '#core/fish/FishDataTransfer';
import { TableConfig } from '#core/fish/TableConfig';
import { prowlingAtSeat } from '#core/fish/TrackGenerator';
import { isOwn } from '#core/player/GameUtil';
import type { DropItem } from '#core/proto/schema';
import { bring } from '#engine/bring';
import { Animation } from '#engine/clips';
import { bus } from '#engine/events';
import { DEGREE, distance, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import type { CaughtFish } from '../../sea/caught';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import { goldenPiranha, smallPiranha } from './species';

/** Whether fish of that type are the piranhas that sit before the seats. */
export const isSmallPiranha = (type: number) => type === smallPiranha.type || type === goldenPiranha.type;

/** State of the big piranha. From its catch on, small ones that would still come are dropped. */
export const bigOne = {
  /** Players have read its banner, which is shown after the horn and before the piranha comes. */
  isAnnounced: false,
  /** The last one that has come. */
  body: undefined as Node | undefined,
  caught: null as CaughtFish | null,
  get isBigPiranhaDying() {
    return !!this.caught;
  },
  /** The catches that are counted in the player's sum. Their gold flies after it. */
  prey: [] as CaughtFish[],
  /** The gold that the small ones had taken, and that the player gets with it. */
  stolen: 0,
  /** What he wins with it beside gold. */
  things: [] as DropItem[],
  /** What the small ones hold of each seat's gold; NaN if this player has not seen them take all of it. */
  held: [0, 0, 0, 0],
};

/** Whether the gold of this catch is part of that sum. */
export const isInSum = (fish: CaughtFish) => bigOne.prey.includes(fish);

declare module '#engine/events' {
  interface Payloads {
    /** The gold that a piranha holds flies to `owner`, or disappears if there is none. */
    [pile: `removePiranhaCoin${number}`]: [owner?: number, isShown?: boolean, score?: number];
  }
}

/** Name of the event above; the place of the piranha has to be appended. */
export const PILE_GOES = 'removePiranhaCoin';

const SPLASH = 'game/table/room4/fish_piranha_appear';

export const chairAndSlot = (position: number) => [Math.floor(position / 10), position % 10] as const;

/** How large a neighbour's thieves are: the player's own matter to him. */
const NEIGHBOURS = 0.8;
export const sizeAt = (position: number) => (isOwn(chairAndSlot(position)[0]) ? 1 : NEIGHBOURS);

/** A track that keeps the piranha before its seat. It counts by the server's chair, since the whole sea is turned round for the upper seats. */
export const placeAtSeat = ({ position, track, iActFrame }: ClientFish) => prowlingAtSeat(position, iActFrame) ?? track;

/** Where a place is on this screen. If the table is turned round, the slots of a seat are in reverse order. */
export function drawnPlace(position: number) {
  const [chair, slot] = chairAndSlot(position);
  const seat = FishUtil.getRelativeChairId(chair);
  return { seat, slot: seat === chair ? slot : 2 - slot };
}

/** The way from the place of a small piranha to the cannon of its seat: its direction in degrees, and its length. */
export function toCannon({ node, fishData: { position } }: Fish) {
  const cannon = TableConfig.BULLETS_POS[drawnPlace(position).seat]!;
  return { angle: Math.atan2(cannon.y - node.y, cannon.x - node.x) / DEGREE, length: distance(node, cannon) };
}

/** The splash when a piranha comes or goes. Resolves when it has appeared, or at once if it can't be loaded. */
export async function showPiranhaGreen(at: Readonly<Point>, scale = 1, into = FishLayer.instance.node) {
  const splash = await FishLayer.instance.alive(bring(SPLASH, into, { at, scale }));
  splash?.node.get(Animation)?.once('finished', () => splash.node.destroy());
}

/** The big piranha has gone: all small ones leave. */
export const smallPiranhaLeave = (sea: FishLayer) => splashAway(sea, () => true);

/** Another player has left the table: the piranhas of his seat leave, too. */
export function otherPiranhaLeave(sea: FishLayer, chair: number) {
  const isTheirs = (position: number) => chairAndSlot(position)[0] === chair;
  return splashAway(sea, isTheirs, (position) => bus.emit(`${PILE_GOES}${position}`));
}

/** The piranha that sits at a place. */
export function piranhaAt(sea: FishLayer, position: number) {
  const isThere = ({ fishData }: Fish) => fishData.position === position && isSmallPiranha(fishData.iFishType);
  return sea.fishArray.find((one) => isThere(one.get(Fish)!));
}

/** Removes the piranha at a place, so that a new one can come. */
export function piranhaFishLeaveRoom(sea: FishLayer, position: number) {
  const node = piranhaAt(sea, position);
  if (node) sea.fishEnd(node);
}

/** Removes the small piranhas at certain places, one after the other, each with a splash. */
async function splashAway(sea: FishLayer, isMeant: (position: number) => boolean, before?: (position: number) => void) {
  for (const node of [...sea.fishArray]) {
    const fish = node.isValid ? node.get(Fish) : undefined;
    if (!fish || !isSmallPiranha(fish.fishData.iFishType) || !isMeant(fish.fishData.position)) continue;
    before?.(fish.fishData.position);
    await showPiranhaGreen(node);
    if (node.isValid) sea.fishEnd(node);
  }
}

/** The gold that a golden piranha has bitten off appears with it. */
export const bringGold = ({ position }: ClientFish) =>
  bus.emit('showPiranhaGold', TableConfig.BULLETS_POS[drawnPlace(position).seat]!, position);
