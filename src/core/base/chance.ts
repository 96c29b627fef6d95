// Whole numbers and orders as chance gives them.
import { platform } from '#engine/platform';

/** A whole number, both ends included. */
export const random = (lowest: number, highest: number) =>
  lowest + Math.floor(platform.random() * (Math.max(0, highest - lowest) + 1));

/** Brings a list into another order, and hands it back. */
export function randomArray<T>(list: T[]) {
  for (let last = list.length - 1; last > 0; last--) {
    const other = random(0, last);
    [list[last], list[other]] = [list[other]!, list[last]!];
  }
  return list;
}
