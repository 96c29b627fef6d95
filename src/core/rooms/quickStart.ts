// Quick start: which server takes the player straight to a table.

import { GameUtil } from '../player/GameUtil';
import { room } from '../player/room';
import { checkJoinRoom, Entry, LAST_ORDINARY_ROOM, roomRules } from './rooms';

/**
 * That of the room where the player was last today, if he may still enter it, else the one that asks for the smallest
 * cannon; of several, the first in the list. Nothing when every room is closed to him.
 */
export async function chooseServer() {
  const rules = await roomRules();
  const types = room.roomListResp?.loginServerGameTypeItems.map(({ typeid }) => typeid) ?? [];
  const servers = room.roomInfoResp?.serverRoomInfoItems ?? [];
  if (!rules) return undefined; // the rooms' table cannot be had: the player is told so
  const allowed: number[] = [];
  let choice: number | undefined;
  let smallest = 0;
  for (const { roomType, servierId } of [...servers].reverse()) {
    if (roomType > LAST_ORDINARY_ROOM || !types.includes(roomType)) continue;
    if ((await checkJoinRoom(roomType)).result !== Entry.free) continue;
    allowed.push(servierId);
    const { joinCannon } = rules[roomType]!;
    if (smallest && joinCannon > smallest) continue;
    choice = servierId;
    smallest = joinCannon;
  }
  const last = GameUtil.instance.getRightStartId();
  return allowed.includes(last) ? last : choice;
}
