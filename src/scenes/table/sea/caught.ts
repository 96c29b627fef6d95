// What a catch reply says about one fish, in the form that effects need; and how its winnings are kept out of the shown
// balance until they land.

import { ITEM } from '#core/items/ids';
import { type Amounts, type Hold, heldBack } from '#core/player/heldBack';
import { room } from '#core/player/room';
import { ScoreType } from '#core/proto/enums';
import type { FishStateItem } from '#core/proto/schema';
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { bossOf } from '../bosses/bosses';
import { CENTRE } from '../effects/heights';
import { Fish } from './Fish';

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
  /** The number to show. In the all-player contest, that is the multiple. */
  readonly fishScore: number;
  readonly fishDeadMultiple: number;
  readonly fishDeadSubMuls: readonly number[];
  readonly fishExtraMul: number;
  readonly fishStateItem: FishStateItem;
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
    fishScore: room.checkAllPeopleArena() ? fishDeadMultiple : fishScore,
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

export { isOwn } from '#core/player/GameUtil';

export const caughtId = ({ catchFishItem: fish }: FishStateItem) => `${fish?.mainId}_${fish?.subId}`;
export const typeOf = ({ catchFishItem: fish }: FishStateItem) => fish?.fishType ?? 0;
export const isKilled = ({ scoreType }: FishStateItem) => scoreType === ScoreType.killed;
/** Whether a prize game follows the catch. It pays the gold at its end. */
export const hasPrizeGame = (state: FishStateItem) => isKilled(state) && !!bossOf(typeOf(state))?.prize;
/** Whether the fish pays points in its prize game. Other fish drop them. */
export const paysPoints = (type: number) => !!bossOf(type)?.prize?.some(({ pays }) => pays?.includes(ITEM.points));

/** Keeps the winnings of a fish out of the shown balance. */
export function holdGain(state: FishStateItem, chairId: number) {
  const { fishScore, addIntegral, dropItems } = state;
  const gain = coins(fishScore);
  if (paysPoints(typeOf(state))) gain[ITEM.points] = addIntegral;
  for (const { id, count } of dropItems) gain[id] = (gain[id] ?? 0) + count;
  return hold(chairId, gain);
}

/** The same for winnings that come from no single fish. */
export const holdCoins = (chairId: number, amount: number) => hold(chairId, coins(amount));

const hold = (chairId: number, gain: Amounts) =>
  Object.values(gain).some((amount) => amount > 0) ? heldBack.hold(chairId, gain) : undefined;

/** An amount in the currency of the room. */
function coins(amount: number): Record<string, number> {
  if (room.checkEnergyGame()) return { [ITEM.magicStone]: amount };
  const gain: Record<string, number> = { [ITEM.gold]: amount };
  if (room.checkEightArena()) gain.integral = amount; // what is won there counts as points, too
  return gain;
}
