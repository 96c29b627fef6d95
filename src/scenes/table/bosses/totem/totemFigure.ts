// How the totem swings its hammer: three blows on the middle of the sea, and a heavy one.
import type { Key, Track } from '../../../../engine/clips';
import { backOut, quadOut, sineIn } from '../../../../engine/ease';
import { Node } from '../../../../engine/node';
import type { SkeletonData } from '../../../../engine/skeleton';
import { BLOW, clip, group } from '../../../../ui';
import { character, landingRing } from '../../../../ui/table';
import { SOLID } from '../../effects/places';

/** Seconds from the beginning to each blow; it takes a run for the last one. */
const BLOWS = [0.75, 1.8, 2.85, 4.2] as const;
const LENGTH = 5.2;
/** He stands so far below his place: whatever hangs from the upper edge leaves room for his feathers there. */
export const LOWER = 13;
/** Where the hammer comes down, seen from the totem: the middle of the sea. */
const GROUND = [-115, LOWER - 158] as const;
/** At this size, his hammer reaches it. */
export const SIZE = 240;
/** From chin to feathers: what he strikes pays beside it. */
const FACE = [160, 210] as const;

/** One set of keys a blow, so many seconds around it. */
const each = (keys: (at: number, i: number) => Key[]) => BLOWS.flatMap(keys);

/** He leaps, and comes down with his hammer. */
const body: Track = {
  y: [
    [0, 0],
    ...each((at, i): Key[] => [
      [at - BLOW + 0.1, 0],
      [at - 0.2, i === 3 ? 48 : 24, quadOut],
      [at, 0, sineIn],
    ]),
  ],
  scaleY: [
    [0, 1],
    ...each((at, i): Key[] => [
      [at, 1],
      [at + 0.07, i === 3 ? 0.82 : 0.91, quadOut],
      [at + 0.3, 1, backOut],
    ]),
  ],
};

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
    [at + 0.5, i === 3 ? 1.7 : 1, quadOut],
  ]),
};

export const totemFigure = (): SkeletonData => ({
  build: () =>
    new Node().add(
      landingRing(250).at(...GROUND, { name: 'ring', opacity: 0 }),
      new Node().add(character('totem', SIZE), group(FACE).place({ name: SOLID })).place({ name: 'body' }),
    ),
  animations: {
    '2_die': clip<'strike' | 'catch_fish' | 'screen_shake_down' | 'screenshake'>(
      { body, ring },
      {
        length: LENGTH,
        events: BLOWS.flatMap((at, i) => [
          [at - BLOW, 'strike'] as const,
          [at, i === 3 ? 'screenshake' : 'screen_shake_down'] as const,
          [at, 'catch_fish'] as const,
        ]),
      },
    ),
  },
});
