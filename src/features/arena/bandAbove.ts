// The ranks of the contest that the player takes part in, as the server told them last.
import { PlayerData } from '#core/player/PlayerData';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';

export const contestNow = () => PlayerData.getMatchData<Answer<ClientCmd.QUERY_MATCH_INFO>>();

/** The nearest better prize for ranks: its place in the list, and the points of whoever is the last to win it. */
export function bandAbove(rank = Number.POSITIVE_INFINITY) {
  const bands = contestNow()?.matchRank?.userRankItems ?? [];
  const index = bands.findLastIndex(({ rankItem, integral }) => integral && rankItem && rankItem.maxRank < rank);
  const { rankItem, integral = 0 } = bands[index] ?? {};
  return rankItem && { index, points: integral, ...rankItem };
}
