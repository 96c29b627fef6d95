// Which five of the eight players the ranking shows: the first three, the player himself and a neighbour.
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';

export type Ranking = Answer<ClientCmd.GAME_MATCH_CHANGE_RANK>['pKMatchIntegralRankItems'];

/** The leaders are always shown. */
const TOP = 3;

export function rowsOf(ranking: Ranking, ownId: number): Ranking {
  const own = ranking.findIndex(({ uid }) => uid === ownId);
  const top = ranking.slice(0, TOP);
  if (own < 0) return top;
  if (own < TOP) return ranking.slice(0, TOP + 2);
  const from = own === ranking.length - 1 ? Math.max(TOP, own - 1) : own;
  return [...top, ...ranking.slice(from, from + 2)];
}

/**
 * Updates the ranking with the player's own points, which are known here before the server sends the next ranking.
 * Players with equal points keep their order.
 */
export function ranked(ranking: Ranking, ownId: number, points: number): Ranking {
  return ranking
    .map((item) => (item.uid === ownId ? { ...item, integral: points } : item))
    .sort((a, b) => b.integral - a.integral)
    .map((item, i) => ({ ...item, rank: i + 1 }));
}
