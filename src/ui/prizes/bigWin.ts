// The great win: the table goes dark, light and gold burst out, and the sum counts up above all.
import { backOut, sineInOut } from '#engine/ease';
import { call, delay, fadeTo, forever, type Motion, parallel, rotateBy, scaleTo, sequence } from '#engine/motion';
import { type Item, Node } from '#engine/node';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import { Label } from '#engine/text/label';
import { AnimationUtil } from '../AnimationUtil';
import { face } from '../basics';
import { STYLES } from '../letters';
import { rays, sparkle } from '../marks';
import { countUp, moving, pulse, swell } from '../moves';
import { once, painted, radialGradient, wash } from '../paint';
import { glowFace } from '../surfaces';
import { covering } from './covering';
import { shower } from './showers';

const duskFace = once(() =>
  painted(
    WIDTH,
    HEIGHT,
    0,
    (ctx) => {
      const violet = ['rgba(150,16,130,.62)', 'rgba(78,14,130,.5)', 'rgba(6,4,40,.74)'];
      for (const fill of ['rgba(6,8,44,.5)', radialGradient(ctx, WIDTH / 2, HEIGHT / 2, 120, 760, ...violet)]) {
        wash(ctx, [0, 0, WIDTH, HEIGHT], fill);
      }
    },
    0.5,
  ),
);

export interface BigWinLook {
  /** Seconds until the whole sum is there. */
  readonly seconds?: number;
  /** The sum rolls evenly, as `AnimationUtil` counts. */
  readonly rolls?: boolean;
  /** What stands above the sum: a title, a wheel, a character. */
  readonly above: Item;
  /** What bursts out. */
  readonly money?: 'coins' | 'stones';
}

/** How far the dark reaches beyond the window, as a factor: some of these sums stand higher than its middle. */
const REACH = 1.2;
/** y of the light's middle. */
const MIDDLE = 20;
const SUM_Y = -150;

/** Covers the window and counts up to the sum. Its place is the middle of the field. */
export class BigWin extends Node {
  readonly sum: Label;

  constructor(value: number, { seconds = 2.4, rolls, above, money = 'coins' }: BigWinLook) {
    super();
    this.setSize(WIDTH, HEIGHT);
    const scale = Math.max(1, stage.visibleWidth / WIDTH, stage.visibleHeight / HEIGHT);
    const dusk = covering(duskFace(), REACH).place({ opacity: 0 });
    dusk.run(fadeTo(0.25, 255));
    this.add(dusk, ...this.lights(scale).map((light) => light.at(0, MIDDLE)));

    const fountain = shower({ what: money, rate: 26, fountain: true, size: [0.4, 1] });
    const paper = shower({ what: 'confetti', rate: 34, width: WIDTH * scale });
    this.add(fountain.at(0, MIDDLE - 60), paper);
    fountain.burst(36);
    paper.burst(40);
    this.add(above);

    const halo = face(glowFace('255,150,40', 0.9), [780, 300]).at(0, SUM_Y);
    halo.glowing = true;
    this.sum = new Label(0, STYLES.bigWin(110), { maxWidth: 900 }).at(0, SUM_Y, { name: 'sum', scale: 0.3 });
    this.sum.run(scaleTo(0.35, 1, 1, backOut));
    const done = () => this.celebrate();
    if (rolls) AnimationUtil.instance.playLabelRollingAddZero(this.sum, 0, value, seconds, done);
    else this.sum.run(sequence(countUp(value, seconds), call(done)));
    this.add(halo, this.sum);
  }

  /** Rays that only added light would turn grey on the dark blue: they cover it. */
  private lights(scale: number) {
    const wide = rays(820 * scale, 16, '#fff2a0 #ffc23d #ff7a3a #f0429a #8a3df0', 0.85);
    const narrow = rays(560 * scale, 22, '#ffb03a #ff4f8a #a03df0', 0.4);
    narrow.glowing = true;
    wide.run(forever(rotateBy(24, -360)));
    narrow.run(forever(rotateBy(36, 360)));
    const glow = moving(face(glowFace('255,176,50', 0.95), [780, 780]), pulse(1.08, 1.4));
    return [wide, narrow, glow];
  }

  /** The whole sum is there: its letters are painted anew, sharp and on an arch, and begin to sparkle. */
  private celebrate() {
    const { sum } = this;
    const place = (i: number, count: number) => {
      const fromMiddle = i - (count - 1) / 2;
      return { y: ((fromMiddle / count) * 2) ** 2 * 12, angle: -fromMiddle * 1.1 };
    };
    sum.style = { ...sum.style, digits: undefined, place, shadow: ['rgba(0,0,20,.7)', 10, 8] };
    sum.run(swell(1.14));
    for (const [x, y, size] of [
      [-0.44, 0.34, 52],
      [-0.06, 0.4, 36],
      [0.3, 0.36, 48],
      [0.48, -0.26, 36],
      [-0.26, -0.34, 28],
    ] as const) {
      const star = sparkle(size / 2).at(x * sum.width, sum.y + y * sum.height, { scale: 0 });
      star.run(twinkling(0.2 + Math.abs(x)));
      this.add(star);
    }
  }
}

/** Flashes up now and then. */
const twinkling = (pause: number): Motion =>
  forever(
    sequence(
      delay(pause),
      parallel(scaleTo(0.25, 1, 1, sineInOut), rotateBy(0.5, 60)),
      scaleTo(0.3, 0, 0, sineInOut),
      delay(0.9),
    ),
  );

/** `bigWin(2360000, { above: wheel })` */
export const bigWin = (value: number, look: BigWinLook) => new BigWin(value, look);
