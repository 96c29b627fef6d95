// The free gun: the turtle that carries it pays no gold, but a run of shots that cost nothing and win like any others. They
// count as shots of the multiple that has caught the turtle, so its odds follow from what a run is worth.
import { FishConfig } from '../../src/fish/FishConfig';
import { ClientCmd } from '../../src/proto/ClientCmd';
import type { Seat, Table } from '../rooms/table';
import { paybackOf } from '../tables/rooms';
import type { Kind } from './prizes';

export const GUN_TURTLE = FishConfig.fishType.gatlingTortoise;

/** Seconds that a run lasts, and the shots that a finger fires in each. */
const DURATION = 20;
const RHYTHM = 10;

/** Milliseconds that the gun flies to its seat, and that pass between two runs of one seat. */
const FLIGHT = 2000;
const BETWEEN = 1000;
/** Clients count whole seconds, and their shots are some time on the way. */
const EARLY = 500;
const LATE = 2000;

export interface FreeRun {
  /** Magic stones do not buy what gold has won: it goes on only in its own kind of room. */
  readonly room: number;
  readonly cost: number;
  readonly beginTime: number;
  /** Whoever fires faster than a finger has blanks in the end. */
  shotsLeft: number;
  gotScore: number;
}

/** By who has won them: whoever loses his line and comes back in time goes on. */
const runs = new WeakMap<object, readonly FreeRun[]>();
const hunterOf = ({ player, robot }: Seat) => player ?? robot!;

const endOf = ({ beginTime }: FreeRun) => beginTime + DURATION * 1000;

/** The runs that this seat has still to fire, in their order. */
const runsOf = (seat: Seat, { roomType }: Table, now: number) =>
  (runs.get(hunterOf(seat)) ?? []).filter((run) => run.room === roomType && now < endOf(run) + LATE);

/** The turtle, for who shoots all through the run. */
export const freeRunIn = (room: number): Kind => ({
  mean: DURATION * RHYTHM * paybackOf(room),
  draw: () => ({ fishDeadMultiple: 0 }),
});

/** The turtle has been caught by a shot of that cost. While the seat still has a run, the next one waits for its end. */
export function winFreeRun(seat: Seat, table: Table, cost: number, now: number) {
  const others = runsOf(seat, table, now);
  const beginTime = Math.max(now + FLIGHT, ...others.map((run) => endOf(run) + BETWEEN));
  const run = { room: table.roomType, cost, beginTime, shotsLeft: DURATION * RHYTHM, gotScore: 0 };
  runs.set(hunterOf(seat), [...others, run]);
}

/** The run that a free shot of this moment belongs to. */
export function freeRunOf(seat: Seat, table: Table, now: number) {
  const open = runsOf(seat, table, now);
  return open.findLast(({ beginTime }) => now > beginTime - EARLY) ?? open[0];
}

const newsOf = ({ chairId }: Seat, { beginTime, gotScore }: FreeRun) => ({
  chairId,
  beginTime,
  durationSecs: DURATION,
  gotScore,
});

/** The winner and all others see the gun fly to its seat. */
export function tellFreeRun(table: Table, seat: Seat, now: number) {
  const run = runsOf(seat, table, now).at(-1);
  if (run) table.tell(ClientCmd.KILL_FREEBULLET_FISH, { freeBullet: newsOf(seat, run) });
}

/** Who sits down sees the runs that are going on; if one of them is his own, so do the others. */
export function greetWithRuns(table: Table, newcomer: Seat, now: number) {
  for (const seat of table.seats) {
    for (const run of runsOf(seat, table, now)) {
      const news = { freeBullets: newsOf(seat, run) };
      if (seat === newcomer) table.tell(ClientCmd.ENTERROOM_SYNC_FREEBULLET, news);
      else newcomer.session?.push(ClientCmd.ENTERROOM_SYNC_FREEBULLET, news);
    }
  }
}
