// The things that fish drop beside their gold. They are part of what the sea pays back, so a drop is as likely as its worth
// allows: about one warhead of 10000 for each million won.
import { CRYSTALS, ITEM } from '../tables/ids';
import { ROOM_PRESENTS } from '../tables/roomTexts';
import { WARHEADS } from '../tables/warheads';
import { POOL_SHARE } from './goblinPool';

/** In gold. */
const WORTH: Readonly<Record<number, number>> = {
  [ITEM.diamond]: 1000,
  [ITEM.ticket]: 1000,
  [ITEM.points]: 50,
  [ITEM.spirit]: 30_000,
  ...Object.fromEntries(CRYSTALS.map((id) => [id, 3000])),
  ...Object.fromEntries(WARHEADS.map(({ item, worth }) => [item, worth])),
};

export interface Loot {
  readonly items: readonly number[];
  /** What they are worth on average, as a part of the fish's multiple. */
  readonly share: number;
  /** Told with the catch itself, for the fish's own prize game, and not as things that fall from it. */
  readonly inPrize?: true;
  /** At most so many kinds at once; one, if not named. */
  readonly kinds?: number;
}

export const worthOf = (item: number) => WORTH[item] ?? 0;

const NOTHING: Loot = { items: [], share: 0 };
const WARHEAD_ITEMS = WARHEADS.map(({ item }) => item);
/**
 * The bear and the snowman pay points, the orangutan and the chief warheads, and those of the warhead room most of all; whoever
 * brings special shots has nothing else, and the goblin's pool is drawn by itself.
 */
const OWN: Readonly<Record<number, Loot>> = {
  205: NOTHING,
  206: NOTHING,
  210: NOTHING,
  211: NOTHING,
  806: { items: [ITEM.points], share: 0.1 },
  807: { items: [ITEM.points], share: 0.1 },
  209: { items: [], share: POOL_SHARE, inPrize: true },
  808: { items: WARHEAD_ITEMS, share: 0.1, inPrize: true, kinds: 2 },
  809: { items: WARHEAD_ITEMS, share: 0.1, inPrize: true, kinds: 4 },
  801: { items: WARHEAD_ITEMS, share: 0.3, kinds: 2 },
  802: { items: WARHEAD_ITEMS, share: 0.3, kinds: 3 },
};

/** What the lobby promises for a room is what its golden fish drop. */
const PROMISED = new Map(
  ROOM_PRESENTS.map(({ RoomID, Items }): [number, Loot] => {
    const items = Items.split(',').map((entry) => Number.parseInt(entry, 10));
    return [Number(RoomID), { items: items.filter((item) => WORTH[item]), share: 0.01 }];
  }),
);
/** Multiple from which a fish is golden. */
const GOLDEN = 50;

/** A golden fish may drop what its room promises. */
export const lootOf = (room: number, type: number, mean: number) =>
  OWN[type] ?? (mean >= GOLDEN ? (PROMISED.get(room) ?? NOTHING) : NOTHING);

/** The choice is among the dearest that still fit: a few good things, and not a heap of poor ones. */
const CHOICE = 3;

/** What falls for that much gold: now more, now less, but worth just that on average. */
export function drawLoot({ items, kinds = 1 }: Loot, value: number, chance: () => number) {
  const counts = new Map<number, number>();
  const part = value / kinds;
  const fitting = items.filter((id) => worthOf(id) <= part);
  const choice = kinds === 1 ? items : fitting.length ? fitting.slice(-CHOICE) : items.slice(0, 1);
  for (let i = 0; i < kinds && choice.length && value; i++) {
    const id = choice[Math.floor(chance() * choice.length)]!;
    // points come in tens, for the cards that they are dealt in
    const pack = id === ITEM.points ? 10 : 1;
    const count = pack * Math.floor(part / (worthOf(id) * pack) + chance());
    if (count) counts.set(id, (counts.get(id) ?? 0) + count);
  }
  return [...counts].map(([id, count]) => ({ id, count }));
}
