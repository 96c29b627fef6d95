// Animations of the chief.
import { quadOut, sineIn, sineInOut } from '#engine/ease';
import { type Item, Node, nodeOf } from '#engine/node';
import type { SkeletonData } from '#engine/skeleton';
import { BLOW, clip } from '#ui';
import { bangOf, bursting } from '../falling';
import { leapingOut } from '../gettingAway';

/** Seconds from the catch until the chief has disappeared. */
export const FALLS = 1.9;
/** Seconds until the chief lands. His club hits the ground at that moment. */
const LANDS = BLOW;
/** When he laughs, in seconds of his life in the sea. */
const LAUGHS = 4.4;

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
    // he threatens with his club, twice, and leaps with laughter at those who fire at him
    '2_idle': clip<'strike' | 'boast'>(
      {
        body: {
          y: [
            [0, 0],
            [1.1, 12, sineInOut],
            [2.2, 0, sineInOut],
            [3.3, 12, sineInOut],
            [LAUGHS, 0, sineInOut],
            [LAUGHS + 0.25, 34, quadOut],
            [LAUGHS + 0.5, 0, sineIn],
            [LAUGHS + 0.75, 34, quadOut],
            [LAUGHS + 1, 0, sineIn],
          ],
        },
      },
      {
        length: 6.6,
        events: [
          [0.6, 'strike'],
          [1.6, 'strike'],
          [LAUGHS, 'boast'],
        ],
      },
    ),
    // he leaves as he came
    '3_disappear': clip({ body: leapingOut(0.6) }),
    '4_die': clip<'screen_shake_die' | 'bang'>(
      { body: bursting(FALLS) },
      { length: FALLS, events: [[0, 'screen_shake_die'], bangOf(FALLS)] },
    ),
  },
});
