// Shots that a catch wins in place of gold: they cost nothing and win like any others. They count as shots of the multiple that
// has caught their fish, so its odds follow from what they are worth: each hit gives back what the room pays for a shot.

import { ClientCmd } from '#core/proto/ClientCmd';
import { BulletType } from '#core/proto/enums';
import type { Player } from '../core/player';
import type { Seat, Table } from '../core/table';
import { paybackOf } from '../tables/rooms';
import { PAYS_SHOTS } from './plan';

interface SpecialShot {
  /** As the client numbers its bullets. */
  readonly bulletType: number;
  readonly shots: number;
  /** How many hits each of them has. */
  readonly hits: number;
  /** Seconds in which they have to be fired. */
  readonly seconds: number;
  /** Milliseconds from the catch until the first can be fired. */
  readonly flight: number;
  /** Set for a shot that goes on from fish to fish, and bursts at its end. */
  readonly journey?: Journey;
}

interface Journey {
  /** The hits are spread over so many seconds. */
  readonly seconds: number;
  /** How often it strikes each fish that it meets. */
  readonly force: number;
  /** Hits that are kept for the end. */
  readonly burst: number;
  /** It strikes every fish in its way, also those that hammers and lightning spare. */
  readonly meetsAll?: boolean;
}

const KINDS = {
  // as fast as a finger fires: ten a second
  gun: { bulletType: BulletType.free, shots: 200, hits: 1, seconds: 20, flight: 2000 },
  drill: journey(BulletType.drill, 100, 4000, { seconds: 15, force: 1, burst: 30, meetsAll: true }),
  hammer: journey(BulletType.totem, 100, 800, { seconds: 5, force: 5, burst: 40 }),
  lightning: journey(BulletType.electric, 200, 7000, { seconds: 17, force: 1, burst: 50 }),
} as const satisfies Record<string, SpecialShot>;

/** By the fish that brings them. */
const SHOTS: Readonly<Record<number, SpecialShot>> = Object.fromEntries(
  Object.entries(PAYS_SHOTS).map(([type, kind]) => [type, KINDS[kind]]),
);
/** Whoever catches it has won a free gun. */
export const bringsGun = (type: number) => SHOTS[type] === KINDS.gun;

/** A shot that goes on from fish to fish. Its winner may first play for the prize of a boss, and then has some time to aim. */
function journey(bulletType: number, hits: number, flight: number, journey: Journey): SpecialShot {
  return { bulletType, shots: 1, hits, seconds: 300, flight, journey };
}

const TYPES = new Set(Object.values(KINDS).map(({ bulletType }) => bulletType));

export const isSpecialShot = (bulletType: number) => TYPES.has(bulletType);

/** Milliseconds between two runs of one seat. */
const BETWEEN = 1000;
/** Milliseconds by which a shot may come too early: clients count whole seconds. */
const EARLY = 500;
/** Milliseconds by which it may come too late: the network takes time. */
const LATE = 2000;
/** Milliseconds after its last hit when such a shot has surely ended on every screen. */
const OVERDUE = 12_000;

export interface Run {
  readonly shot: SpecialShot;
  /** The kind of room where it was won. It can be fired only there, since other rooms may use another coin. */
  readonly room: number;
  readonly cost: number;
  readonly beginTime: number;
  /** Once none are left, further ones hit nothing. */
  shotsLeft: number;
  gotScore: number;
  /** For a shot that goes on: when it was fired, the number of its bullet, and the hits that are left. */
  firedAt?: number;
  bulletId: number;
  hitsLeft: number;
}

interface Won {
  runs: Run[];
}

/** By player or robot. */
const won = new WeakMap<object, Won>();
const hunterOf = ({ player, robot }: Seat) => player ?? robot!;

/** Those of players are saved: after a lost connection or a restart, they can still be fired in time. */
function wonBy(hunter: object, player?: Player) {
  let own = won.get(hunter);
  if (!own) won.set(hunter, (own = player?.keep('wonShots', (): Won => ({ runs: [] })) ?? { runs: [] }));
  return own;
}

const endOf = ({ beginTime, shot }: Run) => beginTime + shot.seconds * 1000;

/** Whether it can still be fired. A shot that goes on can be until all its hits are used. */
const isOpen = (run: Run, now: number) => (run.shot.journey ? run.hitsLeft > 0 : now < endOf(run) + LATE);

/** The runs that this seat has still to fire, in their order. */
const allOf = (seat: Seat, { roomType }: Table, now: number) =>
  wonBy(hunterOf(seat), seat.player).runs.filter((run) => run.room === roomType && isOpen(run, now));
const runsOf = (seat: Seat, table: Table, now: number, bulletType: BulletType = BulletType.free) =>
  allOf(seat, table, now).filter(({ shot }) => shot.bulletType === bulletType);

/** When a new run begins: after those that the seat has already. */
const beginOf = ({ flight }: SpecialShot, from: number, before: readonly Run[]) =>
  Math.max(from + flight, ...before.map((run) => endOf(run) + BETWEEN));

/** What a fish that brings shots is worth, for who uses them all; nothing for other fish. */
export function shotsIn(room: number, type: number) {
  const shot = SHOTS[type];
  return shot && { mean: shot.shots * shot.hits * paybackOf(room), draw: () => ({ fishDeadMultiple: 0 }) };
}

/**
 * Gives a seat the shots that a fish brings. If it has others already, it is paid in coins instead, and the result is how many
 * times the shot; only a second free gun waits for the first.
 */
export function winShots(seat: Seat, table: Table, type: number, cost: number, now: number) {
  const shot = SHOTS[type];
  if (!shot) return 0;
  const others = allOf(seat, table, now);
  if (others.some((run) => run.shot.bulletType !== shot.bulletType || shot.journey))
    return shotsIn(table.roomType, type)!.mean;
  const { shots: shotsLeft, hits: hitsLeft } = shot;
  const left = { shotsLeft, hitsLeft, gotScore: 0, bulletId: -1 };
  const run = { shot, room: table.roomType, cost, beginTime: beginOf(shot, now, others), ...left };
  wonBy(hunterOf(seat), seat.player).runs.push(run);
  return 0;
}

/** A shot that goes on from fish to fish, if the seat has one. */
export const journeyOf = (seat: Seat, table: Table, now: number) =>
  allOf(seat, table, now).find(({ shot }) => shot.journey);

/**
 * Removes the shots that a player can't fire any more, so that they can be paid in coins: free guns whose time is over, and
 * others that he has won in a room where he no longer sits.
 */
export function takeExpired(player: Player, seatedIn: number | undefined, now: number) {
  const own = wonBy(player, player);
  const isExpired = (run: Run) => (run.shot.journey ? run.room !== seatedIn || !run.hitsLeft : !isOpen(run, now));
  const expired = own.runs.filter(isExpired);
  if (expired.length) own.runs = own.runs.filter((run) => !expired.includes(run));
  return expired;
}

/** How many hits it may have made by now, less those that it has. */
export function hitsDue({ shot: { journey, hits }, firedAt, hitsLeft }: Run, now: number) {
  if (!journey || firedAt === undefined) return 0;
  const part = Math.min(1, (now - firedAt + LATE) / (journey.seconds * 1000));
  return Math.max(0, Math.ceil((hits - journey.burst) * part) - (hits - hitsLeft));
}

/** Whether it should have been fired or have ended long ago: its player may have left the page. */
export const isOverdue = (run: Run, now: number) =>
  now > (run.firedAt === undefined ? endOf(run) : run.firedAt + run.shot.journey!.seconds * 1000 + OVERDUE);

/** The run that a special shot of this moment belongs to. */
export function runOf(seat: Seat, table: Table, now: number, bulletType: BulletType = BulletType.free) {
  const open = runsOf(seat, table, now, bulletType);
  return open.findLast(({ beginTime }) => now > beginTime - EARLY) ?? open[0];
}

const newsOf = ({ chairId }: Seat, { beginTime, gotScore, shot }: Run) => ({
  chairId,
  beginTime,
  durationSecs: shot.seconds,
  gotScore,
});

/** Shows the table that the free gun which this seat has just won flies there. */
export function tellFreeRun(table: Table, seat: Seat, now: number) {
  const run = runsOf(seat, table, now).at(-1); // none if the seat has another weapon
  if (run) table.tell(ClientCmd.KILL_FREEBULLET_FISH, { freeBullet: newsOf(seat, run) });
}

/** Somebody sits down, and sees the free guns under way. If one is his own, the others see it, too. */
export function greetWithRuns(table: Table, newcomer: Seat, now: number) {
  for (const seat of table.seats) {
    for (const run of runsOf(seat, table, now)) {
      const news = { freeBullets: newsOf(seat, run) };
      if (seat === newcomer) table.tell(ClientCmd.ENTERROOM_SYNC_FREEBULLET, news);
      else newcomer.session?.push(ClientCmd.ENTERROOM_SYNC_FREEBULLET, news);
    }
  }
}
