// What the server says to the player wherever he is, and who takes it. Screens hear the rest for themselves.

import { reqConfigTable } from './configTables';
import { ConstantVals } from './core/base/ConstantVals';
import { startBackToLoginSchedule } from './core/line/backToLogin';
import { errorException } from './core/line/errors';
import { lineCut } from './core/line/lineCut';
import { type CmdHandler, HandleMsgPack } from './core/net/HandleMsgPack';
import { MySdk } from './core/phone/MySdk';
import { GameUtil } from './core/player/GameUtil';
import { PlayerData } from './core/player/PlayerData';
import { room } from './core/player/room';
import { ClientCmd } from './core/proto/ClientCmd';
import { CLOSECODE } from './core/proto/MessageUtil';
import { bus } from './engine/events';
import { realNameAlert } from './features/account/realNameNotices';
import { noteComeback } from './features/comeback/noteComeback';
import { guideEvent, mergeGuides, moduleEvent, triggerEvent } from './features/guide/guides';
import { noteLuckyStar } from './features/shop/noteLuckyStar';
import { recvPayData } from './features/shop/settledPurchase';
import { pushTaskRewardsStatus } from './features/tasks/finishedTasks';
import { keepTask } from './features/tasks/openTasks';

declare module './engine/events' {
  interface Payloads {
    startBackToLoginSchedule: [];
  }
}

/** Begins before the first scene: whoever comes later finds everything in place. */
export function listen() {
  const packets = HandleMsgPack.getHandleMsgPack();
  const on = <C extends number>(cmd: C, take: CmdHandler<C>) => packets.regCmd(listen, cmd, take);

  on(CLOSECODE, lineCut);
  on(ClientCmd.ERROR_OR_EXCEPTION, errorException);
  on(ClientCmd.SYSTEM_CONF, (conf) => PlayerData.receiveServerControl(conf));

  for (const login of [ClientCmd.USER_LOGIN, ClientCmd.USER_REGISTE]) on(login, reqConfigTable); // beside the way to the hall

  on(ClientCmd.GAME_ROOM_TYPE_LIST, (list) => void (room.roomListResp = list));
  on(ClientCmd.GAME_ROOM_INFO, (list) => {
    room.roomInfoResp = list;
    room.seatWaitsIn = list.seatWaitsIn;
  });
  on(ClientCmd.SKILL_STATUS_LIST, (list) => void (room.skillData = list));

  on(ClientCmd.USER_PROFILE_DISPLAY, (profile) => {
    noteComeback(profile);
    noteLuckyStar(profile);
    GameUtil.instance.mUserInfo.resetUserInfo(profile);
  });
  on(ClientCmd.SYNC_USERSTATES_CHANGE, ({ state }) => state && PlayerData.refreshPopData(state));
  on(ClientCmd.CHARGE_CANNON_DIRECTUP, ({ userid, cannon }) => {
    if (userid === PlayerData.userId) PlayerData.decode({ unlockedCannon: cannon }); // the whole table is told
  });

  on(ClientCmd.REALNAME_ALERT, realNameAlert);
  on(ClientCmd.LOGIN_UPLOAD_TOKEN, ({ loadToken }) => MySdk.ins.getOSSToken(loadToken));
  on(ClientCmd.HALL_MALL_PAY_SUCCESS, recvPayData);
  on(ClientCmd.PUSH_TASK_REWARDS_STATUS, pushTaskRewardsStatus);

  bus.on(ConstantVals.LOGIN_TO_HALL, mergeGuides);
  bus.on(ConstantVals.GUIDE_EVENT_ID, guideEvent);
  bus.on(ConstantVals.MODULE_EVENT_ID, moduleEvent);
  bus.on(ConstantVals.TRIGGER_GUIDE_EVENT_ID, triggerEvent);
  bus.on(ConstantVals.PUSH_TASK_SET_TASKID, keepTask);
  bus.on('startBackToLoginSchedule', startBackToLoginSchedule); // Spare: nobody asks for it
}
