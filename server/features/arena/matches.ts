// One player's match in a contest: signed up and paid for once, played on whatever cuts the line, and counted at its end.
import { MINUTE } from '#core/base/days';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ErrorCode } from '#core/proto/ErrorCode';
import { Goals, NextMatch } from '#core/proto/enums';
import { type ContestKind, MATCH_MINUTES } from '#features/arena/contestKinds';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import type { Score, Seat } from '../../core/table';
import type { World } from '../../core/world';
import { itemList } from '../../tables/amounts';
import { contestPercent } from '../../tables/cannons';
import { VIP_LEVELS, vipLevelOf } from '../../tables/vip';
import { addResult, type Board, isOpen, ranking } from './board';
import { bandOf, repeatPercent, roomOf } from './contestRules';
import { everybody } from './rivals';

interface Entry {
  /** The board that this belongs to. */
  opens: number;
  tries: number;
  /** Goals reached, by their points. */
  reached: number[];
  match: Score | null;
}

const newEntry = (opens = 0): Entry => ({ opens, tries: 0, reached: [], match: null });

const keptOf = (player: Player, { type }: ContestKind) => player.keep(`contestEntry${type}`, newEntry);

/** What a player has done in the contest of that board. */
export function entryOf(player: Player, kind: ContestKind, { opens }: Board) {
  const entry = keptOf(player, kind);
  if (entry.opens !== opens) Object.assign(entry, newEntry(opens));
  return entry;
}

export const matchOf = (player: Player, kind: ContestKind) => keptOf(player, kind).match ?? undefined;

export const feeOf = ({ freeTries, fee }: ContestKind, { tries }: Entry) => (tries < freeTries ? undefined : fee);

/** Enters a player for a match. Who has not ended his last one goes on with it, and pays nothing. */
export function signUp(player: Player, kind: ContestKind, board: Board, world: World) {
  if (!isOpen(board, world.now())) throw new Refusal('arena_closed', [], ErrorCode.ARENA_TIME_OFF);
  const entry = entryOf(player, kind, board);
  if (entry.match && !entry.match.bullets) endMatch(player, kind, board, world);
  if (entry.match) return undefined;
  const fee = feeOf(kind, entry);
  if (fee && board.closes - world.now() < MATCH_MINUTES * MINUTE)
    throw new Refusal('arena_closed', [], ErrorCode.ARENA_TIME_OFF);
  const tr = fee && player.trade({ [fee[0]]: -fee[1] });
  entry.tries++;
  entry.match = { bullets: kind.bullets, points: 0, freeRage: kind.freeRage };
  return tr;
}

/** The contest has closed before his first shot: that was no match. */
function giveBack(player: Player, kind: ContestKind, entry: Entry) {
  entry.tries--;
  const fee = feeOf(kind, entry);
  if (fee) player.giveBack([fee]);
}

/** The points of a match, with what is added: for his cannon and VIP level, or, where shots are free, for earlier matches. */
function resultOf(player: Player, { costsGold }: ContestKind, { tries }: Entry, points: number) {
  const part = (percent: number) => Math.floor((points * percent) / 100);
  const cannonAdd = costsGold ? part(contestPercent(player.saved.unlockedCannon)) : 0;
  const vipAdd = costsGold ? part(VIP_LEVELS[vipLevelOf(player) - 1]?.arena ?? 0) : 0;
  const repeatedAdd = costsGold ? 0 : repeatPercent(tries);
  return { cannonAdd, vipAdd, repeatedAdd, total: points + cannonAdd + vipAdd + part(repeatedAdd) };
}

/** Puts the points of a match into the ranking, with what is added to them. */
function rankMatch(player: Player, kind: ContestKind, board: Board, world: World, points: number) {
  const result = resultOf(player, kind, entryOf(player, kind, board), points);
  const runner = { uid: player.id, vip: vipLevelOf(player) };
  addResult(board, runner, Math.min(world.now(), board.closes - 1), result.total);
  return result;
}

/** Counts a match, and tells the player if he still sits there. */
export function endMatch(player: Player, kind: ContestKind, board: Board, world: World) {
  const entry = entryOf(player, kind, board);
  const { match } = entry;
  if (!match) return;
  entry.match = null;
  const { points, bullets } = match;
  const hasPlayed = points > 0 || bullets < kind.bullets;
  Object.assign(match, { bullets: 0, isOver: true }); // the seat has it, too
  if (!hasPlayed && board.isOver) giveBack(player, kind, entry);
  const { cannonAdd, vipAdd, repeatedAdd, total } = rankMatch(player, kind, board, world, points);
  const session = world.sessionOf(player);
  const seat = session?.place?.seat;
  const isSeated = seat?.score === match;
  if (isSeated) payGoals(seat, player, kind, entry, points); // the catch that has reached one may have ended the match

  const place = ranking(everybody(board, kind, world), world.now()).find(({ uid }) => uid === player.id);
  const rank = place?.rank ?? 0;
  if (hasPlayed) player.did('finishedContest', { room: roomOf(kind), rank, score: total });
  if (!session || !isSeated) return;
  const band = bandOf(kind, rank);
  const fee = feeOf(kind, entry);
  const result = {
    arenaResultInfo: {
      nowIntegral: points,
      taotalIntegral: total,
      dayIntegral: place?.score ?? 0,
      myRankItem: band && rankItem(band),
    },
    type: fee ? NextMatch.forFee : NextMatch.free,
    award: fee ? itemList([fee]) : [],
  };
  if (kind.costsGold) session.push(ClientCmd.GAME_ARENA_DJS_RESULT, { ...result, cannonAdd, vipAdd });
  else session.push(ClientCmd.GAME_ARENA_QMS_RESULT, { ...result, repeatedAdd });
}

export const rankItem = ({ minRank, maxRank, prize: [id, count] }: NonNullable<ReturnType<typeof bandOf>>) => ({
  minRank,
  maxRank,
  award: { id, count },
});

/** The goals that the player has not reached today. */
export const goalsLeft = ({ goals }: ContestKind, { reached }: Entry) =>
  goals.filter(({ points }) => !reached.includes(points));

/** The player sits at the table, and gets what the match begins with. */
export function greet(seat: Seat, kind: ContestKind, board: Board) {
  const entry = entryOf(seat.player!, kind, board);
  if (!seat.score || entry.match !== seat.score) return;
  const [goal] = goalsLeft(kind, entry);
  const [id = 0, count = 0] = goal?.prize ?? [];
  seat.session?.push(ClientCmd.GAME_ARENA_INTEGRAL_AWARD, {
    isAward: goal ? Goals.oneAhead : Goals.allReached,
    integral: goal?.points ?? 0,
    award: { id, count },
    freeCount: seat.score.freeRage ?? 0,
  });
}

/** Who has reached a goal for the first time today is paid at once. */
function payGoals({ session, chairId }: Seat, player: Player, kind: ContestKind, entry: Entry, reached: number) {
  for (const { points, prize } of goalsLeft(kind, entry)) {
    if (reached < points) break;
    entry.reached.push(points);
    const [id, count] = prize;
    // the answer brings the new balance itself: it is held back until the prize has landed
    const treasureUpdate = player.trade({ [id]: count });
    session?.push(ClientCmd.GAME_ARENA_TAKE_INTEGRAL_AWARD, { chairId, addItems: [{ id, count }], treasureUpdate });
  }
}

/** After a catch: it counts in the ranking, and for the goals. */
export function countCatch(seat: Seat, kind: ContestKind, board: Board, world: World) {
  const { player, score } = seat;
  const entry = player && entryOf(player, kind, board);
  if (!entry || !score || entry.match !== score) return;
  rankMatch(player, kind, board, world, score.points);
  payGoals(seat, player, kind, entry, score.points);
}
