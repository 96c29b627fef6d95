// What a caught fish pays, in multiples of the shot, and how the prize of a big one is made up for its game. Means are exact:
// the odds of every catch follow from them.
import { zIndexes } from '#core/fish/fishOfRooms';
import { speciesWith } from '#core/fish/species';
import type { Prize } from '../core/caught';
import { handWorth } from '../tables/hands';
import { shotsIn } from './specialShots';

export type Chance = () => number;

export interface Kind {
  /** What it pays on average. */
  readonly mean: number;
  readonly draw: (chance: Chance) => Prize;
}

type Game = (low: number, high: number) => Kind;

const whole = (low: number, high: number, chance: Chance) => low + Math.floor(chance() * (high - low + 1));

const number: Game = (low, high) => ({
  mean: (low + high) / 2,
  draw: (chance) => ({ fishDeadMultiple: whole(low, high, chance) }),
});

/** Two wheels that are multiplied with each other: every pair that the fish can pay is as likely. */
const wheels =
  (multiples: readonly number[], factors: readonly number[]): Game =>
  (low, high) => {
    const pairs = multiples
      .flatMap((fishExtraMul) =>
        factors.map((factor) => ({ fishExtraMul, fishDeadMultiple: Math.round(fishExtraMul * factor) })),
      )
      .filter(({ fishDeadMultiple }) => fishDeadMultiple >= low && fishDeadMultiple <= high);
    return {
      mean: pairs.reduce((sum, { fishDeadMultiple }) => sum + fishDeadMultiple, 0) / pairs.length,
      draw: (chance) => pairs[whole(0, pairs.length - 1, chance)]!,
    };
  };

/** A heap of smaller prizes, each a multiple of `unit`. */
const heap =
  (unit: number, most: number): Game =>
  (low, high) => ({
    mean: (low + high) / 2,
    draw: (chance) => {
      const total = whole(low / unit, high / unit, chance);
      const parts = cut(total, whole(3, most, chance), chance);
      return { fishDeadMultiple: total * unit, fishDeadSubMuls: parts.map((part) => part * unit) };
    },
  });

/** The queen's wheel spins a few times, and one time in three she multiplies what it has given. */
const sunWheel: Game = (low, high) => ({
  mean: (low + high) / 2,
  draw: (chance) => {
    const total = whole(low / 100, high / 100, chance);
    const factors = [2, 3, 4, 5].filter((factor) => total % factor === 0 && total / factor >= 5);
    const factor = chance() < 1 / 3 ? (factors[whole(0, factors.length - 1, chance)] ?? 1) : 1;
    const parts = cut(total / factor, whole(3, 5, chance), chance);
    return {
      fishDeadMultiple: total * 100,
      fishDeadSubMuls: parts.map((part) => part * 100),
      fishExtraMul: factor > 1 ? factor : 0,
    };
  },
});

/** Five coins. The one of colour 1 doubles those that are turned before it. */
const coins: Game = (low, high) => ({
  mean: (low + high) / 2,
  draw: (chance) => {
    const total = whole(low / 20, high / 20, chance);
    const double = whole(1, 4, chance); // it needs coins before it
    const speMuls = cut(total, 5, chance).map((part, i) => ({
      mul: part * (i < double ? 10 : 20),
      color: i === double ? 1 : 2 + (i % 2),
    }));
    return { fishDeadMultiple: total * 20, speMuls };
  },
});

/** Cuts a whole number into so many parts, each at least 1. */
function cut(total: number, count: number, chance: Chance) {
  const places = new Set([0, total]);
  while (places.size <= count) places.add(whole(1, total - 1, chance));
  const sorted = [...places].sort((a, b) => a - b);
  return sorted.slice(1).map((place, i) => place - sorted[i]!);
}

const WHEELS = speciesWith('wheels');
const PRIZES = speciesWith('prize');
const GAMES = { heap: heap(10, 9), sunWheel, coins } as const;

const SHIELDS = speciesWith('shield');
/** What a broken layer of a shield pays: that of a world boss, if its species says nothing. */
export const layerOf = (type: number) => number(...(SHIELDS[type]?.pays ?? ([300, 300] as const)));

const kinds = new Map<number, Kind>();

/** What a fish of that type pays in that room. The flowers pay the hand that they carry. */
export function kindOf(room: number, type: number, cardId = 0): Kind {
  const key = (room * 1000 + type) * 100 + cardId;
  let kind = kinds.get(key);
  if (!kind) kinds.set(key, (kind = newKind(room, type, cardId)));
  return kind;
}

function newKind(room: number, type: number, cardId: number): Kind {
  const shots = shotsIn(room, type);
  if (shots) return shots;
  const { multiple = 0, points = 0 } = handWorth(cardId) ?? {};
  const hand = { fishDeadMultiple: multiple, fishExtraMul: multiple, addIntegral: points };
  if (multiple) return { mean: multiple, draw: () => hand };
  const [low = 0, high = low] = (zIndexes[room]?.[type]?.[0] ?? '0').split('-').map(Number);
  const rings = WHEELS[type];
  if (rings) return wheels(...rings)(low, high);
  const prize = PRIZES[type];
  return prize ? GAMES[prize](low, high) : number(low, high);
}
