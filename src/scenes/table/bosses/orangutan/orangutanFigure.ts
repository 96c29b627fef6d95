// Animations of the orangutan.
import { bounceOut, sineIn, sineInOut } from '#engine/ease';
import { type Item, Node, nodeOf } from '#engine/node';
import type { SkeletonData } from '#engine/skeleton';
import { clip, floating } from '#ui';
import { bangOf, bursting } from '../falling';

/** Seconds from the catch until the orangutan has disappeared. */
export const FALLS = 1.7;

export const orangutanFigure = (body: () => Item): SkeletonData => ({
  build: () => new Node().add(nodeOf(body()).place({ name: 'body' })),
  animations: {
    appear: clip<'hittable'>(
      {
        body: {
          y: [
            [0, 560],
            [0.9, 0, bounceOut],
          ],
          angle: [
            [0, -40],
            [0.5, 24, sineInOut],
            [0.9, -12, sineInOut],
            [1.3, 0, sineInOut],
          ],
        },
      },
      { events: [[0.9, 'hittable']] },
    ),
    idle: clip({ body: floating(10, 1.8) }),
    die: clip<'bang'>({ body: bursting(FALLS) }, { length: FALLS, events: [bangOf(FALLS)] }),
    disappear: clip({
      body: {
        y: [
          [0, 0],
          [0.25, -50, sineInOut],
          [0.9, 660, sineIn],
        ],
      },
    }),
  },
});
