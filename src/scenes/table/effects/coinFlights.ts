// How coins fly: they burst out of one point, fall in a loose heap, rise, and fly to the seat one after the other.
import { sineInOut } from '#engine/ease';
import { clamp, GOLDEN_ANGLE, lerp, type Point } from '#engine/geometry';
import type { Way } from '#ui/table';

/** By what a catch pays at most, in times the shot: how many coins fly, and how many of them start together. */
const HEAPS = [
  [6, 2, 1],
  [20, 4, 1],
  [50, 6, 2],
  [100, 8, 2],
  [200, 12, 2],
  [Number.POSITIVE_INFINITY, 16, 2],
] as const;

/** Without a multiple, it is the largest heap. */
export function heapOf(multiple = Number.POSITIVE_INFINITY) {
  const [, coins, together] = HEAPS.find(([most]) => multiple <= most) ?? HEAPS.at(-1)!;
  return { coins, together };
}

/** Distance between two coins of a heap. */
const APART = 34;
/** Height of a heap, as a part of its width. */
const FLAT = 0.6;

/** Where a coin lies in its heap: the first one in the middle, the others in a spiral around it. */
export const lies = (coin: number): Point => {
  const away = APART * Math.sqrt(coin + 0.4);
  const direction = coin * GOLDEN_ANGLE;
  return { x: Math.cos(direction) * away, y: Math.sin(direction) * away * FLAT };
};

/** Seconds between the starts of two coins that don't fly together, and in the stream of a larger catch. */
export const FOLLOWS = 0.07;
export const STREAMS = 0.045;
/** Speed on the way to the seat, in units a second. */
const SPEED = 1000;

/** With the first hop, the coin reaches its place in the heap. */
const FIRST_HOP = { height: 70, seconds: 0.35 };
const SECOND_HOP = { height: 30, seconds: 0.2 };
const HOPS = [FIRST_HOP, SECOND_HOP];
/** How high a coin hops. */
export const HOP = FIRST_HOP.height;
/** Seconds for which the coin then lies there. */
const RESTS = 0.8;
/** It rises out of the heap before it flies to the seat. */
const RISE = { height: 60, seconds: 0.3 };
/** Seconds from the first hop to the way to the seat. */
const BEFORE_FLIGHT = FIRST_HOP.seconds + SECOND_HOP.seconds + RESTS + RISE.seconds;
/** A coin shrinks to this size, so many seconds after its first hop. */
const SHRINKS = { after: 1.66, seconds: 0.6, to: 0.7 };
/** How much the way to the seat is curved, as a part of its length. */
const BOW = 0.12;

/** Seconds on the way to the seat. Even on a short way, there is time for the coin to shrink. */
export const flightTime = (length: number) => Math.max(length / SPEED, SHRINKS.after + SHRINKS.seconds - BEFORE_FLIGHT);
/** Seconds from the first hop to the landing, if the way to the seat takes `flight` seconds. */
export const airTime = (flight: number) => BEFORE_FLIGHT + flight;

/** Seconds that a coin saves which doesn't rest. */
export const HURRY = SECOND_HOP.seconds + RESTS;
/** The player's own larger catches save so much of it: the balance grows while their sum is read. */
export const HASTE = 0.6;
/** The same way with so many seconds less rest. */
export const withLessRest =
  (way: Way, saved: number): Way =>
  (time, place) =>
    way(time < FIRST_HOP.seconds ? time : time + saved, place);

/** Where a coin of that size is at each moment: it pops out at `from`, falls to its place around it, and flies to the seat. */
export function wayHome(from: Point, around: Point, to: Point, flight: number, size = 1): Way {
  const [x, y] = [from.x + around.x * size, from.y + around.y * size];
  const top = y + RISE.height;
  const aside = { x: (top - to.y) * BOW, y: (to.x - x) * BOW };
  return (time, place) => {
    place.scale = size * (1 - (1 - SHRINKS.to) * clamp((time - SHRINKS.after) / SHRINKS.seconds, 0, 1));
    const way = Math.min(1, (time - BEFORE_FLIGHT) / flight);
    if (way > 0) {
      const bend = Math.sin(way * Math.PI);
      place.x = lerp(x, to.x, way) + aside.x * bend;
      place.y = lerp(top, to.y, way) + aside.y * bend;
    } else {
      const out = Math.min(1, time / FIRST_HOP.seconds);
      place.x = lerp(from.x, x, out);
      place.y = lerp(from.y, y, out) + heightAt(time);
    }
  };
}

/** Height of a coin above its start, before it flies to the seat. */
function heightAt(time: number) {
  let left = time;
  for (const { height, seconds } of HOPS) {
    if (left < seconds) return height * 4 * (left / seconds) * (1 - left / seconds);
    left -= seconds;
  }
  return left < RESTS ? 0 : RISE.height * sineInOut(Math.min(1, (left - RESTS) / RISE.seconds));
}
