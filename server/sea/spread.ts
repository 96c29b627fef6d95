// Where a newcomer has room: of a few ways, the one on which it crosses the fewest others. Large fish stay clear of each other and of
// the cannons above all, and start later for that: whoever swims behind one can't be seen, and gold on gold can't be told apart.

import { unseenFor } from '#core/fish/coming';
import { entranceOf, FishConfig } from '#core/fish/FishConfig';
import { LOOKS } from '#core/fish/looks';
import { wayOf } from '#core/fish/rush';
import { BULLETS_POS } from '#core/fish/seats';
import { outside } from '#core/fish/tracks/curve';
import { SCRIPTS, type Track, type TrackPoint, trackOf } from '#core/fish/tracks/index';
import { HEIGHT, WIDTH } from '#engine/geometry';
import type { Swimmer } from './shoal';

const { FramesPerSecond } = FishConfig;
const { AppearFrame } = FishConfig.AppearConfig;
/** Moments at which the ways are held against each other. */
const MOMENTS = 10;
/** Frames between two of them. */
const EVERY = 3 * FramesPerSecond;

/** Width from which a fish hides others. */
const LARGE = 105;
/** The middles of two such fish keep apart by this part of both widths. */
const APART = 0.46;
/** Width of a cannon with its mount. */
const CANNON = 110;
/** The middles of the trays between them; the upper seats see the sea turned round. */
const TRAYS = [30, HEIGHT - 30].map((y) => ({ x: WIDTH / 2, y }));
/** Around cannons and trays, nobody is well seen nor aimed at: a school that has the choice swims elsewhere. */
const KEEPS_AWAY = 160;
const FITTINGS = [...BULLETS_POS, ...TRAYS].flatMap(({ x, y }) => [x, y, KEEPS_AWAY]);
/** Seconds by which a large fish can start later, if its way is clear then. */
const WAITS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

/**
 * Whoever is aimed at swims more slowly, and falls behind: a newcomer also keeps clear of where the others would be then, or he
 * himself. By so many seconds, and how much that counts.
 */
const BEHIND = [
  [0, 80],
  [4, 1],
  [8, 1],
  [-4, 1],
  [-8, 1],
] as const;
/** A large fish that would cover more than this on its way, counted like that, has no room. */
const MOST_COVERED = 1000;

/** Fewer fish than this in the middle third of the sea, which all look at, draw newcomers there. */
const FEW = 5;
/** For each moment that a newcomer would be there, it may overlap with others by so many units more. */
const DRAWN = 300;
const isInMiddle = (x: number, y: number) =>
  Math.abs(x - WIDTH / 2) < WIDTH / 6 && Math.abs(y - HEIGHT / 2) < HEIGHT / 4;

const sizeOf = (type: number) => LOOKS[type]?.size ?? 0;
/** Whether a fish of that type hides others. */
export const isLarge = (type: number) => sizeOf(type) >= LARGE;

/** Half the width of whatever comes: of a fish, or of a whole school. */
export function reachOf(type: number, script: number) {
  const half = sizeOf(type) / 2;
  return half + Math.max(0, ...(SCRIPTS[script] ?? []).map(([, , , x, y]) => Math.hypot(x, y) * 0.8));
}

/** Frames until the first of them can be seen. */
export function hiddenFor(type: number, script: number, track: Track) {
  const school = (SCRIPTS[script] ?? []).map(([delay, , member, x, y]) => delay + unseenFor(member, track, x, y));
  return script ? Math.min(...school) : unseenFor(type, track);
}

/**
 * The ways on which a large fish covers other large ones and the cannons least, and by how many frames it starts later for that, if
 * it can wait. `isClear`: it has room there. Small fish can take all ways at once.
 */
export function clearOfLarge(
  ways: readonly number[],
  type: number,
  startOn: (way: Track) => number,
  others: readonly Swimmer[],
  canWait = false,
) {
  let best = { ways, delay: 0, isClear: true };
  if (!isLarge(type)) return best;
  const bodiesIn = largeBySecond(others);
  let least = Number.POSITIVE_INFINITY;
  for (const wait of canWait ? WAITS : [0]) {
    const delay = wait * FramesPerSecond;
    const covers = ways.map((way) => coveredOn(trackOf(way), type, startOn(trackOf(way)) + delay, bodiesIn));
    const covered = Math.min(...covers);
    if (covered >= least) continue;
    least = covered;
    best = { ways: ways.filter((_, i) => covers[i] === covered), delay, isClear: covered < MOST_COVERED };
    if (!covered) break;
  }
  return best;
}

type BodiesIn = (second: number) => readonly number[];

/** The cannons, and where the large ones are in any second. */
function largeBySecond(others: readonly Swimmer[]): BodiesIn {
  const large = others.filter(({ fishType }) => isLarge(fishType));
  const cannons = BULLETS_POS.flatMap(({ x, y }) => [x, y, APART * CANNON]);
  const known = new Map<number, readonly number[]>();
  return (second) => {
    const bodies = known.get(second) ?? [...cannons, ...bodiesAt(large, second * FramesPerSecond, APART)];
    known.set(second, bodies);
    return bodies;
  };
}

/** How much a large fish that starts in that frame covers on its way, altogether. */
function coveredOn(way: Track, type: number, start: number, bodiesIn: BodiesIn) {
  const size = sizeOf(type);
  const track = wayOf(type, way);
  const begins = start + entranceOf(type);
  let covered = 0;
  for (let second = Math.ceil(begins / FramesPerSecond); ; second++) {
    const place = track.at(second * FramesPerSecond - begins);
    if (!place) return covered;
    if (outside(place[0], place[1]) > size / 2) continue;
    for (const [behind, weight] of BEHIND) covered += weight * overlap(place, APART * size, bodiesIn(second - behind));
  }
}

/** The way that leads through the widest water from that frame on, and through the middle when that would be empty. */
export function widest(
  ways: readonly number[],
  from: number,
  startOn: (way: Track) => number,
  reach: number,
  others: readonly Swimmer[],
) {
  const moments = Array.from({ length: MOMENTS }, (_, i) => bodiesAt(others, from + AppearFrame + i * EVERY));
  const empty = moments.map(isMiddleEmpty);
  for (const bodies of moments) bodies.push(...FITTINGS);
  const crowds = ways.map((number) => {
    const way = trackOf(number);
    const age = from - startOn(way); // whoever comes into sight in that frame has started before
    return crowdOn(way, age, reach, moments) - DRAWN * fills(way, age, empty);
  });
  return ways[crowds.indexOf(Math.min(...crowds))]!;
}

/** Place and reach of each, one after the other: x, y, reach, x, y … The reach is that part of its width. */
function bodiesAt(others: readonly Swimmer[], frame: number, part = 0.5) {
  const bodies: number[] = [];
  for (const { at, start, fishType } of others) {
    const place = at(frame - start);
    if (place) bodies.push(place.x, place.y, sizeOf(fishType) * part);
  }
  return bodies;
}

function isMiddleEmpty(bodies: readonly number[]) {
  let there = 0;
  for (let i = 0; i < bodies.length; i += 3) if (isInMiddle(bodies[i]!, bodies[i + 1]!)) there++;
  return there < FEW;
}

/** At how many of the moments at which the middle is empty it would be there. */
const fills = (way: Track, age: number, empty: readonly boolean[]) =>
  empty.filter((isEmpty, moment) => {
    const place = isEmpty && way.at(age + moment * EVERY);
    return place && isInMiddle(place[0], place[1]);
  }).length;

/** By how much it would overlap with others on its way, altogether. */
function crowdOn(way: Track, age: number, reach: number, moments: readonly (readonly number[])[]) {
  let crowd = 0;
  for (let moment = 0; moment < MOMENTS; moment++) {
    const place = way.at(age + moment * EVERY);
    if (!place) break;
    crowd += overlap(place, reach, moments[moment]!);
  }
  return crowd;
}

/** By how much whoever is at that place overlaps with others. */
function overlap([x, y]: TrackPoint, reach: number, bodies: readonly number[]) {
  let sum = 0;
  for (let i = 0; i < bodies.length; i += 3) {
    const aside = x - bodies[i]!;
    const above = y - bodies[i + 1]!;
    const near = reach + bodies[i + 2]!;
    const square = aside * aside + above * above;
    if (square < near * near) sum += near - Math.sqrt(square);
  }
  return sum;
}
