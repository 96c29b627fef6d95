// The way back to a match that goes on without its player.

import { Language } from '#core/base/Language';
import { notices } from '#core/base/notices';
import { ask } from '#core/net/requests';
import { GameTypeId, room } from '#core/player/room';
import { askPlayer, tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import { EightState } from '#core/proto/enums';
import { cancelMatchOfEight } from '#core/rooms/changeRoom';
import { enterMatchOfEight, signUpForEight } from './enterContestRoom';
import { openContest } from './openContests';
import { playedContest } from './playedContest';

/** Tells the player that his match in that kind of room is not over, and asks whether he goes on with it. */
export function offerMatch(roomType: number) {
  const goOn = () => {
    if (roomType === GameTypeId.otherArena) goOnWithMatch();
    else openContest(playedContest(roomType === GameTypeId.bigAwardArena)); // its bullets wait for him
  };
  return askPlayer(Language.lang('arena_goesOn'), ['arena_continue', goOn], ['arena_stay']);
}

/** Takes the player back to his match of eight, or tells him that it is over. */
export const goOnWithMatch = () => void notices.patient(backToMatchOfEight());

const tellOver = () => tellPlayer(Language.lang('arena_isOver'));

/** Whoever signs up again goes on for nothing, but only while the match runs: afterwards he would pay for the next one. */
async function backToMatchOfEight() {
  const { wish } = room;
  const contests = await ask(ClientCmd.GAME_MATCH_INFO_LIST);
  if (!contests) return;
  if (contests.pkMatchInfo?.type !== EightState.plays) return tellOver();
  const place = await signUpForEight(wish);
  if (!place) return;
  if (place.serverId) return void (await enterMatchOfEight(place.serverId));
  cancelMatchOfEight(); // it has ended meanwhile, and this is the next one
  tellOver();
}
