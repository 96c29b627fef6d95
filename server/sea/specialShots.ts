// Shots that a catch wins in place of gold: they cost nothing and win like any others. They count as shots of the multiple that
// has caught their fish, so its odds follow from what they are worth: each hit gives back what the room pays for a shot.
import { FishConfig } from '../../src/fish/FishConfig';
import { ClientCmd } from '../../src/proto/ClientCmd';
import type { Seat, Table } from '../rooms/table';
import { paybackOf } from '../tables/rooms';
import type { Kind } from './prizeKinds';

interface SpecialShot {
  /** As the client numbers its bullets. */
  readonly bulletType: number;
  readonly shots: number;
  /** So many fish may one of them strike, each by itself, and one fish so often. */
  readonly hits: number;
  readonly each: number;
  /** Seconds in which they have to be fired. */
  readonly seconds: number;
  /** Milliseconds until the first. */
  readonly flight: number;
}

/** The shots of the free gun. */
export const FREE = 5;
export const GUN_TURTLE = FishConfig.fishType.gatlingTortoise;

/** By the fish that brings them. */
const SHOTS: Readonly<Record<number, SpecialShot>> = {
  // as fast as a finger fires: ten a second
  [GUN_TURTLE]: { bulletType: FREE, shots: 200, hits: 1, each: 1, seconds: 20, flight: 2000 },
};
const TYPES = new Set(Object.values(SHOTS).map(({ bulletType }) => bulletType));

export const isSpecialShot = (bulletType: number) => TYPES.has(bulletType);

/** Milliseconds between two runs of one seat. */
const BETWEEN = 1000;
/** Clients count whole seconds, and their shots are some time on the way. */
const EARLY = 500;
const LATE = 2000;

export interface Run {
  readonly shot: SpecialShot;
  /** Magic stones do not buy what gold has won: it goes on only in its own kind of room. */
  readonly room: number;
  readonly cost: number;
  readonly beginTime: number;
  /** Whoever fires faster than a finger has blanks in the end. */
  shotsLeft: number;
  gotScore: number;
}

/** By who has won them: whoever loses his line and comes back in time goes on. */
const runs = new WeakMap<object, readonly Run[]>();
const hunterOf = ({ player, robot }: Seat) => player ?? robot!;

const endOf = ({ beginTime, shot }: Run) => beginTime + shot.seconds * 1000;

/** The runs that this seat has still to fire, in their order. */
const allOf = (seat: Seat, { roomType }: Table, now: number) =>
  (runs.get(hunterOf(seat)) ?? []).filter((run) => run.room === roomType && now < endOf(run) + LATE);
const runsOf = (seat: Seat, table: Table, now: number, bulletType = FREE) =>
  allOf(seat, table, now).filter(({ shot }) => shot.bulletType === bulletType);

/** What a fish that brings shots is worth, for who uses them all; nothing for other fish. */
export function shotsIn(room: number, type: number): Kind | undefined {
  const shot = SHOTS[type];
  return shot && { mean: shot.shots * shot.hits * paybackOf(room), draw: () => ({ fishDeadMultiple: 0 }) };
}

/** The fish has been caught by a shot of that cost. While the seat still has a run of that kind, the next one waits. */
export function winShots(seat: Seat, table: Table, type: number, cost: number, now: number) {
  const shot = SHOTS[type];
  if (!shot) return;
  const others = allOf(seat, table, now);
  const alike = others.filter((run) => run.shot === shot);
  const beginTime = Math.max(now + shot.flight, ...alike.map((run) => endOf(run) + BETWEEN));
  const run = { shot, room: table.roomType, cost, beginTime, shotsLeft: shot.shots, gotScore: 0 };
  runs.set(hunterOf(seat), [...others, run]);
}

/** The run that a special shot of this moment belongs to. */
export function runOf(seat: Seat, table: Table, now: number, bulletType = FREE) {
  const open = runsOf(seat, table, now, bulletType);
  return open.findLast(({ beginTime }) => now > beginTime - EARLY) ?? open[0];
}

const newsOf = ({ chairId }: Seat, { beginTime, gotScore, shot }: Run) => ({
  chairId,
  beginTime,
  durationSecs: shot.seconds,
  gotScore,
});

/** The winner and all others see the gun fly to its seat. */
export function tellFreeRun(table: Table, seat: Seat, now: number) {
  const run = runsOf(seat, table, now).at(-1);
  if (run) table.tell(ClientCmd.KILL_FREEBULLET_FISH, { freeBullet: newsOf(seat, run) });
}

/** Who sits down sees the free guns that are going on; if one of them is his own, so do the others. */
export function greetWithRuns(table: Table, newcomer: Seat, now: number) {
  for (const seat of table.seats) {
    for (const run of runsOf(seat, table, now)) {
      const news = { freeBullets: newsOf(seat, run) };
      if (seat === newcomer) table.tell(ClientCmd.ENTERROOM_SYNC_FREEBULLET, news);
      else newcomer.session?.push(ClientCmd.ENTERROOM_SYNC_FREEBULLET, news);
    }
  }
}
