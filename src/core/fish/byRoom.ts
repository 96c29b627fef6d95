// Short ways to write tables by room: a value that holds in all rooms is written once, and others name their rooms.

/** The rooms with fish (`GameTypeId`). */
export const ROOMS: readonly number[] = [1, 2, 3, 4, 9, 10, 11, 12, 13, 14, 15];

export type ByRoom<T> = Record<number, T>;

/** The rooms of a list such as "1 2 4". */
export const roomsIn = (text: string) =>
  text.split(' ').map((name) => {
    if (!ROOMS.includes(Number(name))) throw new Error(`There is no room "${name}": "${text}"`);
    return Number(name);
  });

/** Gives the value of each room, from "7" for all rooms or from "25: 1 2 4, 30: 3". */
export function spread(text: string): ByRoom<string> {
  if (!text.includes(':')) return Object.fromEntries(ROOMS.map((room) => [room, text]));
  return Object.fromEntries(
    text.split(', ').flatMap((part) => {
      const [value, rooms = part] = part.split(': ') as [string, string?];
      return roomsIn(rooms).map((room) => [room, value]);
    }),
  );
}

/** Turns a table by type of fish into one by room and type. */
export function byRoom<T, R>(types: Record<number, T>, rowsOf: (row: T, type: number) => ByRoom<R>) {
  const rooms: ByRoom<Record<number, R>> = {};
  for (const [type, row] of Object.entries(types)) {
    for (const [room, value] of Object.entries(rowsOf(row, Number(type)))) {
      rooms[Number(room)] ??= {};
      rooms[Number(room)]![Number(type)] = value;
    }
  }
  return rooms;
}
