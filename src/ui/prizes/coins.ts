// Coins that turn, and heaps of them.
import { Rectangle, Texture } from 'pixi.js';
import { Component } from '../../engine/component';
import { DEGREE } from '../../engine/geometry';
import { Picture } from '../../engine/picture';
import { platform } from '../../engine/platform';
import { Sprite } from '../../engine/sprite';
import { face } from '../basics';
import { collage, stamp } from '../collage';
import { type Ctx, fillCircle, fillEllipse, once, unevenStops } from '../paint';

/** Pictures of half a turn; the other half looks the same. */
const TURNS = 16;
const COLUMNS = 4;
const [SIZE, CELL] = [64, 84];

/** The whole turn of a coin on one sheet. */
export const coinTurn = once((): readonly Picture[] => {
  const sheet = collage(CELL * COLUMNS, CELL * (TURNS / COLUMNS), 0, (ctx) => {
    for (let i = 0; i < TURNS; i++) {
      ctx.save();
      ctx.translate(((i % COLUMNS) + 0.5) * CELL, (Math.floor(i / COLUMNS) + 0.5) * CELL);
      paintCoin(ctx, SIZE, Math.cos((i / TURNS) * 180 * DEGREE));
      ctx.restore();
    }
  });
  return Array.from({ length: TURNS }, (_, i) => {
    const frame = new Rectangle((i % COLUMNS) * CELL, Math.floor(i / COLUMNS) * CELL, CELL, CELL);
    return new Picture(new Texture({ source: sheet.texture.source, frame }), (CELL - SIZE) / 2);
  });
});

/** Seen from the front at 1 and -1, from its edge at 0; light falls from the upper left. */
function paintCoin(ctx: Ctx, size: number, turn: number) {
  const radius = size / 2;
  const narrow = Math.max(0.1, Math.abs(turn));
  const thickness = size * 0.13 * Math.sqrt(1 - narrow * narrow) * (turn < 0 ? -1 : 1);
  const upright = ctx.createLinearGradient(0, -radius, 0, radius);
  const edge = unevenStops(upright, { 0: '#ffe07a', 0.35: '#f0a526', 1: '#a85c08' });
  for (let depth = 1; depth >= 0; depth -= 0.06) {
    const x = thickness * (depth - 0.5);
    fillEllipse(ctx, x, 0, radius * 0.87 * narrow, radius * 0.87, depth > 0.9 ? '#8a4a06' : edge);
  }
  ctx.translate(-thickness / 2, 0);
  ctx.scale(narrow, 1);
  stamp(ctx, 'coin', 0, 0, size);
  ctx.globalCompositeOperation = 'source-atop'; // light and shade only on the coin
  const [light, clear, shade] = ['rgba(255,255,230,.75)', 'rgba(255,255,230,0)', 'rgba(150,60,0,.35)'];
  const slanting = ctx.createLinearGradient(-radius, -radius, radius, radius);
  fillCircle(ctx, 0, 0, radius * 0.9, unevenStops(slanting, { 0: light, 0.42: clear, 0.62: clear, 1: shade }));
}

class Turning extends Component {
  private turn = platform.random();

  /** Turns a second. */
  constructor(private readonly speed: number) {
    super();
  }

  override update(dt: number) {
    this.turn = (this.turn + this.speed * dt) % 1;
    (this.node as Sprite).picture = coinTurn()[Math.floor(this.turn * TURNS) % TURNS]!;
  }
}

/** A coin that turns, for whatever flies; speed 0 shows its face and costs nothing. */
export function coin(size: number, speed = 1.4) {
  const one = new Sprite(coinTurn()[0]!, [size, size]);
  if (speed) one.addComponent(new Turning(speed)).update(0);
  return one;
}

/** Coins lying on one another: middle, foot, width and how many. */
function paintStack(ctx: Ctx, x: number, foot: number, width: number, count: number) {
  const [radius, flat, step] = [width / 2, 0.36, width * 0.125];
  fillEllipse(ctx, x, foot + 2, radius * 1.12, radius * flat * 1.2, 'rgba(60,30,0,.28)');
  for (let i = 0; i < count; i++) {
    const [aside, y] = [x + Math.sin(i * 2.3) * width * 0.025, foot - i * step];
    fillEllipse(ctx, aside, y, radius, radius * flat, '#8a4a06');
    fillEllipse(ctx, aside, y - 1.2, radius * 0.98, radius * flat, '#e0901c');
    fillEllipse(ctx, aside, y - step * 0.72, radius * 0.98, radius * flat, '#ffd75e');
  }
  ctx.save();
  ctx.translate(x + Math.sin((count - 1) * 2.3) * width * 0.025, foot - (count - 1) * step - step * 0.8);
  ctx.scale(1, flat);
  stamp(ctx, 'coin', 0, 0, width * 1.14);
  ctx.restore();
}

/** Right, up and size of coins that stand in front; stacks as `paintStack` takes them, from the back. */
const HEAPS = {
  few: {
    stacks: [[74, 74, 40, 2]],
    coins: [
      [28, 40, 44],
      [56, 32, 54],
    ],
  },
  some: {
    stacks: [
      [68, 74, 40, 8],
      [32, 76, 40, 5],
    ],
    coins: [[54, 62, 40]],
  },
  many: {
    stacks: [
      [50, 62, 34, 10],
      [78, 72, 34, 7],
      [22, 72, 34, 6],
      [50, 78, 34, 5],
    ],
    coins: [
      [28, 68, 30],
      [76, 70, 30],
    ],
  },
  bag: {
    stacks: [
      [14, 78, 26, 2],
      [87, 78, 26, 3],
    ],
    coins: [
      [28, 72, 28],
      [72, 74, 26],
    ],
  },
} as const;

const heapFace = once((kind: keyof typeof HEAPS) =>
  collage(
    100,
    86,
    6,
    (ctx) => {
      const { stacks, coins } = HEAPS[kind];
      if (kind === 'bag') stamp(ctx, 'moneyBag', 50, 41, 82);
      for (const [x, foot, width, count] of stacks) paintStack(ctx, x, foot, width, count);
      for (const [x, y, size] of coins) {
        fillCircle(ctx, x, y + 1.2, size * 0.45, '#7a3a04');
        stamp(ctx, 'coin', x, y, size);
      }
    },
    3,
  ),
);

/** Coins in a heap: `few` is a handful, `bag` a full bag between coins. */
export const coinHeap = (kind: keyof typeof HEAPS, width: number) => face(heapFace(kind), [width, width * 0.86]);
