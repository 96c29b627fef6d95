// Runs the game without a browser: a test puts something on the stage, lets time pass, and taps. A test fails if there is an
// error in the console: the engine only reports errors in components, and goes on.
import { afterEach, beforeEach, expect, vi } from 'vitest';
import { frame } from '#engine/frame';
import type { Point } from '#engine/geometry';
import { type Item, nodeOf } from '#engine/node';
import { stage } from '#engine/stage';
import { touches } from '#engine/touch';

/** The errors in the console since the test has begun. A test that expects some removes them from this list. */
export const errors: unknown[] = [];

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation((...args) => void errors.push(...args));
});

afterEach(() => {
  for (const node of [...stage.world.children]) if (node !== stage.lasting) node.destroy();
  stage.lasting.clear();
  touches.cancelAll();
  vi.restoreAllMocks();
  expect(errors.splice(0)).toEqual([]);
});

/** Puts something on the stage, where it is loaded at once. */
export const show = <T extends Item>(item: T): T => stage.world.put(item);

/** Lets time pass, in frames of `dt` seconds. */
export function playFrames(seconds: number, dt = 1 / 60) {
  for (let i = Math.round(seconds / dt); i > 0; i--) frame.step(dt);
}

type Place = Point | Item;

const pointOf = (place: Place): Point =>
  'x' in place && !('parent' in place) ? place : nodeOf(place as Item).toWorld(0, 0);

/** Taps a point of the world, or the middle of a node. */
export function tap(place: Place, finger = 1) {
  touches.down(finger, pointOf(place));
  touches.up(finger);
}

/** Puts a finger down, moves it, and leaves it there; `touches.up` lifts it. */
export function drag(from: Place, x: number, y: number, finger = 1) {
  const { x: fromX, y: fromY } = pointOf(from);
  touches.down(finger, { x: fromX, y: fromY });
  for (let i = 1; i <= 5; i++) touches.move(finger, { x: fromX + (x * i) / 5, y: fromY + (y * i) / 5 });
}
