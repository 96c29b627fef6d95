// Opens the pages of the contests, from anywhere in the game.
import { Language } from '#core/base/Language';
import { WebSocketUtil } from '#core/line/WebSocketUtil';
import { ask } from '#core/net/requests';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { BIG_AWARD, type ContestKind } from './contestKinds';

/** Opens the page of a contest. */
export function openContest({ type, page }: ContestKind) {
  PlayerData.registerData(ClientCmd.QUERY_MATCH_INFO); // the table reads the number of bullets from this answer
  PopLayerManager.popView(page, ask(ClientCmd.QUERY_MATCH_INFO, { type }));
}

/** Opens the list of all contests. */
export const openContests = () => void PopLayerManager.popView(views.ArenaLayer, ask(ClientCmd.GAME_MATCH_INFO_LIST));

/** Opens the page of the Grand Prix, or tells the player why he can't see it now. */
export function openBigAward() {
  if (WebSocketUtil.getWebSocketUtil().checkOpen()) openContest(BIG_AWARD);
  else tellPlayer(Language.lang('timeout_net_error'));
}
