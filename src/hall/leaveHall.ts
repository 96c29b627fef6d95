// The way out of the hall: a last offer to play, then the Login scene.

import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { ToolsUtil } from '../base/ToolsUtil';
import { WebSocketUtil } from '../net/WebSocketUtil';
import { PlayerData } from '../player/PlayerData';
import { askPlayer } from '../popups/messageBox';
import { PopLayerManger } from '../popups/PopLayerManger';
import type { TipsLayerData } from '../popups/TipsLayer';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { ReliefState } from '../proto/enums';
import { ReliefData } from '../relief/ReliefMgr';
import { GameUtil } from '../session/GameUtil';

/** Reliefs a day. */
const RELIEFS = 3;

const toLogin = () => void ToolsUtil.loadScene(ConstantVals.LOGINSCENENAME, () => WebSocketUtil.closeSocket());

function isBrokeForToday() {
  const { daytimes, state } = ReliefData.instance.reliefFundInfo;
  return daytimes >= RELIEFS && state !== ReliefState.State_POCHAN && PlayerData.getGold() <= 0;
}

/** Asks before it leaves; who has not played yet is asked to `play`, and leaves by the close button. */
export function leaveHall(play: () => void) {
  if (isBrokeForToday()) askPlayer(Language.lang('hallExitTips3'), toLogin);
  else if (GameUtil.instance.isEnterGamed) askPlayer(Language.lang('hallExitTips2'), toLogin);
  else {
    const offer: TipsLayerData = [Language.lang('hallExitTips1'), play, false, toLogin, true];
    PopLayerManger.popView(ViewConstantVals.TipsLayer_1, offer);
  }
}
