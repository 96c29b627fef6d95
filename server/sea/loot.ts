// The things that fish drop beside their gold. They are part of what the sea pays back, so a drop is as likely as its worth
// allows: about one warhead of 10000 for each million won.
import { SPECIES, type Thing } from '#core/fish/species';
import { ITEM } from '#core/items/ids';
import { CRYSTALS } from '../tables/amounts';
import { ROOM_PRESENTS } from '../tables/roomTexts';
import { WARHEADS } from '../tables/warheads';

/** What one of each is worth, in gold. */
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
const THINGS: Readonly<Record<Thing, readonly number[]>> = {
  diamonds: [ITEM.diamond],
  tickets: [ITEM.ticket],
  points: [ITEM.points],
  spirits: [ITEM.spirit],
  crystals: CRYSTALS,
  warheads: WARHEADS.map(({ item }) => item),
};

/** Loot that a species names itself. Those that bring special shots drop nothing else. */
const OWN: Readonly<Record<number, Loot>> = Object.fromEntries(
  SPECIES.flatMap(({ type, loot, paysShots }) => {
    if (paysShots) return [[type, NOTHING]];
    return loot ? [[type, { ...loot, items: loot.of ? THINGS[loot.of] : [] }]] : [];
  }),
);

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

/** So many of the dearest things that fit are chosen from: a few good ones are better than many poor ones. */
const CHOICE = 3;

function choiceOf({ items, kinds = 1 }: Loot, value: number) {
  if (kinds === 1) return items;
  const fitting = items.filter((id) => worthOf(id) <= value / kinds);
  return fitting.length ? fitting.slice(-CHOICE) : items.slice(0, 1);
}

/** What falls for that much gold: now more, now less, but worth just that on average. */
export function drawLoot(loot: Loot, value: number, chance: () => number) {
  const { kinds = 1 } = loot;
  const choice = choiceOf(loot, value);
  if (!choice.length || !value) return [];
  const counts = new Map<number, number>();
  const part = value / kinds;
  for (let i = 0; i < kinds; i++) {
    const id = choice[Math.floor(chance() * choice.length)]!;
    // points come in tens, since a prize game deals them out on cards
    const pack = id === ITEM.points ? 10 : 1;
    const count = pack * Math.floor(part / (worthOf(id) * pack) + chance());
    if (count) counts.set(id, (counts.get(id) ?? 0) + count);
  }
  return [...counts].map(([id, count]) => ({ id, count }));
}
