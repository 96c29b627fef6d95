// The great win: the table goes dark, light and gold burst out, and the sum counts up above all.
import { backOut, sineInOut, sineOut } from '#engine/ease';
import { call, delay, fadeTo, forever, type Motion, parallel, rotateBy, scaleTo, sequence } from '#engine/motion';
import { type Item, Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import { Label } from '#engine/text/label';
import { face } from '../basics';
import { STYLES, text } from '../letters';
import { pill, rays, sparkle } from '../marks';
import { countUp, moving, pulse, swell } from '../moves';
import { once, painted, radialGradient, wash } from '../paint';
import { glowFace } from '../surfaces';
import { landingRing } from '../tableSigns';
import { covering } from './covering';
import { type Money, shower } from './showers';

interface Show {
  /** The table goes dark in the first colour; over it lie the others, from the middle to the corners. */
  readonly dusk: readonly [all: string, ...fromMiddle: string[]];
  /** Rays that cover the dusk, and narrower ones that only add light: radius, number and colours. */
  readonly rays: readonly (readonly [radius: number, count: number, colours: string, strength: number])[];
  /** Width of the light behind the middle. */
  readonly glow: number;
  /** Height of the digits. */
  readonly digits: number;
  /** How many coins burst out. */
  readonly money: readonly [atOnce: number, aSecond: number];
  /** How many pieces of confetti rain. */
  readonly paper: readonly [atOnce: number, aSecond: number];
  /** Gold rains from above, and waves of light run through the whole picture. */
  readonly isLegend?: true;
}

/** What a win is like. The larger it is, the more of the table gives way to it; the largest ones are like no other. */
const SHOWS = {
  /** The sea stays in sight: a light in the water, and a handful of coins. */
  modest: {
    dusk: ['rgba(4,22,66,.55)', 'rgba(10,70,130,.1)', 'rgba(6,40,96,.34)', 'rgba(2,10,44,.66)'],
    rays: [],
    glow: 560,
    digits: 84,
    money: [12, 7],
    paper: [0, 0],
  },
  /** Its blue is as bright as the sea by day. Rays that stayed golden to their ends would turn grey on it. */
  festive: {
    dusk: ['rgba(8,20,84,.6)', 'rgba(20,150,236,.72)', 'rgba(28,76,204,.66)', 'rgba(30,14,104,.8)'],
    rays: [[820, 14, '#fff6c8 #fff0b0 #bff2ff #62d2ff #3f9cff', 0.9]],
    glow: 660,
    digits: 96,
    money: [26, 16],
    paper: [18, 14],
  },
  royal: {
    dusk: ['rgba(6,8,44,.5)', 'rgba(150,16,130,.62)', 'rgba(78,14,130,.5)', 'rgba(6,4,40,.74)'],
    rays: [
      [820, 16, '#fff2a0 #ffc23d #ff7a3a #f0429a #8a3df0', 0.85],
      [560, 22, '#ffb03a #ff4f8a #a03df0', 0.4],
    ],
    glow: 780,
    digits: 110,
    money: [36, 26],
    paper: [40, 34],
  },
  legendary: {
    dusk: ['rgba(40,4,8,.8)', 'rgba(255,170,30,.9)', 'rgba(196,40,10,.86)', 'rgba(60,0,18,.96)'],
    rays: [
      [900, 28, '#ffffff #fff6c8 #ffd75a #ff9a1e #e0401a', 1],
      [700, 12, '#ffffff #ffe680 #ff9a1e', 0.7],
    ],
    glow: 980,
    digits: 140,
    money: [70, 40],
    paper: [0, 0],
    isLegend: true,
  },
} as const satisfies Record<string, Show>;
export type WinSize = keyof typeof SHOWS;

/** Behind the figure of the largest wins: their rays and coins are as bright as red and golden manes. */
const CALM = ['rgba(46,4,60,.95)', 'rgba(54,4,58,.9)', 'rgba(80,6,48,.52)', 'rgba(110,10,30,0)'];
const calmFace = once(() =>
  painted(200, 200, 0, (ctx) => wash(ctx, [0, 0, 200, 200], radialGradient(ctx, 100, 100, 0, 100, ...CALM)), 1),
);
export const calm = (width: number, height: number) => face(calmFace(), [width, height]);

/** What follows the sum has a row of its own at the lower edge: all above it is so much smaller, and stands higher. */
const ABOVE_ROW = { scale: 0.84, y: 56 };

/** The motion of the sum while it counts. */
const COUNTING = 1;

const duskFace = once((size: WinSize) =>
  painted(
    WIDTH,
    HEIGHT,
    0,
    (ctx) => {
      const [all, ...fromMiddle] = SHOWS[size].dusk;
      for (const fill of [all, radialGradient(ctx, WIDTH / 2, HEIGHT / 2, 120, 760, ...fromMiddle)]) {
        wash(ctx, [0, 0, WIDTH, HEIGHT], fill);
      }
    },
    0.5,
  ),
);

export interface BigWinLook {
  /** Seconds until the whole sum is there. */
  readonly seconds?: number;
  /** What was there before: the sum counts up from that. */
  readonly from?: number;
  /** What stands above the sum: a title, a wheel, a character. */
  readonly above?: string | Item;
  /** How the sum is written; it may set commas. */
  readonly write?: (sum: number) => number | string;
  /** What is counted, if it is no money: a picture before the sum. */
  readonly unit?: Sprite;
  /** How the sum came about. */
  readonly below?: string;
  /** What comes up in a row below all that when the whole sum is there. It is placed from the middle of the field. */
  readonly follows?: () => Item;
  /** What bursts out. */
  readonly money?: Money;
  readonly size?: WinSize;
  /** Told when the whole sum is there. */
  readonly onEnd?: () => void;
}

/** Covers the window, counts up to the sum, and tells when it is there. Its place is the middle of the field. */
export class BigWin extends Node {
  readonly sum: Label;
  /** The sum, and what stands above and right below it. */
  readonly told = new Node();

  constructor(
    private readonly value: number,
    private readonly look: BigWinLook = {},
  ) {
    super();
    const { seconds = 2.4, above, below, follows, unit, write, from = 0, money = 'coins', size = 'royal' } = look;
    const show: Show = SHOWS[size];
    this.setSize(WIDTH, HEIGHT);
    const scale = Math.max(1, stage.visibleWidth / WIDTH, stage.visibleHeight / HEIGHT);
    const sumY = above ? -110 - show.digits * 0.4 : 0; // larger digits need more room below the title
    const middle = above ? 20 : 0;
    const dusk = covering(duskFace(size)).place({ opacity: 0 });
    dusk.run(fadeTo(0.25, 255));
    this.add(dusk, ...this.lights(scale, show).map((light) => light.at(0, middle)));

    const [atOnce, aSecond] = show.money;
    const fountain = shower({ what: money, rate: aSecond, fountain: true, size: [0.4, 1] });
    this.add(fountain.at(0, middle - 60));
    fountain.burst(atOnce);
    if (show.paper[0]) {
      const paper = shower({ what: 'confetti', rate: show.paper[1], width: WIDTH * scale });
      this.add(paper);
      paper.burst(show.paper[0]);
    }
    if (show.isLegend) this.add(shower({ what: money, rate: 34, width: WIDTH * scale, size: [0.5, 1.3] }));
    if (follows) this.told.at(0, ABOVE_ROW.y, { scale: ABOVE_ROW.scale });
    this.add(this.told);
    if (above) this.told.add(typeof above === 'string' ? text(above, 68, { style: 'banner' }).at(0, 60) : above);

    const halo = face(glowFace('255,150,40', 0.9), [780, 300]).at(0, sumY);
    halo.glowing = true;
    this.sum = new Label(0, STYLES.bigWin(show.digits), { maxWidth: 900 }).at(0, sumY, { name: 'sum', scale: 0.3 });
    if (unit) {
      this.sum.text = write?.(value) ?? value;
      const { width } = this.sum;
      this.sum.put(unit.at(-(width + unit.width) / 2 - 12, 0));
    }
    this.sum.text = write?.(from) ?? from;
    this.sum.run(scaleTo(0.35, 1, 1, backOut));
    this.count(seconds);
    this.told.add(halo, this.sum);
    if (below) this.addBelow(below, sumY - show.digits * 0.42 - 50);
  }

  /** Shows the whole sum at once, if it still counts. */
  finish() {
    if (!this.sum.moves(COUNTING)) return;
    this.sum.stop(COUNTING);
    this.count(0);
  }

  private count(seconds: number) {
    const { write, onEnd } = this.look;
    const counts = sequence(
      countUp(this.value, seconds, write),
      call(() => this.celebrate()),
      call(() => onEnd?.()),
    );
    this.sum.run(counts, COUNTING);
  }

  /** Rays that only added light would turn grey on the dark blue: the first ones cover it. */
  private lights(scale: number, { rays: beams, glow, isLegend }: Show) {
    const turning = beams.map(([radius, count, colours, strength], i) => {
      const light = rays(radius * scale, count, colours, strength);
      light.glowing = i > 0;
      light.run(forever(rotateBy(i ? 36 : 24, i ? 360 : -360)));
      return light;
    });
    const waves = isLegend ? [0, 0.7, 1.4].map((after) => wave(1500 * scale, after)) : [];
    return [...turning, ...waves, moving(face(glowFace('255,176,50', 0.95), [glow, glow]), pulse(1.08, 1.4))];
  }

  private addBelow(words: string, y: number) {
    const label = text(words, 26, { style: 'gold', maxWidth: 640 });
    const field = pill([label.width + 50, 42], { fill: 'rgba(60,10,60,.82)', line: '#ffd764' });
    this.told.add(field.at(0, y), label.at(0, y));
  }

  /** The whole sum is there: its letters are painted anew, sharp and on an arch, and begin to sparkle. */
  private celebrate() {
    const { sum, look } = this;
    if (look.follows) this.add(look.follows());
    sum.style = { ...sum.style, digits: undefined, place: onArch, shadow: ['rgba(0,0,20,.7)', 10, 8] };
    sum.run(swell(1.14));
    for (const [x, y, size] of SPARKLES) {
      const star = sparkle(size / 2).at(x * sum.width, sum.y + y * sum.height, { scale: 0 });
      star.run(twinkling(0.2 + Math.abs(x)));
      this.told.add(star);
    }
  }
}

/** Where the letters of the sum sparkle, as parts of its width and height from its middle, and how large. */
const SPARKLES = [
  [-0.44, 0.34, 52],
  [-0.06, 0.4, 36],
  [0.3, 0.36, 48],
  [0.48, -0.26, 36],
  [-0.26, -0.34, 28],
] as const;

/** The place of a letter: the outer ones stand lower, and lean outwards. */
function onArch(i: number, count: number) {
  const fromMiddle = i - (count - 1) / 2;
  return { y: ((fromMiddle / count) * 2) ** 2 * 12, angle: -fromMiddle * 1.1 };
}

/** A ring of light that runs outwards again and again. */
function wave(size: number, after: number) {
  const ring = landingRing(size, '255,244,190').place({ scale: 0, opacity: 0 });
  const runs = sequence(scaleTo(0, 0.1), fadeTo(0, 255), parallel(scaleTo(2.1, 1, 1, sineOut), fadeTo(2.1, 0)));
  ring.run(sequence(delay(after), forever(runs)));
  return ring;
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

/** `bigWin(2360000, { above: wheel, below: '400 × 5.9 × 1000' })` */
export const bigWin = (value: number, look?: BigWinLook) => new BigWin(value, look);
