// What a catch reply says about one fish, in the form that effects need; and how its winnings are kept out of the shown
// balance until they land.
import { ITEM } from '#core/items/ids';
import { isOwn } from '#core/player/GameUtil';
import { type Amounts, type Hold, heldBack } from '#core/player/heldBack';
import { room } from '#core/player/room';
import type { FishStateItem } from '#core/proto/schema';
import { distance, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { bossOf } from '../bosses/bosses';
import { CENTRE } from '../effects/heights';
import { GREAT, timesNow } from '../rank';
import { Fish } from './Fish';

/** What has happened to a fish that was hit. */
export enum ScoreType {
  killed = 1,
  /** The fish has lost a layer of its shield, and lives on. */
  shieldHit = 2,
}

/** Seconds from the hit until a layer of a shield has broken: then, and not before, all read what that pays. */
export const LAYER_BREAKS = 0.22;

/** `fishPosition` of fish that don't sit before a seat. */
const NO_PLACE = 10;

export interface CaughtFish {
  /** `mainId` and `subId`, joined by "_". */
  readonly fishId: string;
  readonly fishType: number;
  readonly chairId: number;
  /** The fish itself; null once it has left the sea. */
  readonly node: Node | null;
  readonly fishPos: Readonly<Point>;
  /** Only for piranhas: chair * 10 + slot. */
  readonly fishPosition: number;
  /** Type of the small fish that it carried. */
  readonly inside?: number;
  /** The number to show. In a contest where shots are free, those are its points. */
  readonly fishScore: number;
  readonly fishDeadMultiple: number;
  readonly fishDeadSubMuls: readonly number[];
  readonly fishExtraMul: number;
  readonly fishStateItem: FishStateItem;
  /** If it has taken others along: what all of them have won. */
  readonly chainScore?: number;
  /** Where all of those were, itself included. */
  readonly chain?: readonly Readonly<Point>[];
  /** Keeps the winnings out of the shown balance; released when they land. */
  readonly hold?: Hold;
}

/**
 * Describes one fish of a reply. `from` is its place if its node is gone; if that is unknown, too, the middle of the
 * sea.
 */
export function describe(
  state: FishStateItem,
  chairId: number,
  node: Node | null,
  hold?: Hold,
  from: Readonly<Point> = CENTRE,
): CaughtFish {
  const { fishScore, fishDeadMultiple, fishDeadSubMuls, fishExtraMul } = state;
  return {
    fishId: caughtId(state),
    fishType: typeOf(state),
    chairId,
    node,
    fishPos: node ? { x: node.x, y: node.y } : from,
    fishPosition: node?.get(Fish)?.fishData.position ?? NO_PLACE,
    inside: node?.get(Fish)?.inside,
    fishScore,
    fishDeadMultiple,
    fishDeadSubMuls,
    fishExtraMul,
    fishStateItem: state,
    hold,
  };
}

/** The factor by which the fish's own multiple was multiplied. */
export const factorOf = ({ fishExtraMul, fishDeadMultiple }: CaughtFish) =>
  Number((fishDeadMultiple / (fishExtraMul || 1)).toFixed(2));

/** What the shot cost; 0 if nothing was won. */
export const shotOf = ({ fishScore, fishDeadMultiple }: CaughtFish) => fishDeadMultiple && fishScore / fishDeadMultiple;

/** How the sum was made: the multiples from the prize game, times the shot. */
export function madeOf(fish: CaughtFish) {
  const { fishDeadMultiple, fishExtraMul } = fish;
  const factors = fishExtraMul ? [fishExtraMul, factorOf(fish)] : [fishDeadMultiple];
  return [...factors, shotOf(fish)].join(' × ');
}

/** What a fish has won, with all that it has taken along. */
export const sumOf = ({ chainScore, fishScore }: CaughtFish) => chainScore ?? fishScore;

/** The order in which lightning strikes them: from the first one on, it always leaps to the nearest. */
export function byLeaps([first, ...others]: readonly CaughtFish[]) {
  const way = first ? [first] : [];
  while (others.length) {
    const { fishPos } = way.at(-1)!;
    others.sort((one, other) => distance(other.fishPos, fishPos) - distance(one.fishPos, fishPos));
    way.push(others.pop()!);
  }
  return way;
}

/** A great catch of the player's own is celebrated. */
export const isFeast = ({ chairId, fishDeadMultiple }: CaughtFish) => isOwn(chairId) && fishDeadMultiple >= GREAT;

export const caughtId = ({ catchFishItem: fish }: FishStateItem) => `${fish?.mainId}_${fish?.subId}`;
export const typeOf = ({ catchFishItem: fish }: FishStateItem) => fish?.fishType ?? 0;
export const isKilled = ({ scoreType }: FishStateItem) => scoreType === ScoreType.killed;
/** Whether a prize game follows the catch. It pays the gold at its end. */
export const hasPrizeGame = (state: FishStateItem) => isKilled(state) && !!bossOf(typeOf(state))?.prize;
/** How much of the gold of these catches is told by prize games, and so is no part of their weapon's sum. */
export const toldByGames = (states: readonly FishStateItem[]) =>
  states.reduce((sum, state) => sum + (hasPrizeGame(state) ? state.fishScore : 0), 0);
/** How many of these fish are caught, without those whose prize games tell of them. */
export const preyIn = (states: readonly FishStateItem[]) =>
  states.filter((state) => isKilled(state) && !hasPrizeGame(state)).length;
/** Whether the fish pays points in its prize game. Other fish drop them. */
export const paysPoints = (type: number) => !!bossOf(type)?.prize?.some(({ pays }) => pays?.includes(ITEM.points));

/** Keeps the winnings of these fish out of the shown balance, until one release shows them all. */
export function holdGain(states: readonly FishStateItem[], chairId: number) {
  const gain: Record<string, number> = {};
  const add = (item: number | string, amount: number) => (gain[item] = (gain[item] ?? 0) + amount);
  for (const state of states) {
    for (const [item, amount] of Object.entries(coins(state.fishScore))) add(item, amount);
    if (paysPoints(typeOf(state))) add(ITEM.points, state.addIntegral);
    for (const { id, count } of state.dropItems) add(id, count);
  }
  return hold(chairId, gain);
}

/** The same for winnings that come from no single fish. */
export const holdCoins = (chairId: number, amount: number) => hold(chairId, coins(amount));

const hold = (chairId: number, gain: Amounts) =>
  Object.values(gain).some((amount) => amount > 0) ? heldBack.hold(chairId, gain) : undefined;

/** What a catch counts in a contest: how many times the cannon it pays, or all of it where shots are free. */
const pointsFor = (amount: number) => (room.checkEightArena() ? amount : Math.round(timesNow(amount)));

/** An amount in the currency of the room, and in a contest also its points. */
function coins(amount: number): Record<string, number> {
  if (room.checkEnergyGame()) return { [ITEM.magicStone]: amount };
  const gain: Record<string, number> = { [ITEM.gold]: amount };
  if (room.checkArena()) gain.integral = pointsFor(amount);
  return gain;
}
