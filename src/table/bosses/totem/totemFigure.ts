// How the totem swings its hammer: three blows on the middle of the sea, and a heavy one.
import type { Key, Track } from '../../../engine/clips';
import { backOut, quadOut, sineIn, sineInOut } from '../../../engine/ease';
import { Node } from '../../../engine/node';
import type { SkeletonData } from '../../../engine/skeleton';
import { clip, face, glow } from '../../../ui';
import { BRASS, BRONZE, fillBox, fillCircle, once, painted, tubeGradient, verticalGradient } from '../../../ui/paint';
import { character, landingRing } from '../../../ui/table';

/** Seconds from the beginning to each blow; the last one takes longer to raise. */
const BLOWS = [0.75, 1.6, 2.45, 4] as const;
const LENGTH = 5.2;
/** He stands so far below his place: whatever hangs from the upper edge leaves room for his hammer there. */
export const LOWER = 60;
/** Where the hammer comes down, seen from the totem: the middle of the sea. */
const GROUND = [-115, LOWER - 158] as const;
/** The angles of the hammer, raised and on the ground. */
const [RAISED, DOWN] = [-38, 133];
const HAMMER = 0.8;

const ICE = ['#f4feff', '#7fd0f4', '#2a6fb4'] as const;
const WOOD = ['#e8b070', '#a8622c', '#5a2c10'] as const;

const hammerFace = once(() =>
  painted(128, 204, 10, (ctx) => {
    fillBox(ctx, [53, 50, 22, 152], 8, BRONZE);
    fillBox(ctx, [56, 52, 16, 147], 6, tubeGradient(ctx, 56, 72, WOOD));
    for (const y of [120, 148, 176]) fillBox(ctx, [52, y, 24, 9], 4, tubeGradient(ctx, 52, 76, BRASS));
    fillBox(ctx, [2, 2, 124, 74], 18, '#0f2c5c');
    fillBox(ctx, [7, 7, 114, 64], 14, verticalGradient(ctx, 6, 72, ...ICE));
    fillBox(ctx, [13, 11, 102, 17], 8, 'rgba(255,255,255,.6)');
    for (const x of [22, 92]) fillBox(ctx, [x, 4, 14, 70], 4, tubeGradient(ctx, x, x + 14, BRASS));
    fillCircle(ctx, 64, 40, 17, BRONZE);
    fillCircle(ctx, 64, 40, 13, verticalGradient(ctx, 26, 54, '#ffe0c0', '#f0503c', '#8a1414'));
  }),
);

/** One set of keys a blow, so many seconds around it. */
const each = (keys: (at: number, i: number) => Key[]) => BLOWS.flatMap(keys);

const hammer: Track = {
  angle: [
    [0, 0],
    ...each((at, i) => [
      [at - 0.2 - (i === 3 ? 0.3 : 0), RAISED - (i === 3 ? 30 : 0), sineInOut],
      [at - 0.14, RAISED - (i === 3 ? 34 : 4)],
      [at, DOWN, sineIn],
      [at + 0.2, DOWN - 6, backOut],
    ]),
    [LENGTH - 0.3, 0, sineInOut],
  ],
};

const body: Track = {
  y: [
    [0, 0],
    ...each((at, i): Key[] => [
      [at - 0.2, i === 3 ? 48 : 28, quadOut],
      [at, -8, sineIn],
      [at + 0.15, 0, backOut],
    ]),
  ],
  angle: [
    [0, 0],
    ...each((at): Key[] => [
      [at - 0.2, -10, sineInOut],
      [at, 14, sineIn],
      [at + 0.25, 0, sineInOut],
    ]),
  ],
};

const ring = (reach: number): Track => ({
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
    [at + 0.5, i === 3 ? reach * 1.7 : reach, quadOut],
  ]),
});

export const totemFigure = (size: number): SkeletonData => ({
  build: () => {
    const grip = face(hammerFace()).at(-18, -6, { name: 'hammer', scale: HAMMER });
    grip.setAnchor(0.5, 0.06);
    return new Node().add(
      landingRing(250, '170,235,255').at(...GROUND, { name: 'ring', opacity: 0 }),
      glow(170, '170,235,255', 1).at(...GROUND, { name: 'light', opacity: 0 }),
      new Node().add(character('totem', size)).place({ name: 'body' }),
      grip,
    );
  },
  animations: {
    '2_die': clip<'catch_fish' | 'screen_shake_down' | 'screenshake'>(
      { hammer, body, ring: ring(1), light: ring(0.9) },
      {
        length: LENGTH,
        events: BLOWS.flatMap((at, i) => [
          [at, i === 3 ? 'screenshake' : 'screen_shake_down'] as const,
          [at, 'catch_fish'] as const,
        ]),
      },
    ),
  },
});
