// How coins fly: they hop where the fish was caught, rise, and fly to the seat, one column after the other.
import { room } from '#core/player/room';
import { sineInOut } from '#engine/ease';
import { clamp, lerp, type Point } from '#engine/geometry';
import type { Way } from '#ui/table';

/** By what a catch pays at most, in times the shot: how many columns of coins fly, and how many rows they make. */
const HEAPS = [
  [6, 2, 1],
  [20, 4, 1],
  [50, 3, 2],
  [100, 4, 2],
  [200, 6, 2],
  [Number.POSITIVE_INFINITY, 8, 2],
] as const;

/** Distance between two columns, and between two rows; in the energy room, coins are magic stones. */
const APART = { coins: [50, 50], stones: [46, 52] } as const;

/** By column: where its coins lie, from the middle of the heap. */
export function heapOf(multiple: number): readonly (readonly Point[])[] {
  const [, columns, rows] = HEAPS.find(([most]) => multiple <= most) ?? HEAPS.at(-1)!;
  const [across, high] = APART[room.checkEnergyGame() ? 'stones' : 'coins'];
  return Array.from({ length: columns }, (_, column) =>
    [-high / 2, high / 2].slice(0, rows).map((y) => ({ x: (column - (columns - 1) / 2) * across, y })),
  );
}

/** Seconds between the starts of two columns. */
export const FOLLOWS = 0.07;
/** Speed on the way to the seat, in units a second. */
const SPEED = 1000;

const FIRST_HOP = { height: 70, seconds: 0.35 };
const SECOND_HOP = { height: 30, seconds: 0.2 };
const HOPS = [FIRST_HOP, SECOND_HOP];
/** How high a coin hops. */
export const HOP = FIRST_HOP.height;
/** Seconds for which the coin then lies there. */
const RESTS = 0.8;
/** It rises before it flies to the seat. */
const RISE = { height: 60, seconds: 0.3 };
/** Seconds from the first hop to the way to the seat. */
const BEFORE_FLIGHT = FIRST_HOP.seconds + SECOND_HOP.seconds + RESTS + RISE.seconds;
/** A coin shrinks to this size, so many seconds after its first hop. */
const SHRINKS = { after: 1.66, seconds: 0.6, to: 0.7 };

/** Seconds on the way to the seat. */
export const flightTime = (length: number) => length / SPEED;
/** Seconds from the first hop until the coin is gone, if the way to the seat takes `flight` seconds: it also has to shrink. */
export const airTime = (flight: number) => Math.max(BEFORE_FLIGHT + flight, SHRINKS.after + SHRINKS.seconds);

/** Where a coin is at each moment: it hops at `from`, and flies to the seat. */
export function wayHome(from: Point, to: Point, flight: number): Way {
  return (time, place) => {
    place.scale = 1 - (1 - SHRINKS.to) * clamp((time - SHRINKS.after) / SHRINKS.seconds, 0, 1);
    const way = clamp((time - BEFORE_FLIGHT) / flight, 0, 1);
    place.x = lerp(from.x, to.x, way);
    place.y = way ? lerp(from.y + RISE.height, to.y, way) : from.y + heightAt(time);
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
