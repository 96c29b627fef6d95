// The way out of the hall: a last offer to play, then the Login scene.

import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { WebSocketUtil } from '../line/WebSocketUtil';
import { GameUtil } from '../player/GameUtil';
import { PlayerData } from '../player/PlayerData';
import { MOST_RELIEFS, ReliefData } from '../player/ReliefMgr';
import { askPlayer } from '../popups/messageBox';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { ReliefState } from '../proto/enums';
import { loadScene } from '../session/changeScene';

const toLogin = () => void loadScene(ConstantVals.LOGINSCENENAME, () => WebSocketUtil.closeSocket());

function isBrokeForToday() {
  const { daytimes, state } = ReliefData.instance.reliefFundInfo;
  return daytimes >= MOST_RELIEFS && state !== ReliefState.State_POCHAN && PlayerData.getGold() <= 0;
}

/** The only button leads to a table; closing the box leaves all the same. */
const offerGame = (play: () => void) =>
  PopLayerManager.popView(ViewConstantVals.TipsLayer_1, [Language.lang('hallExitTips1'), play, false, toLogin, true]);

/** Asks before it leaves; who has not been at a table since he logged in is asked to `play`. */
export function leaveHall(play: () => void) {
  if (isBrokeForToday()) askPlayer(Language.lang('hallExitTips3'), toLogin);
  else if (GameUtil.instance.isGameEntered) askPlayer(Language.lang('hallExitTips2'), toLogin);
  else offerGame(play);
}
