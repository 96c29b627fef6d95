// Company for those who sit alone: robots take a free seat now and then, aim at a fish, fire in bursts like people, win and
// lose by the same rules, and leave again. They make room for people.

import { isInOpenField } from '#core/fish/openField';
import { BULLETS_POS } from '#core/fish/seats';
import { ClientCmd } from '#core/proto/ClientCmd';
import { BulletType } from '#core/proto/enums';
import { CHAIRS, type Seat, type Table } from '../core/table';
import type { World } from '../core/world';
import { cannonLadder } from '../tables/cannons';
import { roomRow } from '../tables/rooms';
import { ladderOf, setMultiple } from './multiples';
import { inventedVip, namesIn } from './names';
import { newsOf } from './newsOf';
import { type Sea, seaOf } from './sea';
import type { Swimmer } from './shoal';
import { fire } from './shooting';
import { journeyOf, runOf } from './specialShots';

// milliseconds, at least and at most
const BETWEEN_ARRIVALS = [8_000, 40_000] as const;
const STAY = [180_000, 900_000] as const;
/** Shots between two pauses, at least and at most. */
const BURST = [4, 18] as const;
/** How likely a robot changes its multiple in a pause. */
const CHANGES = 0.15;
/** One seat stays free, so that the table looks open. */
const MOST = CHAIRS - 2;
/** Degrees above the horizontal from which they shoot at a fish. */
const LOWEST = 8;
/** Degrees between which they fire a won shot that goes on from fish to fish. */
const AIMS = [25, 155] as const;
/** They aim so many frames ahead of a fish: about what a bullet needs to the middle of the sea. */
const LEAD = 8;

/** Milliseconds between shots, and from one burst to the next, at least and at most. */
interface Rhythm {
  readonly between: readonly [number, number];
  readonly pause: readonly [number, number];
}
const EASY: Rhythm = { between: [220, 420], pause: [800, 5000] };

interface Mind {
  readonly leaves: number;
  target?: Swimmer;
  /** Shots left in this burst. */
  burst: number;
  /** When it acts again. */
  next: number;
  bulletId: number;
  readonly rhythm: Rhythm;
}

const minds = new WeakMap<Seat, Mind>();
const arrivals = new WeakMap<Table, number>();

/** Several times a second for every table with people. */
export function moveRobots(table: Table, world: World) {
  const now = world.now();
  const due = arrivals.get(table) ?? now + world.dice(1000, 6000);
  arrivals.set(table, due);
  const robots = table.seats.filter(({ robot }) => robot);
  if (now >= due) {
    arrivals.set(table, now + world.dice(...BETWEEN_ARRIVALS));
    if (robots.length < MOST && table.chairs.includes(undefined)) sitDown(table, world);
  }
  for (const seat of robots) {
    const mind = minds.get(seat)!;
    const isDone = now >= mind.leaves || seat.robot!.userScore < seat.multiple;
    if (isDone && !runOf(seat, table, now) && !journeyOf(seat, table, now)) dismiss(table, seat, world);
    else takeTurn(table, seat, world);
  }
}

/** Aims and shoots, if it is time for that. */
export function takeTurn(table: Table, seat: Seat, world: World) {
  const mind = minds.get(seat)!;
  if (world.now() >= mind.next) act(table, seat, mind, world);
}

/** A robot sits down. */
export function seatRobot(table: Table, seat: Seat, world: World, rhythm = EASY) {
  const now = world.now();
  const leaves = now + world.dice(...STAY);
  const next = now + world.dice(...rhythm.pause);
  minds.set(seat, { leaves, burst: 0, next, bulletId: 0, rhythm });
  world.rooms.sit(table, seat);
  table.tell(ClientCmd.GAME_SIT_DOWN_OTHER, newsOf(table, seat));
}

function sitDown(table: Table, world: World) {
  const free = table.chairs.flatMap((seat, chairId) => (seat ? [] : [chairId]));
  const { joinVip, joinGold, joinGoldMax } = roomRow(table.roomType)!;
  // their cannons, purses and levels are those of people who play here: most use the lower half of the ladder
  const ladder = ladderOf(table.roomType);
  const step = Math.floor(world.random() ** 2 * ladder.length);
  const multiple = ladder[step]!;
  const gold = Math.max(joinGold, multiple * world.dice(300, 4000));
  const robot = {
    userId: world.dice(1_000_000, 9_999_999),
    nickName: world.pick(namesIn(world).filter((name) => !table.seats.some(({ robot }) => robot?.nickName === name))),
    userScore: Math.min(joinGoldMax || Number.POSITIVE_INFINITY, gold) - world.dice(0, multiple),
    vipLevel: Math.max(joinVip, inventedVip(world.random)),
    level: { level: Math.round((cannonLadder.indexOf(multiple) + 1 || step + 15) * 1.4) + world.dice(0, 4) },
  };
  seatRobot(table, { chairId: world.pick(free), robot, multiple }, world);
}

/** A robot leaves its seat. */
export function dismiss(table: Table, seat: Seat, world: World) {
  world.rooms.rise(table, seat);
  table.tell(ClientCmd.GAME_LEAVE_ROOM_OTHER, { chairid: seat.chairId, userId: seat.robot?.userId });
}

function act(table: Table, seat: Seat, mind: Mind, world: World) {
  const now = world.now();
  const shoot = (bulletType: number, bulletangle: number) =>
    fire(world, table, seat, { bulletId: mind.bulletId++, bulletType, bulletangle, mainId: -1, subId: -1 });

  const journey = journeyOf(seat, table, now);
  if (journey) {
    const isReady = journey.firedAt === undefined && now >= journey.beginTime;
    if (isReady) shoot(journey.shot.bulletType, world.dice(...AIMS));
    return; // until that shot has ended, its cannon has nothing else to do
  }

  const run = runOf(seat, table, now);
  if (run && now < run.beginTime) return; // its gun is on the way
  const isFree = !!run && run.shotsLeft > 0; // free shots have to be fired in time
  const sea = seaOf(table, world);
  const place = mind.target && inReach(mind.target, sea, LEAD);
  if (!mind.burst || !place) {
    mind.target = world.pick(sea.swimmers.filter((fish) => inReach(fish, sea)));
    mind.burst = world.dice(...BURST);
    mind.next = isFree ? now : now + world.dice(...mind.rhythm.pause);
    // points go by the fish, whatever the cannon
    if (!table.contest && world.random() < CHANGES) changeMultiple(table, seat, world);
    return;
  }
  mind.next = isFree ? now : now + world.dice(...mind.rhythm.between);
  mind.burst--;
  const angle = angleTo(place, seat);
  if (angle > LOWEST && angle < 180 - LOWEST) shoot(isFree ? BulletType.free : BulletType.normal, angle);
  else mind.burst = 0;
}

/** Where a fish is so many frames from now, if a robot would shoot at it there. */
function inReach(fish: Swimmer, sea: Sea, ahead = 0) {
  const place = sea.whereabouts(fish, ahead);
  return place && isInOpenField(place.x, place.y) ? place : undefined;
}

/** Every client shows its own seat at the bottom, so seats at the top measure their angles from the other side. */
function angleTo(place: { readonly x: number; readonly y: number }, { chairId }: Seat) {
  const { x, y } = BULLETS_POS[chairId]!;
  const angle = (Math.atan2(place.y - y, place.x - x) * 180) / Math.PI;
  return chairId < CHAIRS / 2 ? angle : angle + 180;
}

function changeMultiple(table: Table, seat: Seat, world: World) {
  const ladder = ladderOf(table.roomType).filter((multiple) => multiple * 100 < seat.robot!.userScore);
  const multiple = ladder[ladder.indexOf(seat.multiple) + world.pick([-1, 1])];
  if (multiple) setMultiple(table, seat, multiple);
}
