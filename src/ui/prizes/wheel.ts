// Lucky wheels: one ring of fields or two, lamps round the rim, and a pointer above.
import { type Ease, easeOut } from '#engine/ease';
import { DEGREE } from '#engine/geometry';
import { call, paced, rotateTo, sequence } from '#engine/motion';
import { type Item, Node, nodeOf } from '#engine/node';
import { Label } from '#engine/text/label';
import { face } from '../basics';
import { styled, text } from '../letters';
import { sparkle } from '../marks';
import { glowing, moving } from '../moves';
import {
  BRONZE,
  type Ctx,
  evenStops,
  type Fill,
  fillCircle,
  fillEllipse,
  once,
  painted,
  radialGradient,
  verticalGradient,
  wash,
  withShadow,
} from '../paint';
import { blinking } from './lamps';

/** Light rim and dark hub of the fields, in turn. */
const PALETTES = {
  bright: [
    ['#ff6b7a', '#c5173f'],
    ['#4fc3ff', '#1260c4'],
    ['#c58bff', '#6a2bd0'],
    ['#ffb04a', '#e0600a'],
    ['#5fe0b0', '#0d8f6c'],
    ['#ff8ad0', '#c22a8c'],
  ],
  night: [
    ['#3a49b8', '#1d2470'],
    ['#6a3bb0', '#3a1a70'],
  ],
} as const;
type Palette = keyof typeof PALETTES;
const WON = ['#fff27a', '#ffa012'] as const;
/** A field that pays the most is of polished gold, from one side to the other, with a line around it. */
const CROWNED = ['#e08a10', '#ffd24a', '#fffbd0', '#ffd24a', '#e08a10'] as const;
const CROWNED_LINE = { colour: '#7a0f1e', inside: 4, narrower: 1.1 };
/** Its digits are so many times as large, and so wide, as parts of the field; they stand at its rim, where it is widest. */
const CROWNED_DIGITS = { grows: 1.15, wide: 0.96, fromRim: 0.96 };
/** The same for all others beside them. */
const OTHER_DIGITS = { grows: 0.84, wide: 0.8, fromRim: 0.8 };
/** How much larger one of them is when it has won: it stays clear of the golden one. */
const WON_BESIDE_CROWNED = 1.08;
/** Stars twinkle in it: at these parts of its width, and of the way from the hub to the rim. */
const TWINKLES = [
  [-0.2, 0.42],
  [0.16, 0.3],
  [0.02, 0.56],
] as const;
/** Over a field that can't win. */
const SHUT = 'rgba(14,10,44,.78)';
/** How much is seen of what stands there. */
const SHUT_OPACITY = 110;

/** Whole turns before a ring stops. */
const TURNS = 5;
/** How it slows down. */
const SLOWING = easeOut(3.2);
/** Round the rim. */
const LAMPS = 24;
/** Seconds until the other half of the lamps lights up. */
const BLINK = 0.35;

/** Light and dark go round the rim, as on turned metal. */
function polishedGold(ctx: Ctx) {
  const colours = ['#fff6c0', '#ffc23d', '#c06a0c', '#ffd764', '#fff6c0', '#e8951c', '#b8600a', '#ffc23d', '#fff6c0'];
  return evenStops(ctx.createConicGradient(-2.2, 0, 0), colours);
}

const paintRound = (radius: number, margin: number, draw: (ctx: Ctx) => void) =>
  painted(radius * 2, radius * 2, margin, (ctx) => {
    ctx.translate(radius, radius);
    draw(ctx);
  });

const rimFace = once((radius: number) =>
  paintRound(radius, 40, (ctx) => {
    withShadow(ctx, 'rgba(0,0,20,.7)', 20, 7, () => fillCircle(ctx, 0, 0, radius, BRONZE));
    fillCircle(ctx, 0, 0, radius - 2.5, polishedGold(ctx));
  }),
);

/** Half of the lamps shine white, the others red; the second face has them the other way round. */
const lampsFace = once((radius: number, odd: boolean) =>
  paintRound(radius, 8, (ctx) => {
    for (let i = 0; i < LAMPS; i++) {
      const angle = ((i + 0.5) * 2 * Math.PI) / LAMPS;
      const x = Math.cos(angle) * (radius - 12);
      const y = Math.sin(angle) * (radius - 12);
      const white = (i % 2 === 1) === odd;
      const light = white ? 'rgba(255,255,210,.95)' : 'rgba(255,90,120,.8)';
      wash(ctx, [x - 18, y - 18, 36, 36], radialGradient(ctx, x, y, 0, 17, light, 'rgba(255,200,80,0)'));
      fillCircle(ctx, x, y, 7.2, '#6b2a00');
      const bulb = radialGradient(ctx, x - 1, y - 1.5, 0, 6.5, '#fff', white ? '#fff2a0' : '#ff4f6d');
      fillCircle(ctx, x, y, 5.8, bulb);
    }
  }),
);

/** One field of a ring, its middle on top. */
function paintField(ctx: Ctx, fields: number, rim: number, hub: number, fill: Fill) {
  const half = Math.PI / fields;
  ctx.fillStyle = fill;
  ctx.beginPath();
  ctx.arc(0, 0, rim, -Math.PI / 2 - half, -Math.PI / 2 + half);
  ctx.arc(0, 0, hub, -Math.PI / 2 + half, -Math.PI / 2 - half, true);
  ctx.fill();
}

const ringFace = once((fields: number, rim: number, hub: number, palette: Palette) =>
  paintRound(rim, 4, (ctx) => {
    const colours = PALETTES[palette];
    fillCircle(ctx, 0, 0, rim + 2, BRONZE);
    for (let i = 0; i < fields; i++) {
      // the last field must not look like the first
      const clash = i === fields - 1 && i % colours.length === 0;
      const [light, dark] = colours[clash ? 1 : i % colours.length]!;
      ctx.save();
      ctx.rotate((i * 2 * Math.PI) / fields);
      paintField(ctx, fields, rim, hub, radialGradient(ctx, 0, 0, hub, rim, dark, light));
      ctx.restore();
    }
    for (let i = 0; i < fields; i++) {
      ctx.save();
      ctx.rotate(((i + 0.5) * 2 * Math.PI) / fields);
      wash(ctx, [-2, -rim, 4, rim - hub], '#8a4a06');
      wash(ctx, [-1, -rim, 2, rim - hub], '#ffe27a');
      ctx.restore();
    }
    fillCircle(ctx, 0, 0, hub + 1.5, BRONZE);
    fillCircle(ctx, 0, 0, hub, polishedGold(ctx));
  }),
);

const wonFace = once((fields: number, rim: number, hub: number) =>
  paintRound(rim, 0, (ctx) => {
    const [light, dark] = WON;
    paintField(ctx, fields, rim, hub, radialGradient(ctx, 0, 0, hub, rim, dark, light));
  }),
);

const crownedFace = once((fields: number, rim: number, hub: number) =>
  paintRound(rim, 0, (ctx) => {
    const { colour, inside, narrower } = CROWNED_LINE;
    const half = rim * Math.sin(Math.PI / fields);
    paintField(ctx, fields, rim, hub, colour);
    paintField(
      ctx,
      fields * narrower,
      rim - inside,
      hub + inside,
      evenStops(ctx.createLinearGradient(-half, 0, half, 0), CROWNED),
    );
  }),
);

const shutFace = once((fields: number, rim: number, hub: number) =>
  paintRound(rim, 0, (ctx) => paintField(ctx, fields, rim, hub, SHUT)),
);

const hubFace = once((radius: number) =>
  paintRound(radius, 4, (ctx) => {
    fillCircle(ctx, 0, 0, radius + 3, BRONZE);
    fillCircle(ctx, 0, 0, radius + 1, polishedGold(ctx));
    fillCircle(ctx, 0, 0, radius - 7, BRONZE);
    fillCircle(ctx, 0, 0, radius - 9, radialGradient(ctx, -8, -14, 2, radius, '#ff9a7a', '#e0303c', '#8a0f2a'));
    fillEllipse(ctx, 0, -radius * 0.42, radius * 0.5, radius * 0.24, 'rgba(255,255,255,.35)');
  }),
);

/** The drop that points at the field that has won. */
const pointerFace = once(() =>
  painted(56, 74, 18, (ctx) => {
    const drop = (inset: number, fill: Fill) => {
      const [left, right, tip] = [4 + inset, 52 - inset, 70 - inset * 2.2];
      ctx.fillStyle = fill;
      ctx.beginPath();
      ctx.moveTo(28, tip);
      ctx.quadraticCurveTo(left, 38, left, 25);
      ctx.arc(28, 25, 24 - inset, Math.PI, 0);
      ctx.quadraticCurveTo(right, 38, 28, tip);
      ctx.fill();
    };
    withShadow(ctx, 'rgba(0,0,20,.7)', 10, 5, () => drop(0, BRONZE));
    drop(2.5, verticalGradient(ctx, 0, 70, '#fff6c0', '#ffc23d', '#c06a0c'));
    drop(8, '#7a0f1e');
    drop(9.5, verticalGradient(ctx, 6, 56, '#ff8a7a', '#e0203c', '#a00c2c'));
    fillEllipse(ctx, 21, 18, 7, 4.5, 'rgba(255,255,255,.7)', -0.6);
  }),
);

export interface SpinLook {
  readonly turns?: number;
  readonly ease?: Ease;
  /** How many times as fast it turns; it may change meanwhile. */
  readonly pace?: () => number;
}

const evenly = () => 1;

export type WheelField = string | number | Item;
const isPlain = (field: WheelField) => typeof field === 'string' || typeof field === 'number';

/** Width of a digit, as a part of the letters' size. */
const DIGIT = 0.58;
/** Height of a letter with its border, likewise. */
const LETTER = 1.05;
/** Letters keep this much of a ring's width clear of its rims. */
const CLEAR = 0.05;
/** The number that has won is so much larger if its field has room for that. */
const WON_GROWS = 1.2;

/** One ring with its fields, which turn with it; the first stands on top at rest. */
export class WheelRing extends Node {
  readonly fields: Node[];
  private readonly light: Node;
  private readonly golden = new Node();
  private readonly shades = new Node();
  /** The field that is lit; -1 for none. */
  marked = -1;
  /** The fields that pay the most, if they stand out. */
  private crowned: readonly number[] = [];
  /** In narrow fields, numbers run outwards from the hub. Across it, nobody could read them on a phone. */
  private readonly runsOutwards: boolean;

  constructor(
    fields: readonly WheelField[],
    private readonly rim: number,
    private readonly hub: number,
    palette: Palette,
  ) {
    super();
    const count = fields.length;
    this.setSize(rim * 2, rim * 2);
    this.light = face(wonFace(count, rim, hub)).place({ name: 'light', active: false });
    this.add(face(ringFace(count, rim, hub, palette)), this.golden, this.shades, this.light);
    const along = rim - hub;
    const across = (2 * Math.PI * this.middle) / count;
    this.runsOutwards = fields.every(isPlain) && along > across * 1.3;
    const longest = Math.max(...fields.map((field) => (isPlain(field) ? String(field).length : 0)));
    // numbers that run outwards are so large that they just fit side by side where they begin
    const size = this.runsOutwards
      ? (this.outside * 2 * Math.PI) / (count * LETTER + 2 * Math.PI * DIGIT * longest)
      : Math.min(along * 0.6, across * 0.5);
    const maxWidth = this.runsOutwards ? along * (1 - 2 * CLEAR) : across * 0.81;
    this.fields = fields.map((field) =>
      isPlain(field) ? text(field, size, { style: 'white', maxWidth }) : nodeOf(field),
    );
    this.add(...this.fields);
    for (const i of this.fields.keys()) this.seat(i);
  }

  private get middle() {
    return (this.rim + this.hub) / 2 + (this.rim - this.hub) * 0.04;
  }

  /** Where numbers end that run outwards. */
  private get outside() {
    return this.rim - (this.rim - this.hub) * CLEAR;
  }

  /** Puts a field's content in its place. */
  private seat(i: number) {
    const node = this.fields[i]!;
    const turn = (i * 360) / this.fields.length;
    node.angle = this.runsOutwards ? 90 - turn : -turn;
    this.standAt(i, this.runsOutwards ? this.outside - node.width / 2 : this.middle);
  }

  /** So far from the middle of the wheel. */
  private standAt(i: number, away: number) {
    const turn = ((i * 360) / this.fields.length) * DEGREE;
    this.fields[i]!.at(Math.sin(turn) * away, Math.cos(turn) * away);
  }

  /** Turns until a field stands below the pointer; so many whole turns first, clockwise if they are negative. */
  spinTo(
    field: number,
    seconds = 4,
    then?: () => void,
    { turns = -TURNS, ease = SLOWING, pace = evenly }: SpinLook = {},
  ) {
    this.mark(-1);
    this.stop();
    this.angle %= 360;
    const goal = (field * 360) / this.fields.length + 360 * turns;
    const settle = call(() => {
      this.angle = goal % 360;
      this.mark(field);
      then?.();
    });
    this.run(sequence(paced(pace, rotateTo(seconds, goal, ease)), settle));
  }

  /** Darkens all fields but the one that has won, if any has. */
  shut() {
    this.shades.clear();
    this.fields.forEach((node, i) => {
      const isShut = node instanceof Label && i !== this.marked;
      node.opacity = isShut ? SHUT_OPACITY : 255;
      if (!isShut) return;
      const shade = face(shutFace(this.fields.length, this.rim, this.hub));
      this.shades.add(shade.place({ angle: (-i * 360) / this.fields.length }));
    });
  }

  /**
   * Lets the fields stand out that pay the most, if there are any. All others are written in letters of one size: long numbers, which pay
   * more, must not be smaller than short ones. It is for wide fields with numbers.
   */
  crown(...crowned: readonly number[]) {
    this.crowned = crowned;
    const count = this.fields.length;
    const labels = this.fields as Label[];
    const longest = Math.max(...labels.map(({ text }, i) => (crowned.includes(i) ? 0 : text.length)));
    for (const [i, label] of labels.entries()) {
      const isCrowned = crowned.includes(i);
      const { grows, wide, fromRim } = isCrowned ? CROWNED_DIGITS : OTHER_DIGITS;
      const away = this.rim - label.style.size * fromRim;
      const width = ((2 * Math.PI * away) / count) * wide;
      const digits = isCrowned ? label.text.length : longest;
      const size = Math.min(label.style.size * grows, width / (digits * DIGIT));
      label.maxWidth = width;
      label.style = styled(isCrowned ? 'bigWin' : 'white', size);
      this.standAt(i, away);
    }
    const long = this.rim - this.hub;
    for (const field of crowned) {
      const ground = new Node().add(face(crownedFace(count, this.rim, this.hub)));
      for (const [i, [aside, out]] of TWINKLES.entries()) {
        const star = moving(sparkle(long * 0.13), glowing(1.1 + i * 0.37));
        ground.put(star).at(aside * long, this.hub + out * long);
      }
      this.golden.put(ground).angle = (-field * 360) / count;
    }
  }

  /** Lights up a field; -1 for none. */
  mark(field: number) {
    this.marked = field;
    this.light.active = field >= 0;
    this.light.angle = (-field * 360) / this.fields.length;
    const usual = this.runsOutwards ? 1 : WON_GROWS;
    const grown = this.crowned.length ? WON_BESIDE_CROWNED : usual;
    this.fields.forEach((node, i) => {
      if (!(node instanceof Label)) return;
      const won = i === field;
      const isCrowned = this.crowned.includes(i);
      const { size } = node.style;
      node.style = won
        ? { ...styled('white', size), fill: ['#a80016'], strokes: [['#fffbe0', size * 0.24]], digits: undefined }
        : styled(isCrowned ? 'bigWin' : 'white', size);
      node.place({ scale: won && !isCrowned ? grown : 1, z: won ? 2 : Number(isCrowned) });
    });
  }
}

/** Its first ring is the outer one; `hub` takes what stands in the middle. */
export class Wheel extends Node {
  readonly rings: readonly WheelRing[];
  readonly hub = new Node();
  readonly pointer: Node;

  /** `meet` and `hub`: where its rings meet, and how large its middle is, as parts of the radius. */
  constructor(radius: number, rings: readonly (readonly WheelField[])[], { meet = 0.615, hub = 0.315 } = {}) {
    super();
    this.setSize(radius * 2, radius * 2);
    const [outer, inner] = rings;
    const heart = Math.round(radius * hub);
    const border = inner ? Math.round(radius * meet) : heart;
    const first = new WheelRing(outer ?? [], radius - 23, border, 'bright');
    const second = inner && new WheelRing(inner, border - 8, heart, 'night');
    this.rings = second ? [first, second] : [first];
    const lamps = [true, false].map((odd) => lampsFace(radius, odd));
    this.pointer = face(pointerFace()).at(0, radius, { name: 'pointer', scale: Math.min(0.9, radius / 200) });
    this.add(
      face(rimFace(radius)),
      ...this.rings,
      blinking(lamps, BLINK),
      face(hubFace(heart)),
      this.hub,
      this.pointer,
    );
  }
}

/** `wheel(184, [['400', '60', …], ['×5.9', …]])`; then `rings[0].spinTo(3)`. */
export const wheel = (...look: ConstructorParameters<typeof Wheel>) => new Wheel(...look);
