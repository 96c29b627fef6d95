// The way back to a match that goes on without its player, since his line was cut.

import { Language } from '#core/base/Language';
import { notices } from '#core/base/notices';
import { ask } from '#core/net/requests';
import { GameTypeId } from '#core/player/room';
import { askPlayer, tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import { awaitNews, enterMatchOfEight } from './enterContestRoom';
import { openContest } from './openContests';
import { playedContest } from './playedContest';

/** The server's state for a player whose match of eight runs. */
const PLAYS = 3;

/** Tells the player that his match in that kind of room is not over, and asks whether he goes on with it. */
export function offerMatch(roomType: number) {
  const goOn = () => {
    if (roomType === GameTypeId.otherArena) void notices.patient(backToMatchOfEight());
    else openContest(playedContest(roomType === GameTypeId.bigAwardArena)); // its bullets wait for him
  };
  return askPlayer(Language.lang('arena_goesOn'), ['arena_continue', goOn], ['arena_stay']);
}

/** Whoever signs up again goes on for nothing, but only while the match runs: afterwards he would pay for the next one. */
async function backToMatchOfEight() {
  const contests = await ask(ClientCmd.GAME_MATCH_INFO_LIST);
  if (!contests) return;
  if (contests.pkMatchInfo?.type !== PLAYS) return tellPlayer(Language.lang('arena_isOver'));
  awaitNews();
  const place = await ask(ClientCmd.GAME_MATCH_SINGUP, {});
  if (place) await enterMatchOfEight(place.serverId);
}
