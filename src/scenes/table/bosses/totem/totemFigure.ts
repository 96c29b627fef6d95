// Animations of the caught totem: three blows on the fish beside it, and a heavier one that reaches further.
import type { Key, Track } from '#engine/clips';
import { backOut, quadOut, sineIn } from '#engine/ease';
import { Node } from '#engine/node';
import type { SkeletonData } from '#engine/skeleton';
import { BLOW, clip, face, glow, moving, rays, spin } from '#ui';
import { once, painted, strokeBox } from '#ui/paint';
import { character } from '#ui/table';

/** How far each blow hits fish, from the middle of the ring. */
export const REACHES = [110, 110, 110, 200] as const;
/** The same for the last one. */
export const WIDEST = REACHES[3];
/** Index of the heavier blow. */
export const LAST = REACHES.length - 1;

interface Rhythm {
  /** Seconds from the start to each blow. */
  readonly blows: readonly number[];
  /** Seconds before each blow in which he leaps to its place, which the ring marks: time to see who will be hit. */
  readonly leaps: readonly number[];
  /** Seconds for which he laughs after the last blow. */
  readonly laughs: number;
}

/** The first blow and its leap are the same in all rhythms. */
export const FIRST = { blow: 1.1, leap: 0.85 };
const evenly = (every: number, laughs: number): Rhythm => ({
  blows: REACHES.map((_, i) => FIRST.blow + i * every),
  leaps: REACHES.map(() => FIRST.leap),
  laughs,
});

/** Also the names of his animations. */
export const RHYTHMS = {
  /** For the player's last blow, his hammer grows. Until its ring lies there, older coins have gone. */
  own: { blows: [FIRST.blow, 2.2, 3.3, 6.2], leaps: [FIRST.leap, 0.85, 0.85, 1.6], laughs: 2 },
  /** A robot's goes on as soon as the hammer is up again, and ends when its sum has been counted. */
  robot: evenly(1.1, 1),
  /** Another player's ends after the one that he sees himself: by then, all fish have paid. */
  player: evenly(2, 2),
} satisfies Record<string, Rhythm>;
/** How much lower than its place the totem stands, so that its feathers have room below the bars at the upper edge. */
export const LOWER = 13;
/** Where the hammer hits, seen from the totem: on the ground, or beside his face. */
export const GROUND = { x: 115, y: -158 };
export const HIGH = { x: 180, y: 17 };
/** The same for the giant hammer, which reaches further. */
export const GIANT = { x: 320, y: 64 };
/** With this size, the hammer reaches those points. */
export const SIZE = 240;
/** Size of the face, from the chin to the feathers. Numbers of catches don't cover it. */
export const FACE = [160, 210] as const;

/** The totem jumps, and hits the ground as it lands. */
const bodyAt = (blows: readonly number[]): Track => ({
  y: [
    [0, 0],
    ...blows.flatMap((at, i): Key[] => [
      [at - BLOW + 0.1, 0],
      [at - 0.2, i === LAST ? 32 : 24, quadOut],
      [at, 0, sineIn],
    ]),
  ],
  scaleY: [
    [0, 1],
    ...blows.flatMap((at, i): Key[] => [
      [at, 1],
      [at + 0.07, i === LAST ? 0.82 : 0.91, quadOut],
      [at + 0.3, 1, backOut],
    ]),
  ],
});

const hammering = ({ blows, leaps, laughs }: Rhythm) =>
  clip<'leap' | 'strike' | 'catch_fish' | 'screen_shake_down' | 'screenshake'>(
    { body: bodyAt(blows) },
    {
      length: blows[LAST]! + laughs,
      events: blows.flatMap((at, i) => [
        [at - leaps[i]!, 'leap'] as const,
        [at - BLOW, 'strike'] as const,
        [at, i === LAST ? 'screenshake' : 'screen_shake_down'] as const,
        [at, 'catch_fish'] as const,
      ]),
    },
  );

const ringFace = once(() => {
  const [reach, dashes] = [WIDEST, 12];
  const across = reach * 2;
  return painted(across, across, 6, (ctx) => {
    const dash = (across * Math.PI) / dashes;
    ctx.setLineDash([dash * 0.7, dash * 0.3]);
    strokeBox(ctx, [0, 0, across, across], reach, 'rgba(20,4,20,.5)', 15);
    strokeBox(ctx, [0, 0, across, across], reach, '#ffd23a', 10);
  });
});

/** Shows how far a blow reaches, with its own size the last one. In its light, the water is bright again. */
export const aimRing = () => new Node().add(glow(WIDEST * 2.3, '90,160,255', 0.6), moving(face(ringFace()), spin(5)));

export const totemFigure = (): SkeletonData => ({
  build: () =>
    new Node().add(
      glow(190, '255,200,90', 0.9),
      moving(rays(200, 16, '#fffbe0 #ffe27a #ff9a2e', 0.8), spin(9)),
      new Node().add(character('totem', SIZE)).place({ name: 'body' }),
    ),
  animations: {
    own: hammering(RHYTHMS.own),
    robot: hammering(RHYTHMS.robot),
    player: hammering(RHYTHMS.player),
  },
});
