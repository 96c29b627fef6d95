// The way out of the hall: a last offer to play, then the Login scene.

import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { WebSocketUtil } from '../line/WebSocketUtil';
import { GameUtil } from '../player/GameUtil';
import { PlayerData } from '../player/PlayerData';
import { MOST_RELIEFS, ReliefData } from '../player/ReliefMgr';
import { askPlayer } from '../popups/messageBox';
import { ReliefState } from '../proto/enums';
import { loadScene } from '../session/changeScene';

const toLogin = () => void loadScene(ConstantVals.LOGINSCENENAME, () => WebSocketUtil.closeSocket());

function isBrokeForToday() {
  const { daytimes, state } = ReliefData.instance.reliefFundInfo;
  return daytimes >= MOST_RELIEFS && state !== ReliefState.State_POCHAN && PlayerData.getGold() <= 0;
}

/** On this visit, or on an earlier one. */
const hasPlayed = () => GameUtil.instance.isGameEntered || PlayerData.getCurTotalExp() > 0;

/** Asks before it leaves; who has not played yet is asked to `play`, or leaves all the same. */
export function leaveHall(play: () => void) {
  if (isBrokeForToday()) askPlayer(Language.lang('hallExitTips3'), toLogin);
  else if (hasPlayed()) askPlayer(Language.lang('hallExitTips2'), toLogin);
  else askPlayer(Language.lang('hallExitTips1'), play, toLogin);
}
