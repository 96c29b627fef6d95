// Lucky wheels: one ring of fields or two, lamps round the rim, and a pointer above.
import { type Ease, easeOut } from '#engine/ease';
import { DEGREE } from '#engine/geometry';
import { call, rotateTo, sequence } from '#engine/motion';
import { type Item, Node, nodeOf } from '#engine/node';
import { Label } from '#engine/text/label';
import { face } from '../basics';
import { styled, text } from '../letters';
import { pill } from '../marks';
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
}

export type WheelField = string | number | Item;
const isPlain = (field: WheelField) => typeof field === 'string' || typeof field === 'number';

/** Width of a digit, as a part of the letters' size. */
const DIGIT = 0.58;
/** Height of a letter with its border, likewise. */
const LETTER = 1.05;
/** Letters keep this much of a ring's width clear of its rims. */
const CLEAR = 0.05;
/** The number that has won is so much larger. */
const WON_GROWS = 1.2;

/** One ring with its fields, which turn with it; the first stands on top at rest. */
export class WheelRing extends Node {
  readonly fields: Node[];
  private readonly light: Node;
  /** Behind a number that is wider than its field, once it has won. */
  private readonly plate = new Node().place({ z: 1 });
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
    this.add(face(ringFace(count, rim, hub, palette)), this.light, this.plate);
    const along = rim - hub;
    const across = (2 * Math.PI * this.middle) / count;
    this.runsOutwards = fields.every(isPlain) && along > across * 1.5;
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
    this.fields.forEach((_, i) => void this.seat(i));
  }

  private get middle() {
    return (this.rim + this.hub) / 2 + (this.rim - this.hub) * 0.04;
  }

  /** Where numbers end that run outwards. */
  private get outside() {
    return this.rim - (this.rim - this.hub) * CLEAR;
  }

  /** Puts a field's content in its place; one that has won stands upright below the pointer. */
  private seat(i: number, isUpright = !this.runsOutwards) {
    const node = this.fields[i]!;
    const turn = (i * 360) / this.fields.length;
    const away = isUpright ? this.middle : this.outside - node.width / 2;
    const angle = isUpright ? -turn : 90 - turn;
    return node.at(Math.sin(turn * DEGREE) * away, Math.cos(turn * DEGREE) * away, { angle });
  }

  /** Turns until a field stands below the pointer; so many whole turns first, clockwise if they are negative. */
  spinTo(field: number, seconds = 4, then?: () => void, { turns = -TURNS, ease = SLOWING }: SpinLook = {}) {
    this.mark(-1);
    this.stop();
    this.angle %= 360;
    const goal = (field * 360) / this.fields.length + 360 * turns;
    const settle = call(() => {
      this.angle = goal % 360;
      this.mark(field);
      then?.();
    });
    this.run(sequence(rotateTo(seconds, goal, ease), settle));
  }

  /** Lights up a field; -1 for none. */
  mark(field: number) {
    this.light.active = field >= 0;
    this.light.angle = (-field * 360) / this.fields.length;
    this.plate.clear();
    this.fields.forEach((node, i) => {
      if (!(node instanceof Label)) return;
      const won = i === field;
      const { size } = node.style;
      node.style = won
        ? { ...styled('white', size), fill: ['#a80016'], strokes: [['#fffbe0', size * 0.24]], digits: undefined }
        : styled('white', size);
      node.place({ scale: won ? WON_GROWS : 1, z: won ? 2 : 0 });
      if (!this.runsOutwards) return;
      const { x, y, angle } = this.seat(i, won);
      if (!won) return;
      const room = [node.width * WON_GROWS + size * 0.7, size * 1.6] as const;
      this.plate.add(
        pill(room, { fill: WON[1], line: '#fffbe0', lineWidth: 4, radius: size * 0.4 }).at(x, y, { angle }),
      );
    });
  }
}

/** Its first ring is the outer one; `hub` takes what stands in the middle. */
export class Wheel extends Node {
  readonly rings: readonly WheelRing[];
  readonly hub = new Node();
  readonly pointer: Node;

  /** `middle`: where its rings meet, as a part of the radius. */
  constructor(radius: number, rings: readonly (readonly WheelField[])[], middle = 0.615) {
    super();
    this.setSize(radius * 2, radius * 2);
    const [outer, inner] = rings;
    const heart = Math.round(radius * 0.315);
    const border = inner ? Math.round(radius * middle) : heart;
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
