// Why the rules keep a player out of a room, in the player's words.

import type { Node } from '#engine/node';
import { getWan } from '../base/amounts';
import { Language } from '../base/Language';
import { umCounter } from '../phone/counter';
import { GameTypeId } from '../player/room';
import { tellPlayer } from '../popups/messageBox';
import { Entry, type Joining } from './rooms';

/** Rooms whose refusals are counted, with the names that the counters go by. */
const COUNTED: Record<number, string> = {
  [GameTypeId.treasure]: '新藏宝秘境',
  [GameTypeId.dragonPalace]: '新东海龙宫',
  [GameTypeId.abyss]: '新海怪深渊',
  [GameTypeId.glacier]: '新原始冰川',
  [GameTypeId.tribalWar]: '新部落征战',
};

interface Room {
  roomType: number;
  roomName: string;
}

/** Says why not. `forEnvelopes`: he wants the room's red envelopes. */
export function refuseRoom(joining: Joining, room: Room, forEnvelopes = false, parent?: Node) {
  tellPlayer(refusalOf(joining, room, forEnvelopes), undefined, parent);
}

function refusalOf({ result, params = [] }: Joining, { roomName }: Room, forEnvelopes: boolean) {
  const [least = 0, most = 0] = params;
  switch (result) {
    case Entry.unknown:
      return Language.lang('enterRoom_error2');
    case Entry.cannonTooSmall:
      return Language.lang(forEnvelopes ? 'enterRoom_error_redEnvelope' : 'enterRoom_error3', '', params);
    case Entry.cannonTooLarge:
      return Language.lang('enterRoom_error4');
    case Entry.tooLittleGold:
    case Entry.tooMuchGold:
      if (!least) return Language.lang('enterRoom_error5', '', [getWan(most)]);
      if (most) return Language.lang('enterRoom_error6', '', [getWan(least), getWan(most)]);
      return Language.lang('enterRoom_error8', '', [getWan(least)]);
    case Entry.vipTooLow:
      return Language.lang('enterRoom_error7', '', params);
    default:
      return Language.lang('enterRoom_error1', '', [roomName]);
  }
}

/** Counts what has kept the player out on his way from the hall. */
export function countRefusal({ result, params: [least = 0, most = 0] = [] }: Joining, { roomType }: Room) {
  const name = COUNTED[roomType];
  const count = (reason: string, label: string) =>
    name && umCounter(`A_RoomBtn${roomType}${reason}Limitation`, name + label);
  if (result === Entry.cannonTooSmall) count('UnlockCannon', '炮倍不足');
  if (result === Entry.vipTooLow) umCounter('A_Room13VipLimitation', '新夺宝奇兵贵族等级不足提示确定');
  if (result !== Entry.tooLittleGold && result !== Entry.tooMuchGold) return;
  if (least && !most) count('Gold', '金币不足');
  if (!least && roomType === GameTypeId.novice) umCounter('A_RoomBtn1GoldLimitation', '新新手渔村金币限制提示确定');
}
