// The ranks of the contest that the player takes part in, as the server told them last.
import { openingOn } from '#core/base/hours';
import { PlayerData } from '#core/player/PlayerData';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { contestHere } from './playedContest';

const contestNow = () => PlayerData.getMatchData<Answer<ClientCmd.QUERY_MATCH_INFO>>();

/** When the contest of this table closes today: its ranks are final then. */
export function closingTime() {
  const endTime = contestNow()?.endTime ?? contestHere()?.closes ?? 0;
  return openingOn({ startTime: 0, endTime }, PlayerData.getServerTime()).closes;
}

/** The ranks that win as much as this one, and their prize. */
export function bandOf(rank = 0) {
  const bands = contestNow()?.matchRank?.userRankItems ?? [];
  return bands.find(({ rankItem }) => rankItem && rankItem.minRank <= rank && rank <= rankItem.maxRank)?.rankItem;
}

/** The nearest better prize, its ranks, and the points of a match that win it: the player's bonuses are taken off. */
export function bandAbove(rank = Number.POSITIVE_INFINITY) {
  const bands = contestNow()?.matchRank?.userRankItems ?? [];
  const { rankItem, needed = 0 } =
    bands.findLast((band) => band.integral && band.rankItem && band.rankItem.maxRank < rank) ?? {};
  return rankItem && { points: needed, ...rankItem };
}
