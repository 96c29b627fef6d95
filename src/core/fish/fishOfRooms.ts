// What swims in which room: what a fish pays there, which lies on top, which looks different, and which stays upright.
import { type Rooms, SPECIES, type Species } from './species';
import { type ByRoom, byRoom, ROOMS, spread } from './spread';

type FishRow = readonly [multiple: string, zOrder: string, sortKey: string];

/** The board of a room. A multiple may be a range such as "9-45". */
export const zIndexes = byRoom(
  Object.fromEntries(SPECIES.map((one) => [one.type, one])),
  ({ pays, rank }): ByRoom<FishRow> => {
    const ranks = spread(rank);
    return Object.fromEntries(
      Object.entries(spread(pays)).map(([room, multiple]) => [room, [multiple, ranks[+room]!, ranks[+room]!]]),
    );
  },
);

const covers = (rooms: Rooms | undefined, room: number) => rooms === true || !!rooms?.split(' ').includes(String(room));

/** By room, the fish that live there and whose records say so for that room. */
export const fishWith = (
  says: (one: Species, room: number) => Rooms | boolean | undefined,
): ByRoom<readonly number[]> =>
  Object.fromEntries(
    ROOMS.map((room) => {
      const living = SPECIES.filter(({ type }) => zIndexes[room]?.[type]);
      return [room, living.filter((one) => covers(says(one, room) || undefined, room)).map(({ type }) => type)];
    }),
  );

/** Fish that have a look of their own in a room. All others look as in room 1. */
export const roomFishPaths = fishWith(({ ownLook }) => ownLook);

/** The prefab of a fish. */
export const fishPath = (type: number, room: number) =>
  roomFishPaths[room]?.includes(type) ? `game/table/room${room}/fish${type}_r${room}` : `game/table/room1/fish${type}`;

/** Fish that never tilt: they only turn round. */
export const verticalFishes = fishWith(({ isUpright }) => isUpright);

// ── the layers of the sea ──

const DRAGON_PALACE = 3;

const layer = (name: string, isThere: (room: number) => boolean) => {
  const lying = fishWith(({ layer }, room) => !!layer && spread(layer)[room] === name);
  return [...new Set(ROOMS.filter(isThere).flatMap((room) => lying[room]!))];
};
const anywhereElse = (room: number) => room !== DRAGON_PALACE;
const palace = (room: number) => room === DRAGON_PALACE;
const hasOwnLook = (type: number) => roomFishPaths[DRAGON_PALACE]!.includes(type);

export const dc_room1_small = layer('small', anywhereElse);
export const dc_room1_big = layer('large', anywhereElse);
/** The palace has fish of its own; those that look as everywhere else lie apart from them. */
export const dc_room3_small = layer('small', palace).filter(hasOwnLook);
export const dc_room3_big = layer('large', palace);
