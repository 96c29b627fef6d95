// What one hit does: pure chance and arithmetic, without players or sockets. Every hit gives back on average what the room
// pays for the shot, whatever it strikes: a fish that pays twenty shots is caught by one hit in twenty.
import type { Changes } from '../player';
import { ITEM } from '../tables/ids';
import { paybackOf } from '../tables/rooms';
import { lootOf, worthOf } from './loot';
import { type Chance, kindOf } from './prizes';

export interface Prey {
  readonly mainId: number;
  readonly subId: number;
  readonly fishType: number;
  readonly cardId?: number;
  /** Layers that have to break before it can be caught. */
  readonly shield?: number;
}

const KILLED = 1;
const SHIELD_HIT = 2;

/** What a broken layer pays, in multiples of the shot. */
const SHIELD_PRIZE = 300;
const TICKET_FISH = 204;

/** The ticket fish pays whole tickets, worth about a hundred shots. */
const ticketsFor = (cost: number) => Math.ceil(cost / 10);

/** What a fish pays on average for a shot of that cost, its drops included. */
function valueOf(room: number, { fishType, cardId, shield }: Prey, cost: number) {
  if (shield) return SHIELD_PRIZE * cost;
  if (fishType === TICKET_FISH) return ticketsFor(cost) * worthOf(ITEM.ticket);
  const { mean } = kindOf(room, fishType, cardId);
  return mean * cost * (1 + lootOf(room, fishType, mean).share);
}

/** Fish that die together, or nothing: mostly, a hit catches nothing. `luck` overrules the odds. */
export function strike(room: number, prey: readonly Prey[], cost: number, chance: Chance, luck?: number) {
  const value = prey.reduce((sum, one) => sum + valueOf(room, one, cost), 0);
  const odds = luck ?? (value && (paybackOf(room) * cost) / value);
  return chance() < odds ? prey.map((one) => prizeOf(room, one, cost, chance)) : [];
}

export type Caught = ReturnType<typeof prizeOf>;

function prizeOf(room: number, { shield, cardId, ...catchFishItem }: Prey, cost: number, chance: Chance) {
  const { mainId, subId, fishType } = catchFishItem;
  const state = (scoreType: number, fishDeadMultiple: number) => ({
    catchFishItem: { mainId, subId, fishType },
    scoreType,
    fishDeadMultiple,
    fishScore: fishDeadMultiple * cost,
  });
  if (shield) return { state: { ...state(SHIELD_HIT, SHIELD_PRIZE), curShield: shield - 1 }, items: {} as Changes };
  if (fishType === TICKET_FISH) return { state: state(KILLED, 0), items: { [ITEM.ticket]: ticketsFor(cost) } };

  const kind = kindOf(room, fishType, cardId);
  const prize = kind.draw(chance);
  const { items, share } = lootOf(room, fishType, kind.mean);
  const item = items[Math.floor(chance() * items.length)];
  // points come in tens, for the cards that they are dealt in
  const pack = item === ITEM.points ? 10 : 1;
  const count = item
    ? pack * Math.floor((prize.fishDeadMultiple * cost * share) / (worthOf(item) * pack) + chance())
    : 0;
  return { state: { ...prize, ...state(KILLED, prize.fishDeadMultiple) }, items: count ? { [item!]: count } : {} };
}
