// What the player sees on the way into a room: its sea, and its card with those who live there.
import { Node } from '../engine/node';
import { dictionary, type MoodName, type RoomKind, roomCard, text } from '../ui';

const ROOMS: Record<number, readonly [RoomKind, MoodName]> = {
  1: ['novice', 'blue'],
  2: ['reefs', 'coral'],
  3: ['palace', 'dusk'],
  4: ['depths', 'abyss'],
  9: ['contest', 'blue'],
  10: ['contest', 'blue'],
  11: ['contest', 'blue'],
  12: ['bomb', 'fire'],
  13: ['hunt', 'desert'],
  14: ['glacier', 'glacier'],
  15: ['war', 'jungle'],
};

/** Which card shows a room, if one has been painted. */
export const kindOf = (room: number): RoomKind | undefined => ROOMS[room]?.[0];
export const moodOf = (room: number): MoodName => ROOMS[room]?.[1] ?? 'lagoon';

/** Nothing for a room that nobody has painted. */
export function roomArt(room: number) {
  const kind = kindOf(room);
  if (!kind) return undefined;
  const node = new Node().add(roomCard(kind, [390, 340], `room_${room}`).at(0, 10));
  const about = `roomDes_${room}`;
  if (about in dictionary.words) node.add(text(about, 19, { style: 'caption', maxWidth: 900 }).at(0, -186));
  return node;
}
