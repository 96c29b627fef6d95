// Why the rules keep a player out of a room, in the player's words.

import type { Node } from '#engine/node';
import { getWan } from '../base/amounts';
import { Language } from '../base/Language';
import { umCounter } from '../phone/counter';
import { GameTypeId } from '../player/room';
import { type Choice, tellPlayer, tellWay } from '../popups/messageBox';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { to, toMall } from '../popups/ways';

/** Rooms whose refusals are counted, with the names that the counters go by. */
const COUNTED: Record<number, string> = {
  2: '新藏宝秘境',
  3: '新东海龙宫',
  4: '新海怪深渊',
  14: '新原始冰川',
  15: '新部落征战',
};

interface Joining {
  /** Why not, as `checkJoinRoom` counts them. */
  result: number;
  params?: number[];
}

interface Room {
  roomType: number;
  roomName: string;
}

/** What keeps a player out that he can get: the button that leads there. */
const WAYS: Partial<Record<number, Choice>> = {
  [-5]: ['hall_mall', () => toMall()],
  [-7]: ['vip_title', to(ViewConstantVals.VipPrivilegeLayer)],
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
    case -2:
      return Language.lang('enterRoom_error2');
    case -3:
      count('UnlockCannon', '炮倍不足');
      return Language.lang(forEnvelopes ? 'enterRoom_error_redEnvelope' : 'enterRoom_error3', '', params);
    case -4:
      return Language.lang('enterRoom_error4');
    case -5:
    case -6: {
      const [least = 0, most = 0] = params;
      const [from, to] = [getWan(least), getWan(most)];
      if (!least) {
        if (room.roomType === GameTypeId.novice) {
          umCounter('A_RoomBtn1GoldLimitation', '新新手渔村金币限制提示确定');
        }
        return Language.lang('enterRoom_error5', '', [to]);
      }
      if (most) return Language.lang('enterRoom_error6', '', [from, to]);
      count('Gold', '金币不足');
      return Language.lang('enterRoom_error8', '', [from]);
    }
    case -7:
      umCounter('A_Room13VipLimitation', '新夺宝奇兵贵族等级不足提示确定');
      return Language.lang('enterRoom_error7', '', params);
    default:
      return Language.lang('enterRoom_error1', '', [room.roomName]);
  }
}
