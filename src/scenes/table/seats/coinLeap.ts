// How a coin of `CoinFountain` flies: it leaps out to one side, hangs in the air for a moment, and falls back into the
// seat.
import { easeIn } from '#engine/ease';
import { clamp, lerp } from '#engine/geometry';
import { platform } from '#engine/platform';
import type { Way } from '#ui/table';

/** Seconds for which a coin hangs in the air. */
const HANGS = 1;
/** Seconds in which it falls. */
const FALLS = 0.4;
/** Where it starts: so far above the foot of the cannon. */
const MOUTH = 200;
/** Where it ends. */
const SEAT = 60;

const between = (low: number, high: number) => lerp(low, high, platform.random());
const falling = easeIn(0.5);

/** The flight of one coin to the left (-1) or to the right (1). */
export function leapTo(side: number): { seconds: number; way: Way } {
  const leaps = between(0.6, 1);
  const bend = between(200, 500);
  const top = { x: between(0, 100) * side, y: between(200, 250) };
  const way: Way = (time, place) => {
    const up = Math.min(1, time / leaps);
    const down = falling(clamp((time - leaps - HANGS) / FALLS, 0, 1));
    const rest = 1 - up;
    // a Bézier curve from the mouth to the top, which `bend` attracts
    const height = MOUTH * (rest ** 3 + 3 * rest ** 2 * up) + bend * 3 * rest * up ** 2 + top.y * up ** 3;
    place.x = top.x * up ** 3 * (1 - down);
    place.y = lerp(height, SEAT, down);
    place.scale = 1;
  };
  return { seconds: leaps + HANGS + FALLS, way };
}
