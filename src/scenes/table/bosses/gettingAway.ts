// How bosses get away that appear inside the sea. Whoever has fought them sees them leave the picture: up, or the way they look.
import type { Clip, Track } from '#engine/clips';
import { quadOut, sineIn, sineOut } from '#engine/ease';
import { lerp } from '#engine/geometry';
import { call, delay, during, moveBy, parallel, sequence } from '#engine/motion';
import { stage, WIDTH } from '#engine/stage';
import { clip, type Living, livingIn } from '#ui';
import { end } from '../sea/deaths';
import type { Fish } from '../sea/Fish';
import { FishTrack } from '../sea/FishTrack';
import { looksRight } from '../sea/fireworks';

/** Seconds in which a boss flies up, and how far: wherever it was, its feet are above the picture then. */
const FLIES_UP = { seconds: 0.7, by: 860 };
/** Seconds until a boss dashes off, and in which it is then out of the picture. */
export const DASHES = { after: 0.6, seconds: 1.2 };
/** A serpent, which is long, needs more; in the end it winds so many times as fast as before: its bends stand still in the water then. */
const WINDS = { seconds: 1.8, faster: 20 };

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

/** The clip of one that dashes off: it has gone before that ends. `body`: what it does before, and on its way. */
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
    { length: DASHES.after + WINDS.seconds, events: [[DASHES.after, 'dashes']] },
  );

/** It dashes out of the picture the way it looks, with all that it carries, and is removed. */
export function dashOut(fish: Fish) {
  const { node, fishNode, sizeBox } = fish;
  const { x, y } = node;
  const ahead = fish.face().x; // the head of a serpent, which is not mirrored
  const isRight = ahead ? ahead > 0 : looksRight(fish);
  const side = isRight ? 1 : -1;
  const way = side * ((isRight ? WIDTH - x : x) + stage.sideMargin + sizeBox.r);
  const serpents: Living[] = [];
  livingIn(fishNode, (it) => it.steer && serpents.push(it));
  if (!serpents.length) return end(fish, moveBy(DASHES.seconds, way, 0, sineIn));
  for (const it of serpents) it.steer!(isRight ? 0 : 180, side, x, y);
  end(fish, parallel(moveBy(WINDS.seconds, way, 0, sineIn), windFaster(serpents)));
}

/** The same for one without clips: it laughs at all who have fired at it before. */
export function laughAndDash(fish: Fish) {
  fish.node.get(FishTrack)?.pause();
  fish.node.run(
    sequence(
      delay(DASHES.after),
      call(() => dashOut(fish)),
    ),
  );
}

/** Their bends run back along them as fast as they swim. */
const windFaster = (serpents: readonly Living[]) =>
  during(
    WINDS.seconds,
    () => {
      const paces = serpents.map(({ pace }) => pace);
      return (speed) => {
        serpents.forEach((it, i) => {
          it.pace = paces[i]! * lerp(1, WINDS.faster, speed);
        });
      };
    },
    sineOut, // the speed of what moves by `sineIn`
  );
