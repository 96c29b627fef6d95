// Animations of the snowman: his body, and the snow that flies around when he lands or bursts.
import type { Key, Track } from '#engine/clips';
import { backOut, quadOut, sineIn, sineInOut } from '#engine/ease';
import { DEGREE } from '#engine/geometry';
import { Node } from '#engine/node';
import type { SkeletonData } from '#engine/skeleton';
import { BLOW, clip, glow, icon, wobble } from '#ui';
import { leapingOut } from '../gettingAway';

/** Seconds from the catch until the last snow has disappeared. */
const DIES = 2.2;
/** Seconds from the catch until the snowman bursts. */
const BURSTS_AT = 1.7;
/** He is largest then, and the snow begins to fly. */
export const BANGS_AT = BURSTS_AT - 0.1;

/** Snowflakes that fly around him. */
const FLAKES = 12;

const keys = (...all: Key[]) => all;

/** The snowflakes fly off in all directions, from so many seconds on and so far: around his middle, or smaller and somewhere else. */
const scattering = (at: number, reach: number, [x, y]: readonly [number, number] = [0, 0], size = 1) =>
  Object.fromEntries(
    Array.from({ length: FLAKES }, (_, i): [string, Track] => {
      const direction = (i * 360 * DEGREE) / FLAKES;
      const far = reach * (i % 2 ? 1 : 0.72);
      return [
        `flake${i}`,
        {
          x: keys([at, x], [at + 0.7, x + Math.cos(direction) * far, quadOut]),
          y: keys(
            [at, y],
            [at + 0.7, y + Math.sin(direction) * far, quadOut],
            [at + 1.1, y + Math.sin(direction) * far - 50, sineIn],
          ),
          angle: keys([at, 0], [at + 1.1, 300]),
          scale: keys([0, size]),
          opacity: keys([0, 0], [at, 0], [at + 0.05, 1], [at + 0.7, 1], [at + 1.1, 0]),
        },
      ];
    }),
  );

/** Seconds until he winds up each time, and until the ball leaves his hand, shortly before his arm is down. */
const WINDS_UP = 4.2;
const THROWS = WINDS_UP + BLOW - 0.06;
/** The snowball flies from his hand to where it bursts, towards the player. */
const BALL = { size: 52, from: [122, 40], to: [214, -96], seconds: 0.38, grows: 1.5 } as const;
const BALL_BURSTS = THROWS + BALL.seconds;

/** Seconds until he hits the ground when he falls from the sky. */
const LANDS = 0.5;

/** Seconds until he leaps when nobody has caught him. */
const LEAPS = 0.8;

export const snowFigure = (body: () => Node): SkeletonData => ({
  build: () => {
    const node = new Node().add(glow(240, '40,110,235', 0.9).place({ name: 'light' }));
    node.add(body().place({ name: 'body' }));
    for (let i = 0; i < FLAKES; i++) node.add(icon('snowflake', 34 + (i % 3) * 14).place({ name: `flake${i}` }));
    node.add(icon('snowball', BALL.size).place({ name: 'ball', opacity: 0 }));
    return node;
  },
  animations: {
    '1_appear': clip<'hittable' | 'screen_shake_down' | 'screen_shake_up'>(
      {
        light: { opacity: keys([0, 0], [LANDS, 0], [LANDS + 0.1, 1], [1.5, 0.3]) },
        body: {
          // he draws himself up as he hops: his hat stays below his clock
          y: keys([0, 520], [LANDS, 0, sineIn], [0.8, 40, quadOut], [1.1, 0, sineIn]),
          scaleY: keys(
            [LANDS, 1],
            [0.58, 0.66, quadOut],
            [0.8, 0.9],
            [1.1, 1],
            [1.18, 0.84, quadOut],
            [1.5, 1, backOut],
          ),
          scaleX: keys(
            [LANDS, 1],
            [0.58, 1.3, quadOut],
            [0.8, 1.05],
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
    // he hops, and throws a snowball at those who fire at him; it bursts before it reaches them
    '2_idle': clip<'strike'>(
      {
        light: { opacity: keys([0, 0.3], [1.6, 0.6, sineInOut], [3.2, 0.3, sineInOut]) },
        body: {
          y: keys([0, 0], [0.4, 22, quadOut], [0.8, 0, sineIn], [2, 0], [2.4, 22, quadOut], [2.8, 0, sineIn]),
          scaleY: keys(
            [0.78, 1],
            [0.88, 0.92, quadOut],
            [1.2, 1, backOut],
            [2.78, 1],
            [2.88, 0.92, quadOut],
            [3.2, 1, backOut],
          ),
        },
        ball: {
          x: keys([THROWS, BALL.from[0]], [BALL_BURSTS, BALL.to[0]]),
          y: keys([THROWS, BALL.from[1]], [BALL_BURSTS, BALL.to[1], sineIn]),
          scale: keys([THROWS, 1], [BALL_BURSTS, BALL.grows]),
          opacity: keys([0, 0], [THROWS, 0], [THROWS + 0.01, 1], [BALL_BURSTS, 1], [BALL_BURSTS + 0.05, 0]),
        },
        ...scattering(BALL_BURSTS, 48, BALL.to, 0.4),
      },
      { length: 6.6, events: [[WINDS_UP, 'strike']] },
    ),
    // he leaps out of the sea as he came
    '3_disappear': clip(
      {
        light: { opacity: keys([0, 0.5], [LEAPS, 0.8], [1.4, 0]) },
        body: leapingOut(LEAPS),
        ...scattering(LEAPS, 200),
      },
      { length: LEAPS + 1.1 },
    ),
    '4_die': clip<'bang'>(
      {
        light: {
          opacity: keys([0, 0.3], [BURSTS_AT - 0.2, 1], [DIES, 0]),
          scale: keys([0, 0.7], [BANGS_AT, 1.2], [BURSTS_AT + 0.2, 1.6, quadOut]),
        },
        body: {
          ...wobble(9, BURSTS_AT - 0.2),
          scale: keys([0, 1], [BURSTS_AT - 0.25, 1.08, sineIn], [BANGS_AT, 1.2, quadOut], [BURSTS_AT, 0.1]),
          opacity: keys([BANGS_AT, 1], [BURSTS_AT, 0]),
        },
        ...scattering(BANGS_AT, 380),
      },
      { length: DIES, events: [[BANGS_AT, 'bang']] },
    ),
  },
});
