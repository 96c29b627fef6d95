// The seas of the game as a table: colours, ground, what grows there, and what else can be seen.
import type { Ctx } from '../paint';
import type { PictureName } from '../pictures';
import { crystals, fireMountain, pillar, pyramid, roots } from './scenery';
import { fromMiddle, type Ground, SEA_HEIGHT, SEA_WIDTH } from './water';

/** Picture (or kelp), hue, size, distance from the window's edge (negative: the right one), height of its foot. */
export type Growth = readonly [what: PictureName | 'kelp', hue: number, size: number, fromEdge: number, foot: number];

export interface Mood {
  /** From the surface down. */
  readonly water: readonly [string, string, string, string];
  /** "red,green,blue" of the sun, how strong it is, and how far it stands from the middle. */
  readonly light?: string;
  readonly sunlight?: number;
  readonly sun?: number;
  /** Top and foot of the far and of the near reef. */
  readonly far: readonly [string, string];
  readonly near: readonly [string, string];
  readonly sand?: readonly string[];
  readonly ground?: Ground;
  readonly growth: readonly Growth[];
  /** Colours everything that grows, so that it lies as deep as the water. */
  readonly tint?: number;
  readonly kelp?: number;
  /** Painted in front of the reefs. */
  readonly more?: (ctx: Ctx) => void;
}

const BLUE_WATER = ['#55e2fa', '#39d2f2', '#1487d0', '#0a3a78'] as const;
const [LEFT, RIGHT, MIDDLE] = [0, SEA_WIDTH, SEA_WIDTH / 2];

/** Draws something at both sides, mirrored; x runs from the edge of the field inwards. */
function onBothSides(ctx: Ctx, draw: (seed: number) => void) {
  for (const side of [1, -1]) {
    ctx.save();
    ctx.translate(side > 0 ? LEFT : RIGHT, 0);
    ctx.scale(side, 1);
    draw(side + 5);
    ctx.restore();
  }
}

/** From the edge of the painting to the edge of the field. */
const BEYOND = (SEA_WIDTH - 1136) / 2;

const DEEP_REEF: readonly Growth[] = [
  ['kelp', 0, 84, 60, -14],
  ['coral', 200, 112, 14, 60],
  ['coral', 300, 104, 205, -16],
  ['coral', 20, 68, 268, -18],
  ['kelp', 0, 78, -70, -14],
  ['coral', 330, 112, -16, 62],
  ['coral', 290, 92, -206, -18],
  ['kelp', 0, 60, -262, -22],
];

const BRIGHT_REEF: readonly Growth[] = [
  ['kelp', 0, 80, 26, 60],
  ['coral', 290, 190, 66, 58],
  ['coral', 0, 150, 176, 30],
  ['coral', 170, 84, 262, 26],
  ['rock', 190, 92, 20, 2],
  ['kelp', 0, 80, -22, 60],
  ['coral', 320, 200, -64, 56],
  ['coral', 20, 140, -174, 30],
  ['coral', 190, 80, -260, 26],
  ['rock', 190, 84, -16, 0],
];

const DUNES: Ground = (x) => 578 + Math.sin(x / 120) * 10 - fromMiddle(x) ** 3 * 30;

/** Pyramids far behind, and pillars that have stood before them. */
function ruins(ctx: Ctx, sunken: string[], stone: string[]) {
  pyramid(ctx, MIDDLE - 300, 580, 210, sunken);
  pyramid(ctx, MIDDLE - 110, 582, 120, sunken);
  pyramid(ctx, MIDDLE + 330, 580, 170, sunken);
  for (const [x, height, turn] of [
    [-520, 190, 0],
    [-440, 120, 0.05],
    [470, 210, 0],
    [556, 150, -0.06],
    [404, 90, 0.1],
  ] as const) {
    pillar(ctx, MIDDLE + x, 588, height, stone, turn);
  }
}

export const MOODS = {
  /** Where the game begins: a reef above a beach of sand. */
  reef: {
    water: BLUE_WATER,
    far: ['#2b9bdc', '#1466b0'],
    near: ['#1f86b8', '#0e4d93'],
    sand: ['#ffeaae', '#f3c873', '#c98d4c'],
    ground: (x) => 566 + Math.sin(x / 190 + 0.6) * 10 - fromMiddle(x) ** 2.4 * 46,
    growth: BRIGHT_REEF,
    kelp: 0x52c8a8,
  },
  /** Calm ground for the rooms of the hall. */
  lagoon: {
    water: BLUE_WATER,
    far: ['#2a9fe0', '#1466b0'],
    near: ['#2088c8', '#0f58a0'],
    sand: ['#ffeaae', '#f3c873', '#c98d4c'],
    ground: (x) => 540 + Math.sin(x / 150) * 8 - fromMiddle(x) ** 3 * 20,
    growth: [
      ['coral', 290, 150, 40, 78],
      ['coral', 320, 150, -36, 78],
    ],
  },
  /** The classic table. */
  blue: {
    water: BLUE_WATER,
    sun: -68,
    far: ['#1f86d0', '#0b3f86'],
    near: ['#12599f', '#072c66'],
    growth: DEEP_REEF,
    tint: 0x8fc4f0,
    kelp: 0x2f9fc0,
  },
  coral: {
    water: ['#aef4ff', '#5ad8ee', '#3f8fd8', '#4a3a98'],
    light: '255,244,225',
    sun: 60,
    far: ['#7a9ae8', '#5a58b8'],
    near: ['#8a5ac0', '#4a2a86'],
    growth: [
      ['coral', 0, 210, 60, 30],
      ['coral', 40, 140, 190, -8],
      ['coral', 300, 100, 282, -14],
      ['coral', 330, 220, -70, 26],
      ['coral', 60, 130, -206, -10],
      ['coral', 280, 90, -290, -16],
    ],
    tint: 0xffe2f0,
  },
  abyss: {
    water: ['#2a6ab8', '#1c4a96', '#14286a', '#0a0f38'],
    light: '150,200,255',
    sunlight: 0.5,
    sun: -160,
    far: ['#1c3f8e', '#101f58'],
    near: ['#14225e', '#090d30'],
    growth: [
      ['coral', 240, 120, 30, 40],
      ['coral', 190, 90, 190, -14],
      ['coral', 200, 130, -40, 40],
      ['coral', 260, 84, -214, -14],
    ],
    tint: 0x7f9ae8,
    more: (ctx) =>
      onBothSides(ctx, (seed) =>
        crystals(ctx, [BEYOND - 40, BEYOND + 250, 650], 190, ['#a8fff4', '#3a9ad8', '#2a2a86'], seed),
      ),
  },
  glacier: {
    water: ['#8fd8f0', '#4fa8dc', '#2470b8', '#123a80'],
    light: '200,240,255',
    sunlight: 0.25,
    sun: 120,
    far: ['#5aa8d8', '#2f6cb4'],
    near: ['#4488c8', '#1f4c92'],
    growth: [],
    more: (ctx) =>
      onBothSides(ctx, (seed) => {
        crystals(ctx, [BEYOND - 240, BEYOND + 250, -14], -250, ['#ffffff', '#bfeeff', '#6ab4e8'], seed + 4);
        crystals(ctx, [BEYOND - 240, BEYOND + 330, 656], 260, ['#ffffff', '#9fe0fa', '#4a94d8'], seed);
      }),
  },
  jungle: {
    water: ['#e4f8a0', '#8ee0a0', '#2a9a88', '#0a4a50'],
    light: '255,255,190',
    sunlight: 0.6,
    sun: -120,
    far: ['#4ab890', '#1a7068'],
    near: ['#1f7a58', '#083a38'],
    growth: [
      ['kelp', 0, 110, 40, -14],
      ['kelp', 0, 90, 150, -20],
      ['kelp', 0, 70, 250, -40],
      ['kelp', 0, 110, -40, -14],
      ['kelp', 0, 90, -160, -20],
      ['kelp', 0, 70, -262, -40],
    ],
    kelp: 0x58c860,
    more: (ctx) =>
      onBothSides(ctx, (seed) => {
        roots(ctx, [BEYOND - 230, BEYOND + 330], 330, ['#2f6a3a', '#4a8a3a', '#1f5238'], seed);
      }),
  },
  desert: {
    water: ['#c4fbe4', '#62e0d8', '#1fa4b8', '#1a6a8a'],
    light: '255,250,200',
    sunlight: 0.7,
    sun: 90,
    far: ['#4ac0c0', '#2a8a9a'],
    near: ['#3aa0a4', '#2a7a84'],
    sand: ['#ffe9b0', '#eebf74', '#b8803f'],
    ground: DUNES,
    growth: [
      ['coral', 60, 96, 30, 66],
      ['coral', 30, 96, -40, 62],
    ],
    tint: 0xffe8c0,
    more: (ctx) => ruins(ctx, ['#9ae0cc', '#4ab4b0', '#3a98a4', '#2a8090'], ['#d8e8c0', '#5aa098']),
  },
  /** The same when its queen is there: the sun goes down over the dunes. */
  sundown: {
    water: ['#ffe9a0', '#ffb347', '#d8642a', '#6a1f3c'],
    light: '255,236,170',
    sun: -40,
    far: ['#e08a3a', '#a8482c'],
    near: ['#c0602c', '#7a2c30'],
    sand: ['#ffe39a', '#f0a94e', '#a85a2a'],
    ground: DUNES,
    growth: [],
    more: (ctx) => ruins(ctx, ['#ffd884', '#d8863a', '#b05a2c', '#8a3c2c'], ['#ffe0a0', '#a85a34']),
  },
  /** A tide of violet light. */
  dusk: {
    water: ['#ffc4e8', '#e07ae0', '#7a3ac8', '#2a1468'],
    light: '255,225,240',
    sun: 0,
    far: ['#9a50d0', '#5a2aa0'],
    near: ['#6a2ea8', '#280f60'],
    growth: DEEP_REEF,
    tint: 0xe0a8ff,
    kelp: 0x9a60d8,
  },
  /** Where the great beasts come up. */
  fire: {
    water: ['#ffb070', '#d85a4a', '#7a1f4a', '#240a2c'],
    light: '255,220,160',
    sunlight: 0.8,
    far: ['#a83a4a', '#5a1a3c'],
    near: ['#5a1a34', '#1c0618'],
    growth: [
      ['coral', 30, 112, 14, 50],
      ['coral', 40, 100, 205, -16],
      ['coral', 20, 112, -16, 52],
      ['coral', 50, 92, -206, -18],
    ],
    tint: 0xc88078,
    more: (ctx) => {
      fireMountain(ctx, MIDDLE - 400, SEA_HEIGHT - 8, 230);
      fireMountain(ctx, MIDDLE + 430, SEA_HEIGHT - 8, 180);
    },
  },
} satisfies Record<string, Mood>;

export type MoodName = keyof typeof MOODS;
