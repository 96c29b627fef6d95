// How bosses get away that appear inside the sea. Whoever has fought them sees them leave the picture: up, or the way they look.
import type { Clip, Track } from '#engine/clips';
import { quadOut, sineIn } from '#engine/ease';
import { moveBy } from '#engine/motion';
import { stage, WIDTH } from '#engine/stage';
import { clip, livingIn } from '#ui';
import type { Fish } from '../sea/Fish';
import { looksRight } from '../sea/fireworks';

/** Seconds in which a boss flies up, and how far: wherever it was, its feet are above the picture then. */
const FLIES_UP = { seconds: 0.7, by: 860 };
/** Seconds until a boss dashes off, and in which it is then out of the picture. */
export const DASHES = { after: 0.6, seconds: 1.2 };
/** So many times as fast as before a serpent winds meanwhile. */
const WINDS = 3;

/** For a figure's clip: it crouches, and leaps out of the picture after so many seconds. */
export const leapingOut = (after: number): Track => ({
  y: [
    [after, 0],
    [after + FLIES_UP.seconds, FLIES_UP.by, sineIn],
  ],
  scaleY: [
    [after - 0.4, 1],
    [after - 0.1, 0.7, quadOut],
    [after + 0.1, 1.15, sineIn],
  ],
  scaleX: [
    [after - 0.4, 1],
    [after - 0.1, 1.22, quadOut],
    [after + 0.1, 0.92, sineIn],
  ],
});

/** The clip of one that dashes off. `body`: what it does before, and on its way. */
export const dashing = (body: Track): Clip<'dashes'> =>
  clip(
    {
      body,
      light: {
        opacity: [
          [0, 1],
          [0.3, 0],
        ],
      },
    },
    { length: DASHES.after + DASHES.seconds, events: [[DASHES.after, 'dashes']] },
  );

/** It dashes out of the picture the way it looks, with all that it carries. */
export function dashOut(fish: Fish) {
  const { node, fishNode, sizeBox } = fish;
  const { x, y } = node;
  const ahead = fish.face().x; // the head of a serpent, which is not mirrored
  const isRight = ahead ? ahead > 0 : looksRight(fish);
  const side = isRight ? 1 : -1;
  livingIn(fishNode, (it) => {
    if (!it.steer) return;
    it.steer(isRight ? 0 : 180, side, x, y);
    it.pace *= WINDS;
  });
  const way = (isRight ? WIDTH - x : x) + stage.sideMargin + sizeBox.r;
  node.run(moveBy(DASHES.seconds, side * way, 0, sineIn));
}
