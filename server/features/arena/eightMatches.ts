// The matches of eight that fill or go on: signing up, waiting until all are there, playing against the clock, and the prizes.
// Whoever pays for a match that does not take place has his fee back, and a prize that nobody claims goes to its winner by mail.
import { DAY, dayBegins, MINUTE, SECOND } from '#core/base/days';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ErrorCode } from '#core/proto/ErrorCode';
import type { ContestPrize } from '#features/arena/contestKinds';
import { FROM, sendMail } from '../../core/mailBox';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import type { Score } from '../../core/table';
import type { World } from '../../core/world';
import { vipLevelOf } from '../../tables/vip';
import { tellRooms } from '../seats/seating';
import { newRival, playRivals, type Rival } from './eightRivals';
import { EIGHT } from './eightRules';

/** A rival joins so long after whoever came last. */
const BETWEEN_RIVALS = [1200, 3200] as const;
/** Once all are there, those who came last have a moment to see the others. */
const GATHERING = 4 * SECOND;
/** Without robots, a match is called off when nobody has joined for so long. */
const WITHOUT_RIVALS = 120 * SECOND;
/**
 * From the call to the first shot: meanwhile, the players' `GameScene` counts down. Rivals take the chairs that people have left free
 * by then.
 */
const COUNTDOWN = 4 * SECOND;

interface Entrant {
  readonly uid: number;
  readonly name: string;
  readonly vip: number;
  readonly score: Score;
  readonly player: Player;
}

export interface Match {
  readonly id: number;
  people: Entrant[];
  rivals: Rival[];
  /** When it begins, when the next rival comes, or when those who wait are sent home: whichever is next. */
  due: number;
  /** The server of its tables, and when it is over; both 0 while it fills. */
  serverId: number;
  ends: number;
  /** When the ranking was told last. */
  told: number;
}

interface Kept {
  /** The match that he has signed up for, until it is over, and what he has paid for it. */
  stake: { readonly fee: ContestPrize | null } | null;
  /** Won, and still to be claimed. */
  won: { readonly matchId: number; readonly rank: number; readonly prize: ContestPrize } | null;
}

const keptOf = (player: Player) => player.keep('matchOfEight', (): Kept => ({ stake: null, won: null }));
const triesOf = (player: Player) => player.today('matchOfEightTries', () => ({ count: 0 }));

export const freeTriesOf = (player: Player) => Math.max(0, EIGHT.freeTries - triesOf(player).count);

const countOf = ({ people, rivals }: Match) => people.length + rivals.length;
const entrantOf = ({ people }: Match, player: Player) => people.find((one) => one.player === player);

/** All eight, the best first; of equals, whoever has needed fewer bullets. */
export const standings = ({ people, rivals }: Match) =>
  [...people, ...rivals]
    .sort(({ score: a }, { score: b }) => b.points - a.points || b.bullets - a.bullets)
    .map(({ uid, name: nickName, score: { points: integral, bullets: bulletCount } }, i) => ({
      uid,
      nickName,
      integral,
      rank: i + 1,
      bulletCount,
    }));

export class EightMatches {
  private matches: Match[] = [];

  constructor(private readonly world: World) {}

  /** Where a player waits or plays. */
  matchOf = (player: Player) => this.matches.find((match) => entrantOf(match, player));

  /** In minutes after midnight. */
  get hours() {
    if (this.world.options.contest) return { startTime: 0, endTime: DAY / MINUTE };
    return { startTime: EIGHT.opens, endTime: EIGHT.closes };
  }

  get isOpen() {
    const now = this.world.now();
    const minutes = (now - dayBegins(now)) / MINUTE;
    return minutes >= this.hours.startTime && minutes < this.hours.endTime;
  }

  /** Those who wait for a match now. */
  get waiting() {
    const match = this.matches.find(({ ends }) => !ends);
    return match ? countOf(match) : 0;
  }

  /** Who has signed up already pays nothing, and goes on where he was. */
  signUp(player: Player) {
    if (this.matchOf(player)) return undefined;
    if (!this.isOpen) throw new Refusal('arena_closed', [], ErrorCode.ARENA_TIME_OFF);
    this.settle(player);
    const fee = freeTriesOf(player) ? null : EIGHT.fee;
    const tr = fee && player.trade({ [fee[0]]: -fee[1] });
    keptOf(player).stake = { fee };
    triesOf(player).count++;
    this.join(player);
    return tr ?? undefined;
  }

  private join(player: Player) {
    let match = this.matches.find(({ ends, people }) => !ends && people.length < EIGHT.players);
    if (!match) {
      match = this.newMatch();
      this.matches.push(match);
    }
    const isFull = countOf(match) === EIGHT.players;
    if (isFull) match.rivals.pop();
    const score: Score = { bullets: EIGHT.bullets, points: 0 };
    match.people.push({ uid: player.id, name: player.name, vip: vipLevelOf(player), score, player });
    this.gathered(match, isFull);
  }

  private newMatch(): Match {
    const last = this.world.shared.keep('matchOfEight', () => ({ id: 0 }));
    return { id: ++last.id, people: [], rivals: [], due: 0, serverId: 0, ends: 0, told: 0 };
  }

  /** Leaves a match that has not begun. False when it has. */
  cancel(player: Player) {
    const match = this.matchOf(player);
    if (match?.ends) return false;
    if (!match) return true;
    match.people = match.people.filter((one) => one.player !== player);
    this.refund(player);
    if (!match.people.length) this.forget(match);
    else if (this.world.options.robots === false) this.gathered(match);
    else this.addRival(match, true);
    return true;
  }

  /** Somebody has come or gone. Who only takes the place of another keeps nobody waiting. */
  private gathered(match: Match, takesPlace = false) {
    const { world } = this;
    if (!takesPlace) match.due = world.now() + this.untilNext(match);
    for (const { player } of match.people)
      world.sessionOf(player)?.push(ClientCmd.GAME_MATCH_CHANGE_COUNT, { count: countOf(match) });
  }

  /** Milliseconds until the match begins, the next rival comes, or those who wait are sent home. */
  private untilNext(match: Match) {
    if (countOf(match) === EIGHT.players) return GATHERING;
    return this.world.options.robots === false ? WITHOUT_RIVALS : this.world.dice(...BETWEEN_RIVALS);
  }

  private forget(match: Match) {
    this.matches = this.matches.filter((one) => one !== match);
    if (match.serverId) this.world.rooms.closeContest(match.serverId);
  }

  // ── as time passes ──

  tick() {
    const now = this.world.now();
    for (const match of [...this.matches]) {
      if (match.ends) this.play(match);
      else if (now < match.due) continue;
      else if (countOf(match) === EIGHT.players) this.begin(match);
      else if (this.world.options.robots === false) this.callOff(match);
      else this.addRival(match);
    }
  }

  private addRival(match: Match, takesPlace = false) {
    const names = [...match.people, ...match.rivals].map(({ name }) => name);
    match.rivals.push(newRival(names, this.world));
    this.gathered(match, takesPlace);
  }

  private begin(match: Match) {
    const { world } = this;
    const begins = world.now() + COUNTDOWN;
    match.due = begins;
    match.ends = begins + (world.options.contest ?? EIGHT.seconds) * SECOND;
    match.serverId = world.rooms.openContest(EIGHT.room, {
      bullets: EIGHT.bullets,
      costsGold: false,
      ends: match.ends,
      admits: (player) => !!entrantOf(match, player),
      scoreOf: (player) => entrantOf(match, player)?.score,
    });
    for (const { player } of match.people) {
      world.sessionOf(player)?.push(ClientCmd.GAME_MATCH_BEGIN, { serverId: match.serverId });
      tellRooms(player, world); // he may have gone back to the hall meanwhile
    }
  }

  private callOff(match: Match) {
    this.forget(match);
    for (const { player } of match.people) {
      this.refund(player);
      const session = this.world.sessionOf(player);
      const msg = new Refusal('arenaEight_calledOff').in(session?.language ?? 'zh');
      const errorcode = ErrorCode.MATCH_STATUS_NOT_START;
      session?.push(ClientCmd.ERROR_OR_EXCEPTION, { errorcode, cmd: ClientCmd.GAME_MATCH_BEGIN, msg });
    }
  }

  private play(match: Match) {
    const { world } = this;
    const now = world.now();
    if (now >= match.ends) return this.end(match);
    if (now < match.due) return;
    const tables = world.rooms.tables.filter(({ serverId }) => serverId === match.serverId);
    playRivals(match.rivals, tables, world);
    if (now - match.told < SECOND) return;
    match.told = now;
    const ranking = { pKMatchIntegralRankItems: standings(match) };
    for (const { session } of tables.flatMap(({ seats }) => seats))
      session?.push(ClientCmd.GAME_MATCH_CHANGE_RANK, ranking);
  }

  private end(match: Match) {
    const { world } = this;
    const places = standings(match);
    this.forget(match);
    for (const { player, score } of match.people) {
      score.isOver = true;
      const { rank } = places.find(({ uid }) => uid === player.id)!;
      const prize = EIGHT.prizes[rank - 1];
      Object.assign(keptOf(player), { stake: null, won: prize ? { matchId: match.id, rank, prize } : null });
      player.did('finishedContest', { room: EIGHT.room, rank, score: score.points });
      const session = world.sessionOf(player);
      if (session?.place?.seat.score === score)
        session.push(ClientCmd.GAME_MATCH_RESULT, { pKMatchIntegralRankItems: places });
      else this.settle(player);
      tellRooms(player, world); // the hall asks nobody about it any more
    }
  }

  // ── what is owed ──

  private refund(player: Player) {
    const kept = keptOf(player);
    const { stake } = kept;
    if (!stake) return;
    kept.stake = null;
    const tries = triesOf(player);
    tries.count = Math.max(0, tries.count - 1);
    if (stake.fee) player.giveBack([stake.fee]);
  }

  claim(player: Player, matchId: number) {
    const kept = keptOf(player);
    const { won } = kept;
    if (won?.matchId !== matchId) throw new Refusal('arena_prizeTaken');
    kept.won = null;
    return player.give([won.prize]);
  }

  /** Settles a match that he is no longer in, such as one that a restart has ended: gives back the fee, or mails the prize. */
  settle(player: Player) {
    if (this.matchOf(player)) return;
    this.refund(player);
    const kept = keptOf(player);
    const { won } = kept;
    if (!won) return;
    kept.won = null;
    const { rank, prize } = won;
    sendMail(player, this.world, { words: 'mail_matchOfEight', params: [rank], items: [prize], from: FROM.event });
  }
}
