// The way out of the hall: a last offer to play, then the Login scene.
import type { TipsLayerData } from '../commonpopview/TipsLayer';
import { ask } from '../commonpopview/tips';
import { Language } from '../config/Language';
import { ToolsUtil } from '../config/ToolsUtil';
import { PopLayerManger } from '../manager/PopLayerManger';
import { WebSocketUtil } from '../net/WebSocketUtil';
import { PlayerData } from '../player/PlayerData';
import { ReliefState } from '../proto/enums';
import { ReliefData } from '../ReliefMgr';
import { ConstantVals } from '../util/ConstantVals';
import { GameUtil } from '../util/GameUtil';
import { ViewConstantVals } from '../util/ViewConstantVals';

/** Reliefs a day. */
const RELIEFS = 3;

const toLogin = () => void ToolsUtil.loadScene(ConstantVals.LOGINSCENENAME, () => WebSocketUtil.closeSocket());

function isBrokeForToday() {
  const { daytimes, state } = ReliefData.instance.reliefFundInfo;
  return daytimes >= RELIEFS && state !== ReliefState.State_POCHAN && PlayerData.getGold() <= 0;
}

/** Asks before it leaves; who has not played yet is asked to `play`, and leaves by the close button. */
export function leaveHall(play: () => void) {
  if (isBrokeForToday()) ask(Language.lang('hallExitTips3'), toLogin);
  else if (GameUtil.instance.isEnterGamed) ask(Language.lang('hallExitTips2'), toLogin);
  else {
    const offer: TipsLayerData = [Language.lang('hallExitTips1'), play, false, toLogin, true];
    PopLayerManger.popView(ViewConstantVals.TipsLayer_1, offer);
  }
}
