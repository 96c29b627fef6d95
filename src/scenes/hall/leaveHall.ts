// Leaves the hall for the Login scene, after asking the player.

import { Language } from '#core/base/Language';
import { backToLogin } from '#core/line/backToLogin';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { MOST_RELIEFS, ReliefData } from '#core/player/ReliefMgr';
import { askPlayer, openBox } from '#core/popups/messageBox';
import { ReliefState } from '#core/proto/enums';

function isBrokeForToday() {
  const { daytimes, state } = ReliefData.instance.reliefFundInfo;
  return daytimes >= MOST_RELIEFS && state !== ReliefState.State_POCHAN && PlayerData.getGold() <= 0;
}

/** Offers a game; the cross leaves. */
const offerGame = (play: () => void) =>
  openBox({ text: Language.lang('hallExitTips1'), yes: play, no: backToLogin, isSingle: true, hasCross: true });

/**
 * Asks whether the player wants to leave, and returns the message box. If he has not been at a table since his login, he is
 * offered a game: then `play` runs.
 */
export function askToLeave(play: () => void) {
  if (isBrokeForToday()) return askPlayer(Language.lang('hallExitTips3'), ['hall_exit', backToLogin]);
  if (GameUtil.instance.isGameEntered) return askPlayer(Language.lang('hallExitTips2'), ['hall_exit', backToLogin]);
  return offerGame(play);
}
