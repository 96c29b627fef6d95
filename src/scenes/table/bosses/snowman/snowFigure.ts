// Animations of the snowman: his body, and the snow that flies around when he lands or bursts.
import type { Key, Track } from '#engine/clips';
import { backOut, quadOut, sineIn, sineInOut } from '#engine/ease';
import { DEGREE } from '#engine/geometry';
import { Node } from '#engine/node';
import type { SkeletonData } from '#engine/skeleton';
import { clip, glow, icon, wobble } from '#ui';

/** Seconds from the catch until the last snow has disappeared. */
const DIES = 2.2;
/** Seconds from the catch until the snowman bursts. */
export const BURSTS_AT = 1.7;

/** Snowflakes that fly around him. */
const FLAKES = 12;

const keys = (...all: Key[]) => all;

/** The snowflakes fly off in all directions, from so many seconds on and so far. */
const scattering = (at: number, reach: number) =>
  Object.fromEntries(
    Array.from({ length: FLAKES }, (_, i): [string, Track] => {
      const direction = (i * 360 * DEGREE) / FLAKES;
      const far = reach * (i % 2 ? 1 : 0.72);
      return [
        `flake${i}`,
        {
          x: keys([at, 0], [at + 0.7, Math.cos(direction) * far, quadOut]),
          y: keys(
            [at, 0],
            [at + 0.7, Math.sin(direction) * far, quadOut],
            [at + 1.1, Math.sin(direction) * far - 50, sineIn],
          ),
          angle: keys([at, 0], [at + 1.1, 300]),
          opacity: keys([0, 0], [at, 0], [at + 0.05, 1], [at + 0.7, 1], [at + 1.1, 0]),
        },
      ];
    }),
  );

/** No snowflake is seen. */
const HIDDEN = Object.fromEntries(
  Array.from({ length: FLAKES }, (_, i): [string, Track] => [`flake${i}`, { opacity: [[0, 0]] }]),
);

/** Seconds until he hits the ground when he falls from the sky. */
const LANDS = 0.5;

export const snowFigure = (body: () => Node): SkeletonData => ({
  build: () => {
    const node = new Node().add(glow(240, '200,240,255', 0.9).place({ name: 'light' }));
    node.add(body().place({ name: 'body' }));
    for (let i = 0; i < FLAKES; i++) node.add(icon('snowflake', 34 + (i % 3) * 14).place({ name: `flake${i}` }));
    return node;
  },
  animations: {
    '1_appear': clip<'hittable' | 'screen_shake_down' | 'screen_shake_up'>(
      {
        light: { opacity: keys([0, 0], [LANDS, 0], [LANDS + 0.1, 1], [1.5, 0.3]) },
        body: {
          y: keys([0, 520], [LANDS, 0, sineIn], [0.8, 70, quadOut], [1.1, 0, sineIn]),
          scaleY: keys(
            [LANDS, 1],
            [0.58, 0.66, quadOut],
            [0.8, 1.08],
            [1.1, 1],
            [1.18, 0.84, quadOut],
            [1.5, 1, backOut],
          ),
          scaleX: keys(
            [LANDS, 1],
            [0.58, 1.3, quadOut],
            [0.8, 0.95],
            [1.1, 1],
            [1.18, 1.14, quadOut],
            [1.5, 1, backOut],
          ),
        },
        ...scattering(LANDS, 250),
      },
      {
        length: 1.8,
        events: [
          [LANDS, 'screen_shake_down'],
          [1.1, 'screen_shake_up'],
          [1.4, 'hittable'],
        ],
      },
    ),
    '2_idle': clip({
      light: { opacity: keys([0, 0.3], [1.6, 0.6, sineInOut], [3.2, 0.3, sineInOut]) },
      body: {
        y: keys([0, 0], [0.4, 22, quadOut], [0.8, 0, sineIn], [3.2, 0]),
        scaleY: keys([0.78, 1], [0.88, 0.92, quadOut], [1.2, 1, backOut], [3.2, 1]),
      },
      ...HIDDEN,
    }),
    '3_disappear': clip({
      light: { opacity: keys([0, 0.5], [1.1, 0]) },
      body: {
        angle: keys([0, 0], [1.1, -540, sineIn]),
        scale: keys([0, 1], [0.2, 1.12, quadOut], [1.1, 0.1, sineIn]),
        opacity: keys([0.8, 1], [1.1, 0]),
      },
      ...scattering(0.2, 200),
    }),
    '4_die': clip<'bang'>(
      {
        light: {
          opacity: keys([0, 0.3], [BURSTS_AT - 0.2, 1], [DIES, 0]),
          scale: keys([0, 0.7], [BURSTS_AT - 0.1, 1.2], [BURSTS_AT + 0.2, 1.6, quadOut]),
        },
        body: {
          ...wobble(9, BURSTS_AT - 0.2),
          scale: keys([0, 1], [BURSTS_AT - 0.25, 1.08, sineIn], [BURSTS_AT - 0.1, 1.2, quadOut], [BURSTS_AT, 0.1]),
          opacity: keys([BURSTS_AT - 0.1, 1], [BURSTS_AT, 0]),
        },
        ...scattering(BURSTS_AT - 0.1, 380),
      },
      { length: DIES, events: [[BURSTS_AT - 0.1, 'bang']] },
    ),
  },
});
