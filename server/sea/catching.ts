// What one hit does: pure chance and arithmetic, without players or sockets. Every hit gives back on average what the room
// pays for the shot, whatever it strikes: a fish that pays twenty shots is caught by one hit in twenty.

import { FishConfig } from '#core/fish/FishConfig';
import { ITEM } from '#core/items/ids';
import { ScoreType } from '#core/proto/enums';
import type { Caught } from '../core/caught';
import { paybackOf } from '../tables/rooms';
import { PIRANHA } from '../tables/skills';
import { drawLoot, lootOf, worthOf } from './loot';
import { COMPANY_PAYS } from './plan';
import { type Chance, kindOf, layerOf } from './prizeKinds';

export interface Prey {
  readonly mainId: number;
  readonly subId: number;
  readonly fishType: number;
  readonly cardId?: number;
  /** Layers that have to break before it can be caught. */
  readonly shield?: number;
  /** What it has taken from players, and gives back when it is caught. */
  readonly gold?: number;
}

/** The ticket fish pays whole tickets, worth about a hundred shots. */
const ticketsFor = (cost: number) => Math.ceil(cost / 10);

/** What a fish pays on average for a shot of that cost, its drops included. */
function expected(room: number, { fishType, cardId, shield, gold = 0 }: Prey, cost: number) {
  if (shield) return layerOf(fishType).mean * cost;
  if (fishType === FishConfig.fishType.fishTicket) return ticketsFor(cost) * worthOf(ITEM.ticket);
  const { mean } = kindOf(room, fishType, cardId);
  const company = fishType === PIRANHA ? COMPANY_PAYS : 0;
  return (mean * (1 + lootOf(room, fishType, mean).share) + company) * cost + gold;
}

/** The chance that a hit catches all these fish together. `luck` replaces that of the tables, `favour` multiplies it. */
export function oddsOf(room: number, prey: readonly Prey[], cost: number, luck?: number, favour = 1) {
  const value = prey.reduce((sum, one) => sum + expected(room, one, cost), 0);
  return luck ?? (value && (favour * paybackOf(room) * cost) / value);
}

/** What a hit catches: mostly nothing. */
export const catchOf = (
  room: number,
  prey: readonly Prey[],
  cost: number,
  chance: Chance,
  luck?: number,
  favour = 1,
) => (chance() < oddsOf(room, prey, cost, luck, favour) ? prey.map((one) => prizeOf(room, one, cost, chance)) : []);

/** A caught fish, or a broken layer of its shield. */
function prizeOf(
  room: number,
  { mainId, subId, fishType, shield, cardId }: Prey,
  cost: number,
  chance: Chance,
): Caught {
  const state = (scoreType: number, fishDeadMultiple: number) => ({
    catchFishItem: { mainId, subId, fishType },
    scoreType,
    fishDeadMultiple,
    fishScore: fishDeadMultiple * cost,
  });
  if (shield) {
    const { fishDeadMultiple } = layerOf(fishType).draw(chance);
    return { state: { ...state(ScoreType.shieldHit, fishDeadMultiple), curShield: shield - 1 }, loot: [] };
  }
  if (fishType === FishConfig.fishType.fishTicket) {
    return { state: state(ScoreType.killed, 0), loot: [{ id: ITEM.ticket, count: ticketsFor(cost) }] };
  }

  const kind = kindOf(room, fishType, cardId);
  const prize = kind.draw(chance);
  const own = lootOf(room, fishType, kind.mean);
  const loot = drawLoot(own, prize.fishDeadMultiple * cost * own.share, chance);
  const points = own.items.includes(ITEM.points) && own.items.length === 1;
  return {
    state: {
      ...state(ScoreType.killed, prize.fishDeadMultiple),
      ...prize,
      ...(points && { addIntegral: loot[0]?.count ?? 0 }),
      ...(own.inPrize && { dropItems: loot }),
    },
    loot,
    cardId,
  };
}
