// Shots hit a fish where its picture is, and nowhere else.
import { expect, test } from 'vitest';
import { LOOKS } from '#core/fish/looks';
import { fishCollisions } from '#core/fish/shapes';
import { isSerpent, serpent } from '#ui/table';
import { outlines, wide } from './outlines.json';

const drawn = outlines as Readonly<Record<string, readonly string[]>>;
const fish = Object.entries(LOOKS).map(([type, look]) => ({ type: Number(type), ...look }));

test.each(fish.filter(({ skin }) => !isSerpent(skin)))(
  '$skin ($type) is hit where it is seen',
  ({ type, skin, size }) => {
    const rows = drawn[skin]!;
    const cell = (wide * size) / rows.length;
    let [seen, hit, beside] = [0, 0, 0];
    rows.forEach((row, down) => {
      [...row].forEach((mark, right) => {
        const [x, y] = [(right + 0.5 - rows.length / 2) * cell, (rows.length / 2 - down - 0.5) * cell];
        const isHit = fishCollisions[type]!.some(([cx, cy, r]) => Math.hypot(x - cx, y - cy) < r);
        if (mark === '#') seen++;
        if (isHit && mark === '#') hit++;
        if (isHit && mark !== '#') beside++;
      });
    });
    expect(hit / seen).toBeGreaterThan(0.74);
    // `catchAll` is a ring, and some others have gaps between their arms
    expect(beside / seen).toBeLessThan(skin === 'catchAll' ? 0.8 : 0.33);
  },
);

test('a serpent is hit along its whole body, wherever that winds', () => {
  const dragon = serpent('dragonKing', 320);
  const middles = new Set<string>();
  for (let time = 0; time < 12; time += 0.1) {
    dragon.steer(time < 6 ? 20 : 170, time < 6 ? 1 : -1, 300 + time * 30, 300);
    dragon.swim(0.1);
    const { spots } = dragon;
    for (const [i, spot] of spots.entries()) {
      const next = spots[i + 1];
      // no shot can pass between two circles
      if (i && next) expect(Math.hypot(next.x - spot.x, next.y - spot.y)).toBeLessThan((spot.r + next.r) * 1.8);
    }
    // shots that follow a fish fly to its middle
    expect(spots.some(({ x, y, r }) => Math.hypot(x, y) < r + 50)).toBe(true);
    middles.add(spots.map(({ x }) => Math.sign(x)).join());
  }
  expect(middles.size).toBeGreaterThan(1);
});

test.each([1, -1])('the legs of a dragon hang down, whichever way it swims (%i)', (side) => {
  const dragon = serpent('dragonKing', 320);
  for (let frame = 0; frame < 60; frame++) {
    dragon.steer(side > 0 ? 0 : 180, side, side * frame * 4, 300);
    dragon.swim(0.1);
    const hanging = dragon.legs.map(({ rotation, scale }) => Math.cos(rotation) * Math.sign(scale.y));
    expect(Math.min(...hanging)).toBeGreaterThan(0);
  }
});
