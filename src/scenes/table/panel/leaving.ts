// The way out of the room: a question first, then the hall, whatever the server says.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { Language } from '../../../core/base/Language';
import type { MyComponent } from '../../../core/base/MyComponent';
import { ask } from '../../../core/net/requests';
import { umCounter } from '../../../core/phone/counter';
import { GameUtil } from '../../../core/player/GameUtil';
import { PlayerData } from '../../../core/player/PlayerData';
import { GameTypeId, room } from '../../../core/player/room';
import { askPlayer } from '../../../core/popups/messageBox';
import { ClientCmd } from '../../../core/proto/ClientCmd';
import { gotoScene } from '../../../core/session/changeScene';
import { bus } from '../../../engine/events';
import { platform } from '../../../engine/platform';

/** How a press is counted; contests and the bomb room do not count it. */
const COUNTERS: Readonly<Record<number, readonly [event: string, label: string]>> = {
  [GameTypeId.energy]: ['A_GameMenuLeaveBtnEnergy', '新能量场房间内退出按钮'],
  [GameTypeId.glacier]: ['A_GameMenuLeaveBtnGlacier', '新冰川场房间内退出按钮'],
  [GameTypeId.tribalWar]: ['A_GameMenuLeaveBtnTribal', '新部落场房间内退出按钮'],
};
const CLASSIC = ['A_GameMenuLeaveBtn', '新经典场房间内退出按钮'] as const;

export function countLeaving() {
  const counter = room.checkNormalMatch() ? CLASSIC : COUNTERS[room.gameTypeId];
  if (counter) umCounter(...counter);
}

/** Gives the box that asks. */
export const askToLeave = (panel: MyComponent) =>
  askPlayer(
    Language.lang('exit_game_desc'),
    () => void leave(panel),
    () => bus.emit(ConstantVals.HIDE_GAME_MENUNODE, true),
  );

async function leave(panel: MyComponent) {
  platform.storage.setItem(ConstantVals.IS_FIRST_EXITGAME, '1');
  PlayerData.setLeaveType(PlayerData.ENUM_LEAVE.NORMAL_LEAVE);
  room.isExchangingScene = true;
  const answered = panel.alive(ask(ClientCmd.GAME_LEAVE_ROOM));
  GameUtil.instance.netClose = true; // what the table still says does not matter any more
  await answered;
  void gotoScene(ConstantVals.HALLSCENENAME);
}
