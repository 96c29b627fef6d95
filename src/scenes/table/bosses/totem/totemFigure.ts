// Animations of the caught totem: three blows on the middle of the sea, and a heavier one.
import type { Key, Track } from '#engine/clips';
import { backOut, quadOut, sineIn } from '#engine/ease';
import { Node } from '#engine/node';
import type { SkeletonData } from '#engine/skeleton';
import { BLOW, clip, glow, moving, pulse, rays, spin } from '#ui';
import { character, landingRing, targetRing } from '#ui/table';

/** Seconds from the start to each blow. The totem needs more time for the last one. */
const BLOWS = [0.75, 1.8, 2.85, 4.2] as const;
/** Index of the heavier blow. */
const LAST = BLOWS.length - 1;
/** Seconds of the whole animation. */
const LENGTH = 5.2;
/** How much lower than its place the totem stands, so that its feathers have room below the bars at the upper edge. */
export const LOWER = 13;
/** Where the hammer hits, from the totem: the middle of the sea. */
const GROUND = [-115, LOWER - 158] as const;
/** With this size, the hammer reaches that point. */
const SIZE = 240;

/** Puts together the keys of all blows. `at` is the second of a blow, `i` its index. */
const each = (keys: (at: number, i: number) => Key[]) => BLOWS.flatMap(keys);

/** The totem jumps, and hits the ground as it lands. */
const body: Track = {
  y: [
    [0, 0],
    ...each((at, i): Key[] => [
      [at - BLOW + 0.1, 0],
      [at - 0.2, i === LAST ? 48 : 24, quadOut],
      [at, 0, sineIn],
    ]),
  ],
  scaleY: [
    [0, 1],
    ...each((at, i): Key[] => [
      [at, 1],
      [at + 0.07, i === LAST ? 0.82 : 0.91, quadOut],
      [at + 0.3, 1, backOut],
    ]),
  ],
};

/** A ring of light spreads from where the hammer hits. */
const ring: Track = {
  opacity: [
    [0, 0],
    ...each((at): Key[] => [
      [at - 0.01, 0],
      [at, 1],
      [at + 0.5, 0, sineIn],
    ]),
  ],
  scale: each((at, i): Key[] => [
    [at - 0.01, 0.2],
    [at + 0.5, i === LAST ? 1.7 : 1, quadOut],
  ]),
};

export const totemFigure = (): SkeletonData => ({
  build: () =>
    new Node().add(
      glow(190, '255,200,90', 0.9),
      moving(rays(200, 16, '#fffbe0 #ffe27a #ff9a2e', 0.8), spin(9)),
      moving(targetRing(150), pulse(1.12, 0.7)).at(...GROUND),
      landingRing(250).at(...GROUND, { name: 'ring', opacity: 0 }),
      new Node().add(character('totem', SIZE)).place({ name: 'body' }),
    ),
  animations: {
    '2_die': clip<'strike' | 'catch_fish' | 'screen_shake_down' | 'screenshake'>(
      { body, ring },
      {
        length: LENGTH,
        events: BLOWS.flatMap((at, i) => [
          [at - BLOW, 'strike'] as const,
          [at, i === LAST ? 'screenshake' : 'screen_shake_down'] as const,
          [at, 'catch_fish'] as const,
        ]),
      },
    ),
  },
});
