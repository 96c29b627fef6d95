// Coins that turn, heaps of them, and the chests that hold them.
import { Rectangle, Texture } from 'pixi.js';
import { Component } from '../engine/component';
import { DEGREE } from '../engine/geometry';
import { Picture } from '../engine/picture';
import { platform } from '../engine/platform';
import { Sprite } from '../engine/sprite';
import { face } from './basics';
import { collage, stamp } from './collage';
import { type Ctx, fillBox, fillCircle, fillEllipse, once, verticalGradient, wash, withShadow } from './paint';

// ── coins ──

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
  const edge = ctx.createLinearGradient(0, -radius, 0, radius);
  for (const [place, colour] of [
    [0, '#ffe07a'],
    [0.35, '#f0a526'],
    [1, '#a85c08'],
  ] as const) {
    edge.addColorStop(place, colour);
  }
  for (let depth = 1; depth >= 0; depth -= 0.06) {
    const x = thickness * (depth - 0.5);
    fillEllipse(ctx, x, 0, radius * 0.87 * narrow, radius * 0.87, depth > 0.9 ? '#8a4a06' : edge);
  }
  ctx.translate(-thickness / 2, 0);
  ctx.scale(narrow, 1);
  stamp(ctx, 'coin', 0, 0, size);
  ctx.globalCompositeOperation = 'source-atop'; // light and shade only on the coin
  const shine = ctx.createLinearGradient(-radius, -radius, radius, radius);
  for (const [place, colour] of [
    [0, 'rgba(255,255,230,.75)'],
    [0.42, 'rgba(255,255,230,0)'],
    [0.62, 'rgba(255,255,230,0)'],
    [1, 'rgba(150,60,0,.35)'],
  ] as const) {
    shine.addColorStop(place, colour);
  }
  ctx.beginPath();
  ctx.arc(0, 0, radius * 0.9, 0, Math.PI * 2);
  ctx.fillStyle = shine;
  ctx.fill();
}

/** Shows one frame after the other; turns a second. */
class Turning extends Component {
  private turn = platform.random();

  constructor(public speed: number) {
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

// ── chests ──

/** Light, middle and dark wood. */
const CHESTS = {
  wood: ['#ffb066', '#c75f1e', '#7d3210'],
  blue: ['#8fd4ff', '#2c7fe0', '#143f94'],
  violet: ['#e3a8ff', '#9440e0', '#4f1a94'],
} as const;
export type ChestColour = keyof typeof CHESTS;
export type ChestState = 'closed' | 'open' | 'full';

const INK = '#4a1c04';

/** Its pictures, for a chest that opens: `node.picture = chestFace('wood', 'full')`. */
export const chestFace = once((colour: ChestColour, state: ChestState) =>
  collage(
    100,
    84,
    16,
    (ctx) => {
      const [light, middle, dark] = CHESTS[colour];
      const open = state !== 'closed';
      const gilt = (top: number, bottom: number) => verticalGradient(ctx, top, bottom, '#fff6c0', '#ffc23d', '#c9760f');
      withShadow(ctx, 'rgba(0,10,40,.45)', 5, 3, () =>
        open ? fillBox(ctx, [2, 36, 96, 47], [8, 8, 14, 14], INK) : fillBox(ctx, [2, 4, 96, 79], [30, 30, 14, 14], INK),
      );
      if (open) {
        paintLid(ctx, gilt(-8, 30));
        if (state === 'full') paintHoard(ctx);
      } else {
        fillBox(ctx, [5.5, 7.5, 89, 38], [26, 26, 3, 3], verticalGradient(ctx, 6, 46, light, middle));
        fillBox(ctx, [15, 11, 70, 10], 8, 'rgba(255,255,255,.4)');
      }
      fillBox(ctx, [5.5, 44, 89, 35.5], [3, 3, 11, 11], verticalGradient(ctx, 42, 82, middle, dark));
      wash(ctx, [6, 61, 88, 2.4], 'rgba(0,0,0,.16)');
      // two bands, which run over the lid when it is closed
      for (const x of [18, 71]) {
        fillBox(ctx, [x - 1.5, open ? 44 : 7.5, 14, open ? 35 : 72], 2, INK);
        fillBox(ctx, [x, open ? 44 : 8, 11, open ? 35 : 71], 2, gilt(4, 82));
      }
      // rim and lock
      fillBox(ctx, [1.5, 39.5, 97, 12], 5, INK);
      fillBox(ctx, [3.5, 41.3, 93, 8.4], 3.6, gilt(40, 51));
      fillBox(ctx, [38, 36, 24, 25], [6, 6, 12, 12], INK);
      fillBox(ctx, [40.2, 38, 19.6, 20.6], [4.5, 4.5, 10, 10], gilt(36, 60));
      fillCircle(ctx, 50, 46, 3.4, INK);
      wash(ctx, [48.5, 46, 3, 8], INK);
    },
    3,
  ),
);

function paintLid(ctx: Ctx, gilt: CanvasGradient) {
  fillBox(ctx, [4, -12, 92, 46], [26, 26, 6, 6], INK);
  fillBox(ctx, [7.5, -8.5, 85, 40], [23, 23, 4, 4], gilt);
  fillBox(ctx, [14, -2, 72, 34], [17, 17, 2, 2], INK);
  fillBox(ctx, [16, 0, 68, 32], [15, 15, 2, 2], verticalGradient(ctx, 0, 32, '#d8485a', '#8a1c34'));
  wash(ctx, [16, 18, 68, 14], 'rgba(0,0,0,.28)');
  fillBox(ctx, [6, 28, 88, 17], 5, '#2a0f04');
}

function paintHoard(ctx: Ctx) {
  for (const [x, y, size, turn] of [
    [26, 26, 26, -17],
    [74, 26, 26, 23],
    [50, 16, 28, 6],
    [38, 20, 26, -11],
    [62, 20, 26, 17],
    [20, 34, 24, 0],
    [80, 34, 24, 0],
    [34, 33, 26, 11],
    [66, 33, 26, -11],
    [50, 29, 28, 0],
  ] as const) {
    fillCircle(ctx, x, y + 0.8, (size / 2) * 0.9, '#7a3a04');
    stamp(ctx, 'coin', x, y, size, { turn });
  }
}

/** A treasure chest as wide as `size`. */
export const chest = (size: number, colour: ChestColour = 'wood', state: ChestState = 'closed') =>
  face(chestFace(colour, state), [size, size * 0.84]);
