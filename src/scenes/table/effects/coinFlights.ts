// How coins fly: they burst out of one point, fall in a loose heap, rise, and fly to the seat one after the other.
import { sineInOut } from '#engine/ease';
import { clamp, GOLDEN_ANGLE, lerp, type Point } from '#engine/geometry';
import type { Way } from '#ui/table';

/** How many coins start, and how many together. Each line holds for catches that pay up to so many times the shot. */
const HEAPS = [
  [6, 2, 1],
  [20, 4, 1],
  [50, 6, 2],
  [100, 8, 2],
  [200, 12, 2],
  [Number.POSITIVE_INFINITY, 16, 2],
] as const;

export function heapOf(multiple: number) {
  const [, coins, together] = HEAPS.find(([most]) => multiple <= most) ?? HEAPS.at(-1)!;
  return { coins, together };
}

/** Distance between two coins, and how much flatter than wide a heap is. */
const APART = 34;
const FLAT = 0.6;

/** Where a coin lies in its heap: the first one in the middle, the others in a spiral around it. */
export const lies = (coin: number): Point => {
  const [away, direction] = [APART * Math.sqrt(coin + 0.4), coin * GOLDEN_ANGLE];
  return { x: Math.cos(direction) * away, y: Math.sin(direction) * away * FLAT };
};

/** Seconds between the starts of two coins that don't fly together. */
export const FOLLOWS = 0.07;
/** Speed on the way to the seat, in units a second. */
const SPEED = 1000;

/** Two hops, with their heights and seconds. In the first one, the coin reaches its place. */
const HOPS = [
  [70, 0.35],
  [30, 0.2],
] as const;
export const HOP = HOPS[0][0];
const RESTS = 0.8;
const RISE = 60;
const RISES = 0.3;
const BEFORE_FLIGHT = HOPS[0][1] + HOPS[1][1] + RESTS + RISES;
/** When a coin begins to shrink, for how many seconds, and to what size. */
const SHRINKS_FROM = 1.66;
const SHRINKS = 0.6;
const SMALL = 0.7;
/** How much the way to the seat is curved, as a part of its length. */
const BOW = 0.12;

/** Seconds on the way to the seat. Even on a short way, there is time for the coin to shrink. */
export const flightTime = (length: number) => Math.max(length / SPEED, SHRINKS_FROM + SHRINKS - BEFORE_FLIGHT);
/** Seconds from the first hop to the landing, if the way to the seat takes `flight` seconds. */
export const airTime = (flight: number) => BEFORE_FLIGHT + flight;

/** Where a coin is at each moment: it pops out at `from`, falls to its place around it, and flies to the seat. */
export function wayHome(from: Point, around: Point, to: Point, flight: number): Way {
  const [x, y] = [from.x + around.x, from.y + around.y];
  const top = y + RISE;
  const aside = { x: (top - to.y) * BOW, y: (to.x - x) * BOW };
  return (time, place) => {
    place.scale = 1 - (1 - SMALL) * clamp((time - SHRINKS_FROM) / SHRINKS, 0, 1);
    const way = Math.min(1, (time - BEFORE_FLIGHT) / flight);
    const bend = way > 0 ? Math.sin(way * Math.PI) : 0;
    const out = Math.min(1, time / HOPS[0][1]);
    place.x = way > 0 ? lerp(x, to.x, way) + aside.x * bend : lerp(from.x, x, out);
    place.y = way > 0 ? lerp(top, to.y, way) + aside.y * bend : lerp(from.y, y, out) + heightAt(time);
  };
}

/** Height of a coin above its start, before it flies to the seat. */
function heightAt(time: number) {
  let left = time;
  for (const [height, seconds] of HOPS) {
    if (left < seconds) return height * 4 * (left / seconds) * (1 - left / seconds);
    left -= seconds;
  }
  return left < RESTS ? 0 : RISE * sineInOut(Math.min(1, (left - RESTS) / RISES));
}
