// How a caught fish goes: pushed away, spinning, exploding; whom it takes along; and what is a boss. All from the records.
import { fishWith, zIndexes } from './fishOfRooms';
import { SCRIPTED, SPECIES, type Species, speciesWith, typesOf } from './species';
import { type ByRoom, byRoom, spread } from './spread';

type KnockBack = readonly [distance: number, struggles: boolean, hurries: boolean, aligns: boolean];

/** Fish that a bullet knocks back, by room and type. */
export const bulletDieTypes1 = byRoom(speciesWith('knockedBack'), (row) => {
  const knock = (text: string): KnockBack => [
    Number.parseInt(text, 10),
    text.includes('C'),
    text.includes('F'),
    text.includes('A'),
  ];
  return Object.fromEntries(Object.entries(spread(row)).map(([room, text]) => [room, knock(text)]));
});

/** How the others die, by room and type; `deaths.ts` knows the ways. */
export const fishAnimationTypes = byRoom(speciesWith('dies'), spread);

/** Their coins wait until they have been seen dying. */
export const coinsLate = fishWith(({ paysLate }) => paysLate);

const ENERGY_ROOM = 13;
const GLACIER = 14;

function burstIn(room: number, { bursts }: Species) {
  if (typeof bursts === 'object') return bursts[room === ENERGY_ROOM ? 1 : room === GLACIER ? 2 : 0];
  return bursts ?? (room === ENERGY_ROOM || room === GLACIER ? 0 : 3);
}

/** How large a fish bursts, by room and type: from 0, not at all, to 3. */
export const boomFishes: ByRoom<Readonly<Record<number, number>>> = Object.fromEntries(
  Object.keys(zIndexes).map((room) => [
    room,
    Object.fromEntries(SPECIES.map((one) => [one.type, burstIn(Number(room), one)])),
  ]),
);

/** Fish that burst a second time, slowly: 1 in the small way, 2 in the large one. */
export const boomSlow = speciesWith('burstsAgain');

/** Rooms in which no phone shakes. */
const CALM = [GLACIER, 15];
const SHAKES = 0.03;

/** Seconds for which the catcher's phone vibrates. */
export const shakeFishList: ByRoom<Readonly<Record<number, number>>> = Object.fromEntries(
  Object.entries(fishWith(({ isMighty, shakes }, room) => (isMighty || shakes) && !CALM.includes(room))).map(
    ([room, types]) => [room, Object.fromEntries(types.map((type) => [type, SHAKES]))],
  ),
);

/** Fish that a bomb fish does not take along. */
export const boomLinkFishes = fishWith(({ isMighty }) => isMighty);

/** Fish that a thunder dragon does not take along. */
export const dragonLinkFishExcept = [53];
/** Fish that no blast and no lightning of a special fish takes. */
export const totemExclusiveFishes = new Set([204, ...typesOf(({ paysShots, isEvasive }) => paysShots || isEvasive)]);

// ── bosses without a prize game: they have a banner and music ──

/** Rooms with such bosses of their own; elsewhere they are guests. */
const HOMES = [1, 2, 3, 4];
const worth = (room: number, type: number) => Number.parseInt(zIndexes[room]![type]![0], 10);

/** By room; the dearest comes last. */
export const normalBosses: ByRoom<readonly number[]> = Object.fromEntries(
  HOMES.map((room) => {
    const living = SPECIES.filter((one) => !one.comes && !SCRIPTED.includes(one) && zIndexes[room]![one.type]);
    return [room, living.map(({ type }) => type).sort((one, other) => worth(room, one) - worth(room, other))];
  }),
);
/** In whatever room they turn up. */
export const roomBosses = new Set(Object.values(normalBosses).flat());

/** The banners of the bosses, by room and type. */
export const warningFishes = HOMES.flatMap((room) => normalBosses[room]!.map((type) => `r${room}_${type}`));
