// Which fish swim in which room: what each pays there, which lies on top, which looks different, and which never tilts.
import { GameTypeId } from '../player/room';
import { type ByRoom, byRoom, ROOMS, roomsIn, spread } from './byRoom';
import { type Rooms, SPECIES, type Species } from './species';

type FishRow = readonly [multiple: string, zOrder: string, sortKey: string];

/** By room and type: what each fish there pays, such as "20" or "9-45", and how far up it is drawn. */
export const zIndexes = byRoom(
  Object.fromEntries(SPECIES.map((one) => [one.type, one])),
  ({ pays, rank }): ByRoom<FishRow> => {
    const ranks = spread(rank);
    return Object.fromEntries(
      Object.entries(spread(pays)).map(([room, multiple]) => [room, [multiple, ranks[+room]!, ranks[+room]!]]),
    );
  },
);

/** The types of fish that live in a room. */
export const fishIn = (room: number) => Object.keys(zIndexes[room] ?? {}).map(Number);

export const livesIn = (type: number, room: number) => !!zIndexes[room]?.[type];

/** How many times the shot a fish pays in a room: nothing where it doesn't live. */
export function rangeIn(type: number, room: number): readonly [least: number, most: number] {
  const [least = 0, most = least] = (zIndexes[room]?.[type]?.[0] ?? '0').split('-').map(Number);
  return [least, most];
}

const covers = (rooms: Rooms | boolean | undefined, room: number) =>
  typeof rooms === 'string' ? roomsIn(rooms).includes(room) : !!rooms;

/** By room: the fish that live there and for which `says` is true, or names that room. */
export const fishWith = (
  says: (one: Species, room: number) => Rooms | boolean | undefined,
): ByRoom<readonly number[]> =>
  Object.fromEntries(
    ROOMS.map((room) => {
      const living = SPECIES.filter(({ type }) => livesIn(type, room));
      return [room, living.filter((one) => covers(says(one, room), room)).map(({ type }) => type)];
    }),
  );

/** Fish that look different in a room. Everywhere else, they look as in room 1. */
export const roomFishPaths = fishWith(({ ownLook }) => ownLook);

/** Path of a fish's prefab. */
export const fishPath = (type: number, room: number) =>
  roomFishPaths[room]?.includes(type) ? `game/table/room${room}/fish${type}_r${room}` : `game/table/room1/fish${type}`;

/** Fish that never tilt, but are mirrored when they turn round. */
export const verticalFishes = fishWith(({ isUpright }) => isUpright);

// ── the layers of the sea ──

/** The fish that lie in a layer in at least one of these rooms. */
const fishInLayer = (name: string, rooms: readonly number[]) => {
  const lying = fishWith(({ layer }, room) => !!layer && spread(layer)[room] === name);
  return [...new Set(rooms.flatMap((room) => lying[room]!))];
};
const PALACE = [GameTypeId.dragonPalace];
const ELSEWHERE = ROOMS.filter((room) => room !== GameTypeId.dragonPalace);
const hasOwnLook = (type: number) => roomFishPaths[GameTypeId.dragonPalace]!.includes(type);

export const dc_room1_small = fishInLayer('small', ELSEWHERE);
export const dc_room1_big = fishInLayer('large', ELSEWHERE);
/** The dragon palace has fish of its own in this layer; fish that look as everywhere else are in another one. */
export const dc_room3_small = fishInLayer('small', PALACE).filter(hasOwnLook);
export const dc_room3_big = fishInLayer('large', PALACE);
