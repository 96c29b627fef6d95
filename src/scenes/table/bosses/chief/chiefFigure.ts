// Animations of the chief.
import { backOut, quadOut, sineIn, sineInOut } from '#engine/ease';
import { type Item, Node, nodeOf } from '#engine/node';
import type { SkeletonData } from '#engine/skeleton';
import { BLOW, clip, floating } from '#ui';
import { bangOf, bursting } from '../falling';

/** Seconds from the catch until the chief has disappeared. */
export const FALLS = 1.9;
/** Seconds until the chief lands. His club hits the ground at that moment. */
const LANDS = BLOW;

export const chiefFigure = (body: () => Item): SkeletonData => ({
  build: () => new Node().add(nodeOf(body()).place({ name: 'body' })),
  animations: {
    '1_appear': clip<'strike' | 'screen_shake_down'>(
      {
        body: {
          y: [
            [0, 620],
            [LANDS, 0, sineIn],
            [LANDS + 0.2, 46, quadOut],
            [LANDS + 0.4, 0, sineIn],
          ],
          scaleY: [
            [LANDS, 1],
            [LANDS + 0.07, 0.74],
            [LANDS + 0.2, 1.05],
            [LANDS + 0.6, 1],
          ],
        },
      },
      {
        events: [
          [0, 'strike'],
          [LANDS, 'screen_shake_down'],
        ],
      },
    ),
    '2_idle': clip({ body: floating(12, 2.2) }),
    '3_disappear': clip({
      body: {
        scale: [
          [0, 1],
          [0.3, 1.12, backOut],
          [0.9, 0.1, sineIn],
        ],
        angle: [
          [0.3, 0],
          [0.9, 360, sineInOut],
        ],
      },
    }),
    '4_die': clip<'screen_shake_die' | 'bang'>(
      { body: bursting(FALLS) },
      { length: FALLS, events: [[0, 'screen_shake_die'], bangOf(FALLS)] },
    ),
  },
});
