// How bosses and special fish swim: between the cannons, so that shots have a way to fly before they hit, and without jerks.
import { expect, test } from 'vitest';
import { LOOKS } from '#core/fish/looks';
import { wayOf } from '#core/fish/rush';
import { fishCollisions } from '#core/fish/shapes';
import { isBoss, isSpecial } from '#core/fish/species';
import { trackOf, tracksFor } from '#core/fish/tracks/index';
import { distance } from '#engine/geometry';

/** The mouths of upright cannons: the player's own, which is larger, is always at the bottom. */
const MUZZLES = [307, 842].flatMap((x) => [
  { x, y: 135 },
  { x, y: 533 },
]);
/** From the stand of a neighbour's cannon to its mouth. */
const CANNON = 75;
/** The widest, such as the crocodile king, come so near where they turn; all others keep a cannon's length. */
const CLOSEST = 45;
/** So near the middle of the sea he stays; beyond, he comes or leaves. */
const STAYS = 100;

/** Seconds for which they stay there at least. */
const STAY = { boss: 18, special: 9 };

const great = Object.keys(LOOKS)
  .map(Number)
  .filter((type) => (isBoss(type) || isSpecial(type)) && !LOOKS[type]!.nose);

/** From the mouth of the nearest cannon to the skin of a boss at that place, whichever way he looks. */
const fliesTo = (type: number, [x, y]: readonly [number, number, ...unknown[]]) =>
  Math.min(
    ...MUZZLES.flatMap((muzzle) =>
      fishCollisions[type]!.flatMap(([right, up, radius]) =>
        [x + right, x - right].map((middle) => distance(muzzle, { x: middle, y: y + up }) - radius),
      ),
    ),
  );

test('on no way does a boss or a special fish stay at the muzzle of a cannon, at any seat', () => {
  expect(great.length).toBeGreaterThan(30);
  for (const type of great) {
    for (const id of tracksFor(type)) {
      const way = wayOf(type, trackOf(id));
      const places = Array.from({ length: way.length }, (_, frame) => way.at(frame)!);
      const isIn = ([x]: (typeof places)[0]) => Math.abs(x - 568) < STAYS;
      const stay = places.slice(places.findIndex(isIn), places.findLastIndex(isIn) + 1);
      expect(stay.length / 20, `seconds of ${type} on ${id}`).toBeGreaterThan(isBoss(type) ? STAY.boss : STAY.special);
      const flights = stay.map((place) => fliesTo(type, place));
      expect(Math.min(...flights), `${type} on ${id}`).toBeGreaterThan(CLOSEST);
      const isShort = (it: number) => it < CANNON;
      expect(flights.filter(isShort).length / flights.length, `${type} on ${id}`).toBeLessThan(1 / 3);
    }
  }
});

/** Seconds after which a fish has come, and shown off. */
const IS_THERE = 7;
/** Units a second by which its speed changes at most from one frame to the next. */
const GENTLE = 10;

test('once they are there, no boss and no special fish suddenly changes its speed, up to the edge of a wide screen and beyond', () => {
  for (const type of great) {
    for (const id of tracksFor(type)) {
      const way = wayOf(type, trackOf(id));
      const steps = Array.from({ length: way.length - 1 }, (_, frame) => {
        const [[x, y], [nextX, nextY]] = [way.at(frame)!, way.at(frame + 1)!];
        return 20 * distance({ x, y }, { x: nextX, y: nextY });
      });
      const changes = steps.slice(1).map((speed, i) => Math.abs(speed - steps[i]!));
      expect(Math.max(...changes.slice(IS_THERE * 20)), `${type} on ${id}`).toBeLessThan(GENTLE);
    }
  }
});
