// Where a newcomer has room: of a few ways, the one on which it crosses the fewest others. Large fish stay clear of each other and of
// the cannons above all, and start later for that: whoever swims behind one can't be seen, and gold on gold can't be told apart.

import { unseenFor } from '#core/fish/coming';
import { entranceOf, FishConfig } from '#core/fish/FishConfig';
import { LOOKS } from '#core/fish/looks';
import { wayOf } from '#core/fish/rush';
import { BULLETS_POS } from '#core/fish/seats';
import { isSpecial } from '#core/fish/species';
import { outside } from '#core/fish/tracks/curve';
import { SCRIPTS, type Track, type TrackPoint, trackOf } from '#core/fish/tracks/index';
import { HEIGHT, WIDTH } from '#engine/geometry';
import type { Swimmer } from './shoal';

const { FramesPerSecond } = FishConfig;

/** Width from which a fish hides others. */
const LARGE = 105;
/** The middles of two such fish keep apart by this part of both widths. */
const APART = 0.46;
/** Width of a cannon with its mount. */
const CANNON = 110;
const CANNONS = BULLETS_POS.flatMap(({ x, y }) => [x, y, APART * CANNON]);
/** The middles of the trays between them; the upper seats see the sea turned round. */
const TRAYS = [30, HEIGHT - 30].map((y) => ({ x: WIDTH / 2, y }));
/** Who swims that near to them is not well seen nor aimed at. */
const KEEPS_AWAY = 95;
const FITTINGS = [...BULLETS_POS, ...TRAYS].flatMap(({ x, y }) => [x, y, KEEPS_AWAY]);
/** Seconds by which a newcomer can start later, if its way is clear then. */
const WAITS = [0, 2, 4, 6, 8];

/** Part of a fish's width that it takes up from its middle on, with free water around it: who is aimed at falls behind. */
const BODY = 1;
/** Two of a kind that cross look like one fish, and a trio like two: each of them counts like so many others. */
const OF_A_KIND = 4;
/** Width from which a fish is looked at by itself. */
const MIDDLE = 68;
/** A fish or a school that would overlap with others by more than this on its way, for each unit of the fish's width, has no room. */
const MOST_CROWDED = 12;
/** The eye wants somebody large in the middle of the sea, above all on a wide screen: what it reaches from there. */
const MIDDLE_OF_SEA = { aside: 200, above: 190 };
/** A second in which a large fish is the only one there makes up for so much of a crowd. */
const LEADS_EYE = 60;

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

/** Ways on which it covers so little are as good as free. */
const HARDLY_COVERED = 600;

const sizeOf = (type: number) => LOOKS[type]?.size ?? 0;
/** Whether a fish of that type hides others. */
export const isLarge = (type: number) => sizeOf(type) >= LARGE;
const isLargeOne = ({ fishType }: Swimmer) => isLarge(fishType);

/** Half the width of whatever comes: of a fish, or of a whole school. */
function reachOf(type: number, script: number) {
  const half = sizeOf(type) / 2;
  return half + Math.max(0, ...(SCRIPTS[script] ?? []).map(([, , , x, y]) => Math.hypot(x, y) * 0.8));
}

/** Frames until the first of them can be seen. */
export function hiddenFor(type: number, script: number, track: Track) {
  const school = (SCRIPTS[script] ?? []).map(([delay, , member, x, y]) => delay + unseenFor(member, track, x, y));
  return script ? Math.min(...school) : unseenFor(type, track);
}

/** A way, and by how many frames the newcomer starts later on it. */
interface Course {
  readonly way: number;
  readonly delay: number;
}

/**
 * The courses on which a large fish covers other large ones and the cannons least. `isClear`: it has room there. Small fish can take
 * all.
 */
export function clearOfLarge(
  ways: readonly number[],
  type: number,
  startOn: (way: Track) => number,
  others: readonly Swimmer[],
  canWait = false,
) {
  const courses = (canWait ? WAITS : [0]).flatMap((wait) =>
    ways.map((way): Course => ({ way, delay: wait * FramesPerSecond })),
  );
  if (!isLarge(type)) return { courses, isClear: true };
  const large = others.filter(isLargeOne);
  const bodiesIn = bodiesBySecond(CANNONS, large, APART);
  let most = Number.POSITIVE_INFINITY;
  const covers = courses.map(({ way, delay }) => {
    const track = trackOf(way);
    const covered = coveredOn(track, type, startOn(track) + delay, bodiesIn, most);
    most = Math.max(HARDLY_COVERED, Math.min(most, covered));
    return covered;
  });
  return { courses: courses.filter((_, i) => covers[i]! <= most), isClear: most < MOST_COVERED };
}

type BodiesIn = (second: number) => readonly number[];

/** What stands there always, and where the others are in any second. Their reach is that part of their width. */
function bodiesBySecond(always: readonly number[], others: readonly Swimmer[], part: number): BodiesIn {
  const known = new Map<number, readonly number[]>();
  return (second) => {
    const bodies = known.get(second) ?? [...always, ...bodiesAt(others, second * FramesPerSecond, part)];
    known.set(second, bodies);
    return bodies;
  };
}

/** How much a large fish that starts in that frame covers on its way, altogether; counted until it is more than `most`. */
function coveredOn(way: Track, type: number, start: number, bodiesIn: BodiesIn, most: number) {
  const size = sizeOf(type);
  const track = wayOf(type, way);
  const begins = start + entranceOf(type);
  let covered = 0;
  for (let second = Math.ceil(begins / FramesPerSecond); ; second++) {
    const place = track.at(second * FramesPerSecond - begins);
    if (!place || covered > most) return covered;
    if (outside(place[0], place[1]) > size / 2) continue;
    for (const [behind, weight] of BEHIND) covered += weight * overlap(place, APART * size, bodiesIn(second - behind));
  }
}

/**
 * The course on which a fish or a school crosses the fewest others; a large one prefers to swim where the middle of the sea would be
 * without any. `isClear`: it has room there; small ones always have, and so has a special fish, since all others swim deeper.
 */
export function widest(
  courses: readonly Course[],
  type: number,
  script: number,
  startOn: (way: Track) => number,
  others: readonly Swimmer[],
) {
  const newcomer = { reach: reachOf(type, script), members: membersOf(type, script) };
  const counted = others.flatMap((one) => (one.fishType === type ? Array<Swimmer>(OF_A_KIND).fill(one) : one));
  const bodiesIn = bodiesBySecond(FITTINGS, counted, BODY);
  const largeIn = bodiesBySecond([], others.filter(isLargeOne), BODY);
  let best = courses[0]!;
  let crowded = 0;
  let least = Number.POSITIVE_INFINITY;
  for (const course of courses) {
    const track = trackOf(course.way);
    const starts = startOn(track) + course.delay + entranceOf(type);
    const way = wayOf(type, track);
    const gain = isLarge(type) ? LEADS_EYE * secondsAlone(way, starts, largeIn) : 0;
    const crowd = crowdOn(way, starts, newcomer, bodiesIn, least + gain);
    if (crowd - gain >= least) continue;
    least = crowd - gain;
    crowded = crowd;
    best = course;
  }
  const hasRoomAnyway = sizeOf(type) < MIDDLE || isSpecial(type);
  return { ...best, isClear: hasRoomAnyway || crowded < MOST_CROWDED * sizeOf(type) };
}

/** For how many seconds it would be the only large fish in the middle of the sea. */
function secondsAlone(way: Track, start: number, largeIn: BodiesIn) {
  let seconds = 0;
  for (let second = Math.ceil(start / FramesPerSecond); ; second++) {
    const place = way.at(second * FramesPerSecond - start);
    if (!place) return seconds;
    if (isInMiddle(place[0], place[1]) && !hasInMiddle(largeIn(second))) seconds++;
  }
}

const isInMiddle = (x: number, y: number) =>
  Math.abs(x - WIDTH / 2) < MIDDLE_OF_SEA.aside && Math.abs(y - HEIGHT / 2) < MIDDLE_OF_SEA.above;

function hasInMiddle(bodies: readonly number[]) {
  for (let i = 0; i < bodies.length; i += 3) if (isInMiddle(bodies[i]!, bodies[i + 1]!)) return true;
  return false;
}

/** Place beside the way and reach of each, one after the other. */
const membersOf = (type: number, script: number) =>
  script
    ? SCRIPTS[script]!.flatMap(([, , member, x, y]) => [x, y, BODY * sizeOf(member)])
    : [0, 0, BODY * sizeOf(type)];

interface Newcomer {
  /** Of all together. */
  readonly reach: number;
  readonly members: readonly number[];
}

/** By how much they would overlap with others on their way, altogether; counted until it is more than `most`. */
function crowdOn(way: Track, start: number, newcomer: Newcomer, bodiesIn: BodiesIn, most: number) {
  let crowd = 0;
  for (let second = Math.ceil(start / FramesPerSecond); crowd < most; second++) {
    const place = way.at(second * FramesPerSecond - start);
    if (!place) break;
    if (outside(place[0], place[1]) < newcomer.reach) crowd += crowdAt(place, newcomer, bodiesIn(second));
  }
  return crowd;
}

/** The deeper two bodies overlap, the more it counts: edges may touch. */
function crowdAt([x, y]: TrackPoint, { reach, members }: Newcomer, bodies: readonly number[]) {
  let crowd = 0;
  for (let i = 0; i < bodies.length; i += 3) {
    const [aside, above, size] = [bodies[i]! - x, bodies[i + 1]! - y, bodies[i + 2]!];
    if (aside ** 2 + above ** 2 > (reach + size) ** 2) continue;
    for (let j = 0; j < members.length; j += 3) {
      const near = size + members[j + 2]!;
      const square = (aside - members[j]!) ** 2 + (above - members[j + 1]!) ** 2;
      if (square < near ** 2) crowd += (near - Math.sqrt(square)) ** 2 / near;
    }
  }
  return crowd;
}

/** Place and reach of each, one after the other: x, y, reach, x, y … The reach is that part of its width. */
function bodiesAt(others: readonly Swimmer[], frame: number, part: number) {
  const bodies: number[] = [];
  for (const { at, start, fishType } of others) {
    const place = at(frame - start);
    if (place) bodies.push(place.x, place.y, sizeOf(fishType) * part);
  }
  return bodies;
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
