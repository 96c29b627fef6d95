// Shots hit a fish where its picture is, and nowhere else.
import { expect, test } from 'vitest';
import { LOOKS } from '#core/fish/looks';
import { wayOf } from '#core/fish/rush';
import { fishCollisions } from '#core/fish/shapes';
import { listed } from '#core/fish/tracks/curve';
import { trackOf, tracksFor } from '#core/fish/tracks/index';
import { edgesOfFigure } from '#scenes/table/resources/game/table/fishArt';
import { sideOn } from '#scenes/table/sea/facing';
import { bend, softOf } from '#ui/figures/soft';
import { isSerpent, isTwoHeaded, serpent } from '#ui/table';
import { outlines, wide } from './outlines.json';

type Spot = ReturnType<typeof serpent>['spots'][number];

const drawn = outlines as Readonly<Record<string, readonly string[]>>;
const fish = Object.entries(LOOKS).map(([type, look]) => ({ type: Number(type), ...look }));

test.each(fish.filter(({ skin }) => !isSerpent(skin)))(
  '$skin ($type) is hit where it is seen, and lies between its edges',
  ({ type, skin, size }) => {
    const rows = drawn[skin]!;
    const cell = (wide * size) / rows.length;
    const [left, right, low, high] = edgesOfFigure(type).map((edge) => edge * size) as [number, number, number, number];
    let [seen, hit, beside, beyond] = [0, 0, 0, 0];
    rows.forEach((row, down) => {
      [...row].forEach((mark, across) => {
        const [x, y] = [(across + 0.5 - rows.length / 2) * cell, (rows.length / 2 - down - 0.5) * cell];
        const isHit = fishCollisions[type]!.some(([cx, cy, r]) => Math.hypot(x - cx, y - cy) < r);
        if (mark === '#') seen++;
        if (isHit && mark === '#') hit++;
        if (isHit && mark !== '#') beside++;
        if (mark === '#' && (x < left || x > right || y < low || y > high)) beyond++;
      });
    });
    expect(hit / seen).toBeGreaterThan(0.74);
    // some have gaps between their arms
    expect(beside / seen).toBeLessThan(0.33);
    expect(beyond / seen).toBeLessThan(0.05); // tips of fins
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

test.each([17, 211, 802, 803])(
  'wherever a serpent turns round, nothing hides its head, nor the other one (%i)',
  (type) => {
    const { skin, size, pace } = LOOKS[type]!;
    for (const id of tracksFor(type)) {
      const way = wayOf(type, trackOf(id));
      const it = serpent(skin, size, { pace });
      let side = 1;
      for (let frame = 0; frame < way.length - 2; frame += 2) {
        const [[x, y, angle], [nextX]] = [way.at(frame)!, way.at(frame + 2)!];
        if (Math.abs(nextX - x) > 1) side = Math.sign(nextX - x);
        it.steer(angle!, side, x, y);
        it.swim(0.1);
        const [head, other] = it.spots as [Spot, Spot];
        const heads = isTwoHeaded(skin) ? [head, other] : [head];
        // neither bars nor cannons do
        expect(Math.min(...heads.map((one) => y + one.y - one.r)), `${id}`).toBeGreaterThan(130);
        expect(Math.max(...heads.map((one) => y + one.y + one.r)), `${id}`).toBeLessThan(555);
        if (!heads[1]) continue;
        expect(Math.hypot(head.x - other.x, head.y - other.y), `${id}`).toBeGreaterThan(head.r + other.r);
        expect(other.y, `${id}: they change places`).toBeGreaterThan(head.y);
      }
    }
  },
);

test('a dragon that has turned round has soon unrolled, however slowly it swims', () => {
  const dragon = serpent('twoHeadedDragon', 360);
  const swim = (side: number, frames: number) => {
    for (let frame = 0; frame < frames; frame++) {
      dragon.steer(side > 0 ? 20 : 160, side, side * frame, 300);
      dragon.swim(0.05);
    }
  };
  swim(1, 100);
  swim(-1, 80);
  const [head, , ...body] = dragon.spots as [Spot, Spot, ...Spot[]];
  expect(Math.min(...body.map(({ x }) => x))).toBeGreaterThan(head.x);
  expect(body.at(-1)!.x - head.x).toBeGreaterThan(360);
});

test.each(['eel', 'twoHeadedDragon', 'snakeKing'])(
  'the skin of a serpent is never folded, however it winds (%s)',
  (skin) => {
    const it = serpent(skin, 320);
    const meshes = it.whole.children as unknown as { geometry?: Net }[];
    const tubes = meshes.flatMap(({ geometry }) => (geometry?.attributes.aSide ? [geometry] : []));
    expect(tubes.length).toBeGreaterThan(0);
    for (let time = 0; time < 16; time += 1 / 20) {
      const side = time % 10 < 5 ? 1 : -1;
      it.steer((side > 0 ? 0 : 180) + 50 * Math.sin(time * 1.3), side, side * time * 70, 300 + 100 * Math.sin(time));
      it.swim(1 / 20);
      for (const tube of tubes) expect(Math.min(...areasOf(tube))).toBeGreaterThanOrEqual(0);
    }
  },
);

interface Net {
  readonly positions: Float32Array;
  readonly indices: Uint32Array;
  readonly attributes: object & { aSide?: unknown };
}

/** Below 0 where a triangle is seen from behind. */
function areasOf({ positions, indices }: Net) {
  const corner = (i: number) => [positions[indices[i]! * 2]!, positions[indices[i]! * 2 + 1]!] as const;
  return Array.from({ length: indices.length / 3 }, (_, i) => {
    const [[ax, ay], [bx, by], [cx, cy]] = [corner(i * 3), corner(i * 3 + 1), corner(i * 3 + 2)];
    return (bx - ax) * (cy - ay) - (cx - ax) * (by - ay);
  });
}

test('who curls up as he dies never stands upright: the whole serpent stays in the picture', () => {
  for (let phase = 0; phase < 6; phase++) {
    const dragon = serpent('dragonKing', 320);
    const swim = () => dragon.swim(0.05);
    for (let i = 0; i < 20 * phase; i++) swim();
    dragon.writhe();
    for (let i = 0; i < 20; i++) {
      swim();
      const heights = dragon.spots.flatMap(({ y, r }) => [y - r, y + r]);
      expect(Math.max(...heights) - Math.min(...heights)).toBeLessThan(420);
    }
  }
});

test('who is caught while he turns round or climbs lies upright soon after, his head on top', () => {
  for (let caughtAfter = 0; caughtAfter < 16; caughtAfter++) {
    const snake = serpent('snakeKing', 290);
    for (let frame = 0; frame < 40 + caughtAfter; frame++) {
      const isBack = frame > 40;
      snake.steer(isBack ? 60 : 120, isBack ? 1 : -1, isBack ? frame * 4 : -frame * 4, 300 + frame * 4);
      snake.swim(0.1);
    }
    snake.writhe();
    for (let i = 0; i < 20; i++) snake.swim(0.05);
    const [head, ...body] = snake.spots;
    const middle = body.reduce((sum, { y }) => sum + y, 0) / body.length;
    expect(head!.y - middle, `${caughtAfter}`).toBeGreaterThan(60);
  }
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

test('an arm that arches keeps its shoulder and its length, and its hand turns clockwise', () => {
  const arm = softOf({ name: 'arm', frame: [0, 0, 100, 20], at: [0, -10], joint: [0, 0], soft: 5 });
  const placeOf = (point: number) => [...arm.grid.positions.subarray(point * 2, point * 2 + 2)];
  const points = arm.far.length;
  const side = Math.sqrt(points);
  const [shoulder, hand] = [(points - side) / 2, (points + side) / 2 - 1];
  bend({ ...arm, bend: 0 }, 0, Math.PI / 2);
  const radius = 100 / (Math.PI / 2);
  for (const [point, x, y] of [[shoulder, 0, 0] as const, [hand, radius, radius] as const]) {
    expect(placeOf(point)[0]).toBeCloseTo(x, 3);
    expect(placeOf(point)[1]).toBeCloseTo(y, 3);
  }
});

test('who drifts to and fro keeps looking the same way, and turns round as soon as he swims on to the other side', () => {
  const stops = [0, 600, 480, 610, 470, 590, -200]; // 10 units a frame
  const way = stops.slice(1).flatMap((to, i) => {
    const [from, side] = [stops[i]!, Math.sign(to - stops[i]!)];
    return Array.from({ length: Math.abs(to - from) / 10 }, (_, step) => [from + side * step * 10, 320] as const);
  });
  const track = listed(way);
  const sides = way.map((_, frame) => sideOn(track, frame));
  const leaves = sides.indexOf(-1);
  expect(way[leaves]![0]).toBe(610);
  expect(new Set(sides.slice(0, leaves))).toEqual(new Set([1]));
  expect(new Set(sides.slice(leaves))).toEqual(new Set([-1]));
});
