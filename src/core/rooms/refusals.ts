// Why the rules keep a player out of a room, in the player's words.

import type { Node } from '#engine/node';
import { getWan } from '../base/amounts';
import { Language } from '../base/Language';
import { umCounter } from '../phone/counter';
import { GameTypeId } from '../player/room';
import { type Choice, tellPlayer, tellWay } from '../popups/messageBox';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { to, toMall } from '../popups/ways';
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

/** What keeps a player out that he can get: the button that leads there. */
const WAYS: Partial<Record<number, Choice>> = {
  [Entry.tooLittleGold]: ['hall_mall', () => toMall()],
  [Entry.vipTooLow]: ['vip_title', to(ViewConstantVals.VipPrivilegeLayer)],
};

/** Says why not, and how he gets in if he only lacks gold or a VIP level. `forEnvelopes`: he wants the room's red envelopes. */
export function refuseRoom(joining: Joining, room: Room, forEnvelopes = false, parent?: Node) {
  tellRefusal(joining.result, refusalOf(joining, room, forEnvelopes), parent);
}

/** Says why not in words of one's own. */
export function tellRefusal(result: number, words: string, parent?: Node) {
  const way = WAYS[result];
  if (way) tellWay(words, way, parent);
  else tellPlayer(words, undefined, parent);
}

function refusalOf({ result, params = [] }: Joining, room: Room, forEnvelopes: boolean) {
  const name = COUNTED[room.roomType];
  const count = (reason: string, label: string) =>
    name && umCounter(`A_RoomBtn${room.roomType}${reason}Limitation`, name + label);
  switch (result) {
    case Entry.unknown:
      return Language.lang('enterRoom_error2');
    case Entry.cannonTooSmall:
      count('UnlockCannon', '炮倍不足');
      return Language.lang(forEnvelopes ? 'enterRoom_error_redEnvelope' : 'enterRoom_error3', '', params);
    case Entry.cannonTooLarge:
      return Language.lang('enterRoom_error4');
    case Entry.tooLittleGold:
    case Entry.tooMuchGold: {
      const [least = 0, most = 0] = params;
      if (!least) {
        if (room.roomType === GameTypeId.novice) {
          umCounter('A_RoomBtn1GoldLimitation', '新新手渔村金币限制提示确定');
        }
        return Language.lang('enterRoom_error5', '', [getWan(most)]);
      }
      if (most) return Language.lang('enterRoom_error6', '', [getWan(least), getWan(most)]);
      count('Gold', '金币不足');
      return Language.lang('enterRoom_error8', '', [getWan(least)]);
    }
    case Entry.vipTooLow:
      umCounter('A_Room13VipLimitation', '新夺宝奇兵贵族等级不足提示确定');
      return Language.lang('enterRoom_error7', '', params);
    default:
      return Language.lang('enterRoom_error1', '', [room.roomName]);
  }
}
