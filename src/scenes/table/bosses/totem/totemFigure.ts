// Animations of the caught totem: three blows on the fish beside it, and a heavier one that reaches further.
import type { Key, Track } from '#engine/clips';
import { backOut, quadOut, sineIn } from '#engine/ease';
import { Node } from '#engine/node';
import type { SkeletonData } from '#engine/skeleton';
import { BLOW, clip, face, glow, moving, rays, spin } from '#ui';
import { fillCircle, once, painted, strokeBox } from '#ui/paint';
import { character, landingRing } from '#ui/table';

/** Seconds from the start to each blow. The totem needs more time for the last one. */
const BLOWS = [0.75, 1.8, 2.85, 4.2] as const;
/** Index of the heavier blow. */
const LAST = BLOWS.length - 1;
/** How far each blow hits fish, from the middle of the ring. */
export const REACHES = [110, 110, 110, 200] as const;
/** Seconds of the whole animation. */
const LENGTH = 5.2;
/** How much lower than its place the totem stands, so that its feathers have room below the bars at the upper edge. */
export const LOWER = 13;
/** Where the hammer hits: so far beside the totem, and below it. */
export const ASIDE = 115;
export const BELOW = 158;
const GROUND = [ASIDE, LOWER - BELOW] as const;
/** With this size, the hammer reaches that point. */
export const SIZE = 240;
/** Size of the face, from the chin to the feathers. Numbers of catches don't cover it. */
export const FACE = [160, 210] as const;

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

const aimFace = once(() => {
  const [reach, dashes] = [REACHES[3], 12];
  const across = reach * 2;
  return painted(across, across, 6, (ctx) => {
    const dash = (across * Math.PI) / dashes;
    fillCircle(ctx, reach, reach, reach, 'rgba(255,120,80,.14)');
    ctx.setLineDash([dash * 0.7, dash * 0.3]);
    strokeBox(ctx, [0, 0, across, across], reach, 'rgba(20,4,20,.5)', 15);
    strokeBox(ctx, [0, 0, across, across], reach, '#ff6a50', 10);
  });
});

/** Shows on the ground how far a blow reaches; with its own size, the last one. */
export const aimRing = () => new Node().add(moving(face(aimFace()), spin(9)));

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
