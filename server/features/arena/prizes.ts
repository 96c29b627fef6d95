// Prizes of contests wait until their winner takes them. Each is given once.
import { type ContestPrize, RANKING } from '#features/arena/contestKinds';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';

/**
 * Keeps with each player the prizes he has yet to claim and a list of his past day results.
 * `award` files a result when a contest's day or week is settled, and `claim` later turns one
 * waiting entry into items by its id.
 */
interface Won {
  /** `listType` of the contest. */
  readonly type: number;
  readonly rankType: (typeof RANKING)[keyof typeof RANKING];
  readonly rankTime: number;
  readonly rank: number;
  readonly prize: ContestPrize;
}

/** How many of a player's honours are remembered. */
const HONOURS = 30;

const prizesOf = (player: Player) =>
  player.keep('contestPrizes', () => ({
    nextId: 1,
    waiting: [] as (Won & { id: number })[],
    honours: [] as (Won & { score: number })[],
  }));

export const waitingOf = (player: Player, type: number) => prizesOf(player).waiting.filter((won) => won.type === type);

export const honoursOf = (player: Player, type: number) => prizesOf(player).honours.filter((won) => won.type === type);

export function award(player: Player, won: Won, score: number) {
  const prizes = prizesOf(player);
  // Ids count up for each player and are not used again, so an old one can't match a later prize.
  prizes.waiting.push({ id: prizes.nextId++, ...won });
  // Week prizes wait too, but leave no honour. The newest stands first, so a 31st pushes out the
  // oldest.
  if (won.rankType === RANKING.day) prizes.honours = [{ ...won, score }, ...prizes.honours].slice(0, HONOURS);
}

export function claim(player: Player, id: number) {
  const prizes = prizesOf(player);
  const won = prizes.waiting.find((one) => one.id === id);
  if (!won) throw new Refusal('arena_prizeTaken');
  // Removed before anything is given, so a second claim of this id is refused.
  prizes.waiting = prizes.waiting.filter((one) => one !== won);
  const tr = player.give([won.prize]);
  return { id, tr };
}
