// What is remembered of a contest, by everybody together: its board, the last days, the best of the week and the hall of fame.
import { DAY, dayBegins, dayOf, MINUTE, SECOND, weekBegins } from '#core/base/days';
import { type ContestKind, RANKING } from '#features/arena/contestKinds';
import type { World } from '../../core/world';
import { type Board, isOpen, type Place, ranking } from './board';
import { bandOf } from './contestRules';
import { award } from './prizes';
import { everybody } from './rivals';

interface Day {
  readonly date: number;
  readonly places: readonly Place[];
}

interface Champion {
  /** `nameOf` tells the name. Older servers have written that down instead. */
  readonly uid?: number;
  readonly name?: string;
  readonly score: number;
  readonly date: number;
}

interface ContestRecord {
  board: Board | null;
  /** Those that are over, the last one first. */
  days: Day[];
  week: { opens: number; best: Place | null };
  champions: Champion[];
}

/** How much is kept. */
const KEPT = {
  daysBeforeToday: 2,
  /** Of a day; people keep theirs in any case. */
  ranks: 100,
  champions: 30,
} as const;

/** A clock that was far ahead for a moment has begun it. */
const isMadeUp = ({ opens, runners }: Board, now: number) => opens > now + 2 * DAY && !runners.length;

/** Called for each contest whose time is up, so that no match goes on. */
export type EndMatches = (kind: ContestKind, board: Board) => void;

export class Contests {
  constructor(
    private readonly world: World,
    private readonly endMatches: EndMatches,
  ) {}

  recordOf({ type }: ContestKind) {
    const fresh = (): ContestRecord => ({ board: null, days: [], week: { opens: 0, best: null }, champions: [] });
    return this.world.shared.keep(`contest${type}`, fresh);
  }

  /** The board of today. Whatever should have happened until now has happened then: matches ended, prizes given. */
  boardOf(kind: ContestKind): Board {
    const record = this.recordOf(kind);
    const now = this.world.now();
    const { board } = record;
    if (!board || isMadeUp(board, now)) return this.begin(kind, this.usualTimes(kind, dayOf(now)));
    if (now >= board.closes) this.close(kind, board);
    else board.isOver = false; // after a new start with the clock set back, it is open once more
    if (now < board.ends) return board;
    this.settle(kind, board);
    return this.begin(kind, this.usualTimes(kind, Math.max(dayOf(now), dayOf(board.opens) + 1)));
  }

  /** Lets happen what should have happened until now. */
  catchUp(kind: ContestKind) {
    this.boardOf(kind);
  }

  /** Begins a contest now, and ends the one that goes on. It closes with a full minute, since players read its hours in those. */
  beginNow(kind: ContestKind, seconds: number) {
    const now = this.world.now();
    const { board } = this.recordOf(kind);
    if (board) {
      board.closes = Math.min(board.closes, now);
      this.close(kind, board);
      this.settle(kind, board);
    }
    const closes = Math.ceil((now + seconds * SECOND) / MINUTE) * MINUTE;
    this.begin(kind, { opens: now, closes, ends: closes });
  }

  isOpen = (kind: ContestKind) => isOpen(this.boardOf(kind), this.world.now());

  /** Who stands where, as of now. */
  placesOf(kind: ContestKind) {
    return ranking(everybody(this.boardOf(kind), kind, this.world), this.world.now());
  }

  /** The best of this week, today included. */
  leaderOf(kind: ContestKind) {
    const [first] = this.placesOf(kind);
    const { best } = this.recordOf(kind).week;
    return best && best.score >= (first?.score ?? 0) ? best : first;
  }

  /** The days before, and today once it has begun, the last one first. */
  daysOf(kind: ContestKind): Day[] {
    const { opens } = this.boardOf(kind);
    const { days } = this.recordOf(kind);
    return opens > this.world.now() ? days : [{ date: opens, places: shown(this.placesOf(kind)) }, ...days];
  }

  private usualTimes({ opens, closes }: ContestKind, day: number) {
    const now = this.world.now();
    const start = dayBegins(now) + (day - dayOf(now)) * DAY;
    return { opens: start + opens * MINUTE, closes: start + closes * MINUTE, ends: start + DAY };
  }

  private begin(kind: ContestKind, times: Pick<Board, 'opens' | 'closes' | 'ends'>) {
    this.closeWeek(kind, weekBegins(times.opens));
    const board: Board = { ...times, runners: [] };
    this.recordOf(kind).board = board;
    return board;
  }

  private close(kind: ContestKind, board: Board) {
    if (board.isOver) return;
    board.isOver = true;
    this.endMatches(kind, board);
  }

  private settle(kind: ContestKind, board: Board) {
    const record = this.recordOf(kind);
    record.board = null; // whatever happens now, nobody is paid twice
    const places = ranking(everybody(board, kind, this.world), board.closes);
    const date = board.opens;
    for (const { uid, rank, score } of places) {
      const player = this.world.accounts.get(uid);
      const prize = player && bandOf(kind, rank)?.prize;
      const won = prize && { type: kind.listType, rankType: RANKING.day, rankTime: date, rank, prize };
      if (won) award(player, won, score);
    }
    record.days = [{ date, places: shown(places) }, ...record.days].slice(0, KEPT.daysBeforeToday);
    const [first] = places;
    if (!first) return;
    if (first.score > (record.week.best?.score ?? 0)) record.week.best = first;
    if (!kind.costsGold) this.enterFame(kind, first, date);
  }

  private closeWeek(kind: ContestKind, monday: number) {
    const { week } = this.recordOf(kind);
    if (week.opens === monday) return;
    const { best, opens } = week;
    Object.assign(week, { opens: monday, best: null });
    if (!best) return;
    const date = opens + kind.opens * MINUTE; // China's midnight is still Sunday farther west
    if (kind.costsGold) this.enterFame(kind, best, date);
    const player = this.world.accounts.get(best.uid);
    const prize = { type: kind.listType, rankType: RANKING.week, rankTime: date, rank: 1, prize: kind.champion };
    if (player) award(player, prize, best.score);
  }

  private enterFame(kind: ContestKind, { uid, score }: Place, date: number) {
    const record = this.recordOf(kind);
    record.champions = [{ uid, score, date }, ...record.champions].slice(0, KEPT.champions);
  }
}

const shown = (places: readonly Place[]) => places.filter(({ rank, isRival }) => rank <= KEPT.ranks || !isRival);
