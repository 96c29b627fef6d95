// The small piranhas before the seats: their places, and how they come and go. The server gives a place as chair * 10 +
// slot.

import type { ClientFish } from '#core/fish/FishDataTransfer';
import { TableConfig } from '#core/fish/TableConfig';
import { standing } from '#core/fish/TrackGenerator';
import { bring } from '#engine/bring';
import { Animation } from '#engine/clips';
import { bus } from '#engine/events';
import type { Point } from '#engine/geometry';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import { goldenPiranha, smallPiranha } from './species';

/** Whether fish of that type are the piranhas that sit before the seats. */
export const isSmallPiranha = (type: number) => type === smallPiranha.type || type === goldenPiranha.type;

/** State of the big piranha. From its catch on, small ones that would still come are dropped. */
export const bigOne = {
  isBigPiranhaDying: false,
  bigPiranhaPos: null as Point | null,
};

declare module '#engine/events' {
  interface Payloads {
    /** The gold below a piranha flies to `owner`, or disappears if there is none. */
    [pile: `removePiranhaCoin${number}`]: [owner?: number, isShown?: boolean, score?: number];
  }
}

/** Name of the event above; the place of the piranha has to be appended. */
export const PILE_GOES = 'removePiranhaCoin';

const SPLASH = 'game/table/room4/fish_piranha_appear';

export const chairAndSlot = (position: number) => [Math.floor(position / 10), position % 10] as const;

/**
 * A track that keeps the piranha before its seat, facing the cannon. It counts by the server's chair, since the whole
 * sea is turned round for the upper seats.
 */
function placeAtSeat({ position, track }: ClientFish) {
  const [chair, slot] = chairAndSlot(position);
  const place = TableConfig.PIRANHA_FISH_POS[chair]?.[slot];
  return place ? standing([place.x, place.y, FishUtil.getFireDegree(TableConfig.BULLETS_POS[chair]!, place)]) : track;
}

/** A small one comes to its seat, and another one that is still there leaves. None comes after the big one's death. */
export function takeSeat(sea: FishLayer, fish: ClientFish) {
  piranhaFishLeaveRoom(sea, fish);
  fish.track = placeAtSeat(fish);
  return !bigOne.isBigPiranhaDying;
}

/** Where a place is on this screen. If the table is turned round, the slots of a seat are in reverse order. */
export function drawnPlace(position: number) {
  const [chair, slot] = chairAndSlot(position);
  const seat = FishUtil.getRelativeChairId(chair);
  return { seat, slot: seat === chair ? slot : 2 - slot };
}

/** The splash when a piranha comes or goes. Resolves when it has appeared, or at once if it can't be loaded. */
export async function showPiranhaGreen(at: Readonly<Point>, scale = 1) {
  const sea = FishLayer.instance;
  const splash = await sea.alive(bring(SPLASH, sea.node, { at, scale }));
  splash?.node.get(Animation)?.once('finished', () => splash.node.destroy());
}

/** The big piranha has gone: all small ones leave. */
export const smallPiranhaLeave = (sea: FishLayer) => splashAway(sea, () => true);

/** Another player has left the table: the piranhas of his seat leave, too. */
export function otherPiranhaLeave(sea: FishLayer, chair: number) {
  const isTheirs = (position: number) => chairAndSlot(position)[0] === chair;
  return splashAway(sea, isTheirs, (position) => bus.emit(`${PILE_GOES}${position}`));
}

/** The small piranhas, also those that still wait to be built, by id. */
export const smallOnes = (sea: FishLayer) => [...sea.fishById].filter(([, fish]) => isSmallPiranha(fish.iFishType));

/** Removes the piranha at the place of a new one. */
function piranhaFishLeaveRoom(sea: FishLayer, newcomer: ClientFish) {
  for (const [id, fish] of smallOnes(sea)) {
    if (fish !== newcomer && fish.position === newcomer.position) sea.endById(id);
  }
}

/** Removes the small piranhas at certain places, one after the other, each with a splash. */
async function splashAway(sea: FishLayer, isMeant: (position: number) => boolean, before?: (position: number) => void) {
  for (const [id, { position }] of smallOnes(sea)) {
    if (!isMeant(position)) continue;
    before?.(position);
    const node = sea.findById(id);
    if (node) await showPiranhaGreen(node);
    sea.endById(id);
  }
}

/** The gold that a golden piranha has bitten off appears with it. */
export function bringGold({ position }: ClientFish) {
  const { seat, slot } = drawnPlace(position);
  const pile = TableConfig.PIRANHA_GOLD_POS[seat]![slot]!;
  bus.emit('showPiranhaGold', TableConfig.BULLETS_POS[seat]!, pile, position);
}
