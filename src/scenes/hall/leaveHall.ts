// Leaves the hall for the Login scene, after asking the player.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { WebSocketUtil } from '#core/line/WebSocketUtil';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { MOST_RELIEFS, ReliefData } from '#core/player/ReliefMgr';
import { askPlayer, openBox } from '#core/popups/messageBox';
import { ReliefState } from '#core/proto/enums';
import { loadScene } from '#core/session/changeScene';

const toLogin = () => void loadScene(ConstantVals.LOGINSCENENAME, () => WebSocketUtil.closeSocket());

function isBrokeForToday() {
  const { daytimes, state } = ReliefData.instance.reliefFundInfo;
  return daytimes >= MOST_RELIEFS && state !== ReliefState.State_POCHAN && PlayerData.getGold() <= 0;
}

/** Offers a game instead of leaving. The player can also close the question and stay in the hall. */
function offerGame(play: () => void) {
  const answers = ['hall_quickStart', 'hall_exit'] as const;
  openBox({ text: Language.lang('hallExitTips1'), yes: play, no: toLogin, hasCross: true, answers });
}

/**
 * Asks whether the player wants to leave. If he has not been at a table since his login, he is offered a game: then `play`
 * runs.
 */
export function leaveHall(play: () => void) {
  if (isBrokeForToday()) askPlayer(Language.lang('hallExitTips3'), ['hall_exit', toLogin]);
  else if (GameUtil.instance.isGameEntered) askPlayer(Language.lang('hallExitTips2'), ['hall_exit', toLogin]);
  else offerGame(play);
}
