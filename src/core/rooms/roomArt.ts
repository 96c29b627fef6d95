// What the player sees on the way into a room: its card with those who live there.
import { Node } from '#engine/node';
import { dictionary, onField, type RoomKind, roomPicture, text } from '#ui';
import { GameTypeId } from '../player/room';

const ROOMS: Record<number, RoomKind> = {
  [GameTypeId.novice]: 'novice',
  [GameTypeId.treasure]: 'reefs',
  [GameTypeId.dragonPalace]: 'palace',
  [GameTypeId.abyss]: 'depths',
  [GameTypeId.allPeopleArena]: 'contest',
  [GameTypeId.bigAwardArena]: 'contest',
  [GameTypeId.otherArena]: 'contest',
  [GameTypeId.bomb]: 'bomb',
  [GameTypeId.energy]: 'hunt',
  [GameTypeId.glacier]: 'glacier',
  [GameTypeId.tribalWar]: 'war',
};

/** Which card shows a room, if one has been painted. */
export const kindOf = (room: number): RoomKind | undefined => ROOMS[room];

/** Nothing for a room that nobody has painted. */
export function roomArt(room: number) {
  const kind = kindOf(room);
  if (!kind) return undefined;
  const node = new Node().add(roomPicture(kind, [390, 340], `room_${room}`).at(0, 10));
  const about = `roomDes_${room}`;
  if (about in dictionary.words) {
    const words = text(about, 19, { style: 'caption', wrap: 440 });
    node.add(onField(words, words.height + 12, { fill: 'rgba(8,30,74,.92)', radius: 18 }).at(0, -196));
  }
  return node;
}
