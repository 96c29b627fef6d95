// Where a newcomer has room: of a few ways, the one on which it crosses the fewest others. Large fish stay clear of each other above
// all, since whoever swims behind one can't be seen.

import { unseenFor } from '#core/fish/coming';
import { entranceOf, FishConfig } from '#core/fish/FishConfig';
import { LOOKS } from '#core/fish/looks';
import { outside } from '#core/fish/tracks/curve';
import { SCRIPTS, type Track, trackOf } from '#core/fish/tracks/index';
import { distance, HEIGHT, WIDTH } from '#engine/geometry';
import type { Swimmer } from './shoal';

const { FramesPerSecond } = FishConfig;
const { AppearFrame } = FishConfig.AppearConfig;
/** Moments at which the ways are held against each other. */
const MOMENTS = 10;
/** Frames between two of them. */
const EVERY = 3 * FramesPerSecond;

/** Width from which a fish hides others. */
const LARGE = 130;
/** The middles of two such fish keep apart by this part of both widths. */
const APART = 0.36;

/** Fewer fish than this in the middle third of the sea, which all look at, draw newcomers there. */
const FEW = 5;
/** For each moment that a newcomer would be there, it may overlap with others by so many units more. */
const DRAWN = 300;
const isInMiddle = (x: number, y: number) =>
  Math.abs(x - WIDTH / 2) < WIDTH / 6 && Math.abs(y - HEIGHT / 2) < HEIGHT / 4;

const sizeOf = (type: number) => LOOKS[type]?.size ?? 0;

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

/** The ways on which a large fish covers other large ones least. Small fish can take all. */
export function clearOfLarge(
  ways: readonly number[],
  type: number,
  startOn: (way: Track) => number,
  others: readonly Swimmer[],
) {
  const size = sizeOf(type);
  const large = others.filter((one) => sizeOf(one.fishType) >= LARGE);
  if (size < LARGE || !large.length) return ways;
  const covers = ways.map((way) => {
    const start = startOn(trackOf(way)) + entranceOf(type);
    const track = trackOf(way);
    let covered = 0;
    for (let age = 0; age < track.length; age += FramesPerSecond) {
      const [x, y] = track.at(age)!;
      if (outside(x, y) > size / 2) continue;
      for (const { at, start: began, fishType } of large) {
        const place = at(start + age - began);
        const near = APART * (size + sizeOf(fishType));
        if (place) covered += Math.max(0, near - distance(place, { x, y }));
      }
    }
    return covered;
  });
  const least = Math.min(...covers);
  return ways.filter((_, i) => covers[i] === least);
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
  const crowds = ways.map((number) => {
    const way = trackOf(number);
    const age = from - startOn(way); // whoever comes into sight in that frame has started before
    return crowdOn(way, age, reach, moments) - DRAWN * fills(way, age, empty);
  });
  return ways[crowds.indexOf(Math.min(...crowds))]!;
}

/** Place and reach of each, one after the other: x, y, reach, x, y … */
function bodiesAt(others: readonly Swimmer[], frame: number) {
  const bodies: number[] = [];
  for (const { at, start, fishType } of others) {
    const place = at(frame - start);
    if (place) bodies.push(place.x, place.y, sizeOf(fishType) / 2);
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
    const bodies = moments[moment]!;
    for (let i = 0; i < bodies.length; i += 3) {
      const aside = place[0] - bodies[i]!;
      const above = place[1] - bodies[i + 1]!;
      const near = reach + bodies[i + 2]!;
      const square = aside * aside + above * above;
      if (square < near * near) crowd += near - Math.sqrt(square);
    }
  }
  return crowd;
}
