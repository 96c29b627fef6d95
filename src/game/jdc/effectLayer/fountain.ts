// The fountain above the own cannon, when its player has got something great: coins leap out to both sides, hang in the air
// for a moment and fall into the seat.
import { easeIn } from '../../../engine/ease';
import { frame } from '../../../engine/frame';
import { clamp, lerp, type Point } from '../../../engine/geometry';
import type { Flyers, Way } from '../../../ui';
import { GameUtil } from '../../../util/GameUtil';
import { JDCConfig } from '../JDCConfig';
import type { EffectLayer } from './EffectLayer';
import { goldHsEffect } from './rings';

/** One coin stands for so much. */
const WORTH = 100;
/** Seconds from one coin to the next, in the air, and on the way down. */
const [FOLLOWS, HANGS, FALLS] = [0.016, 1, 0.4];
/** Every so many coins that land, a ring of light answers: more would hide the cannon. */
const RINGS = 10;
/** Above the foot of the cannon. */
const [MOUTH, SEAT] = [200, 60];

const between = (low: number, high: number) => lerp(low, high, Math.random());
const falling = easeIn(0.5);

export function playGold(this: EffectLayer, coins: Flyers | undefined, amount: number) {
  const { myChairId, myRelativeChairId } = GameUtil.instance;
  const foot = JDCConfig.getChairPos(myRelativeChairId);
  for (let i = 0; i < Math.ceil(amount / WORTH); i++) {
    const leaps = between(0.6, 1);
    const seconds = leaps + HANGS + FALLS;
    coins?.throw(i * FOLLOWS, seconds, leap(foot, leaps, i % 2 ? 1 : -1));
    if (i % RINGS === 0) frame.after(i * FOLLOWS + seconds, () => goldHsEffect.call(this, myChairId), this);
  }
}

/** The way of one coin, to that side. */
function leap(foot: Point, leaps: number, side: number): Way {
  const bend = between(200, 500);
  const top = { x: between(0, 100) * side, y: between(200, 250) };
  return (time, place) => {
    const up = Math.min(1, time / leaps);
    const down = falling(clamp((time - leaps - HANGS) / FALLS, 0, 1));
    const [rest, rise] = [1 - up, 3 * up ** 2 * (1 - up)];
    const height = MOUTH * (rest ** 3 + 3 * rest ** 2 * up) + bend * rise + top.y * up ** 3;
    place.x = foot.x + top.x * up ** 3 * (1 - down);
    place.y = foot.y + lerp(height, SEAT, down);
    place.scale = 1;
  };
}
