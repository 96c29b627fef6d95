// Animations of the thunder bear: its body between bolts of lightning.
import type { Key, Track } from '#engine/clips';
import { backOut, quadOut, sineIn, sineInOut } from '#engine/ease';
import { Node } from '#engine/node';
import type { SkeletonData } from '#engine/skeleton';
import { clip, floating, glow, later } from '#ui';
import { strike } from '#ui/table';
import { bangOf, bursting } from '../falling';

/** Seconds from the catch until the bear has disappeared. */
export const DIES = 2.2;

/** Seconds in which it leaves alive. */
const LEAVES = 0.9;

/** x, y, angle and length of each bolt. */
const BOLTS = [
  [-120, 70, 128, 1],
  [122, 78, 52, 0.95],
  [-134, -46, 206, 0.8],
  [132, -54, -26, 0.85],
] as const;

const keys = (...all: Key[]) => all;

/** All bolts strike together; `from` and `to` are seconds. */
const bolts = (from: number, to: number) =>
  Object.fromEntries(
    BOLTS.map((_, i): [string, Track] => [
      `bolt${i}`,
      { on: keys([0, 0], [from + i * 0.08, 0], [from + i * 0.08, 1], [to, 1], [to, 0]) },
    ]),
  );

const flash = (at: number, seconds: number): Track => ({
  opacity: keys([0, 0], [at, 0], [at + 0.08, 1], [at + seconds, 0, sineIn]),
  scale: keys([at, 0.4], [at + seconds, 1.3, quadOut]),
});

/** The bear beats its chest three times. */
const beating: Track = {
  scaleX: [0, 0.28, 0.56].flatMap((at) => keys([at, 1], [at + 0.1, 1.12, quadOut], [at + 0.27, 1, sineInOut])),
  scaleY: [0, 0.28, 0.56].flatMap((at) => keys([at, 1], [at + 0.1, 0.93, quadOut], [at + 0.27, 1, sineInOut])),
};

/** `body` has to face left, like all fish. */
export const bearFigure = (body: () => Node): SkeletonData => ({
  build: () => {
    const node = new Node().add(glow(250, '150,215,255', 1).place({ name: 'light', opacity: 255 }));
    BOLTS.forEach(([x, y, angle, length], i) => {
      const bolt = strike('150,205,255').at(x, y, { name: `bolt${i}`, angle, active: false });
      bolt.setSize(190 * length, 56);
      node.put(bolt);
    });
    return node.add(body().place({ name: 'body' }));
  },
  animations: {
    appear: clip({
      light: flash(0.3, 0.9),
      body: {
        y: keys([0, 420], [0.36, 0, sineIn]),
        scaleY: keys([0.36, 1.1], [0.46, 0.72, quadOut], [0.85, 1, backOut]),
        scaleX: keys([0.36, 0.95], [0.46, 1.25, quadOut], [0.85, 1, backOut]),
        opacity: keys([0, 0], [0.08, 1]),
      },
      ...bolts(0.34, 1.3),
    }),
    idle: clip<'boast' | 'jiquan'>(
      { light: flash(6, 1), body: { ...floating(9, 3), ...later(6, beating) }, ...bolts(6.05, 7.1) },
      {
        length: 9,
        events: [
          [6, 'boast'],
          [6, 'jiquan'],
        ],
      },
    ),
    disappear: clip<'gone'>(
      {
        light: flash(0.2, 0.7),
        body: {
          scaleY: keys([0, 1], [0.2, 0.76, quadOut], [0.34, 1.2]),
          y: keys([0.2, 0], [LEAVES, 620, sineIn]),
          opacity: keys([0.6, 1], [LEAVES, 0]),
        },
        ...bolts(0.15, 0.6),
      },
      { length: LEAVES, events: [[LEAVES, 'gone']] },
    ),
    die: clip<'bang'>(
      {
        light: {
          opacity: keys([0, 0], [0.3, 0.7], [1.8, 1], [DIES, 0]),
          scale: keys([0, 0.4], [1.8, 1.15], [DIES, 1.7, quadOut]),
        },
        body: bursting(DIES),
        ...bolts(0.05, 2),
      },
      { length: DIES, events: [bangOf(DIES)] },
    ),
  },
});
