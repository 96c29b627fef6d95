// The ways to the contests, from wherever in the game.
import { Language } from '../../core/base/Language';
import { WebSocketUtil } from '../../core/line/WebSocketUtil';
import { ask } from '../../core/net/requests';
import { PlayerData } from '../../core/player/PlayerData';
import { tellPlayer } from '../../core/popups/messageBox';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { ViewConstantVals as views } from '../../core/popups/ViewConstantVals';
import { ClientCmd } from '../../core/proto/ClientCmd';
import { BIG_AWARD, type ContestKind } from './contestKinds';

/** The page of one contest. */
export function openContest({ type, page }: ContestKind) {
  PlayerData.registerData(ClientCmd.QUERY_MATCH_INFO); // the table wants to know how many bullets a match has
  PopLayerManager.popView(page, ask(ClientCmd.QUERY_MATCH_INFO, { type }));
}

/** The list of all. */
export const openContests = () => void PopLayerManager.popView(views.ArenaLayer, ask(ClientCmd.GAME_MATCH_INFO_LIST));

/** The contest for the great prize, or the reason why it cannot be seen now. */
export function openBigAward() {
  if (WebSocketUtil.getWebSocketUtil().checkOpen()) openContest(BIG_AWARD);
  else tellPlayer(Language.lang('timeout_net_error'));
}
