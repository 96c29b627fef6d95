// What hits hard: explosions of modelled puffs, lightning and warheads.
import { Animation, type Key, type Track } from '../engine/clips';
import { type Ease, quadOut } from '../engine/ease';
import { DEGREE } from '../engine/geometry';
import { call, delay, forever, sequence } from '../engine/motion';
import { Node } from '../engine/node';
import { type Picture, rowsFrom } from '../engine/picture';
import { platform } from '../engine/platform';
import { face, group } from './basics';
import PIECES from './cast/blasts/pieces.webp';
import { glow } from './marks';
import { moving } from './moves';
import { drawLine, once, painted, seededRandom, withShadow } from './paint';
import { icon } from './pictures';
import { coinTurn } from './prizes/coins';

/** Light of the flash; then what bursts, from its heart to its rim; and what flies out of it. */
const BLASTS = {
  fire: ['255,170,60', 0xfff3b8, 0xffd23d, 0xff7a1c, 0xd8341c, 'drop'],
  water: ['140,230,255', 0xffffff, 0xc4f6ff, 0x5cc8ff, 0x2a8ae8, 'drop'],
  gold: ['255,220,110', 0xfffae0, 0xffe88a, 0xffc23d, 0xe8901c, 'coin'],
  ice: ['200,245,255', 0xffffff, 0xe4fbff, 0xa8e6ff, 0x74b0f0, 'splinter'],
  sand: ['255,214,140', 0xfff0cc, 0xf2d090, 0xd9a65a, 0xa8743a, 'splinter'],
  dark: ['200,120,255', 0xffe8ff, 0xd88aff, 0x8a3ae8, 0x4a1c98, 'drop'],
} as const;
export type BlastKind = keyof typeof BLASTS;

/** Pieces of clay, as they lie on their sheet. */
const pieces = once(() => {
  const [puff, cloud, drop, splinter] = rowsFrom(PIECES, 4, 4, 64, 64);
  return { puff: puff!, cloud: cloud!, drop: drop!, splinter: splinter!, coin: coinTurn()[1]! };
});

/** From outside to inside: how many puffs, how far out, how large and which of the colours, as parts of the radius. */
const RINGS = [
  [6, 0.68, 0.96, 4],
  [4, 0.38, 0.9, 3],
  [2, 0.12, 0.78, 2],
  [1, 0, 0.5, 1],
] as const;
const FLIES = 6;

/** An explosion that plays whenever it appears. Whoever shows it hears from its `Animation` when it is over. */
export function blast(radius: number, kind: BlastKind = 'fire') {
  const look = BLASTS[kind];
  const node = group([radius * 2, radius * 2], glow(radius * 2.2, look[0], 1).place({ name: 'light' }));
  const tracks: Record<string, Track> = { light: { opacity: keys([0.1, 1], [0.5, 0]) } };
  const throwOut = (name: string, picture: Picture, size: number, colour: number, turn: number, track: Track) => {
    const piece = face(picture, [size, size]).place({ name, angle: turn });
    piece.tint = colour;
    node.add(piece);
    tracks[name] = track;
  };
  /** Two places on a way out of the middle. */
  const way = (direction: number, from: number, to: number, seconds: number) => ({
    x: keys([0, Math.cos(direction) * from], [seconds, Math.cos(direction) * to, quadOut]),
    y: keys([0, Math.sin(direction) * from], [seconds, Math.sin(direction) * to, quadOut]),
  });
  for (let i = 0; i < FLIES; i++) {
    const direction = ((i + platform.random() * 0.7) / FLIES) * 360;
    const reach = radius * (1.25 + platform.random() * 0.4);
    throwOut(`drop${i}`, pieces()[look[5]], radius * 0.34, look[5] === 'coin' ? 0xffffff : look[3], direction, {
      ...way(direction * DEGREE, radius * 0.3, reach, 0.56),
      scale: keys([0, 0.5], [0.12, 1], [0.34, 0.9], [0.56, 0]),
    });
  }
  RINGS.forEach(([count, out, large, colour], ring) => {
    const soon = ring * 0.05; // the heart goes first: what has been won there is to be seen
    for (let i = 0; i < count; i++) {
      const direction = ((i + ring / 3 + platform.random() * 0.5) / count) * 360 * DEGREE;
      const size = radius * large * (0.85 + platform.random() * 0.3);
      // the outer ones alternate, so that each can be told from its neighbours
      const shade = look[ring === 0 && i % 2 ? 3 : colour];
      throwOut(`puff${ring}${i}`, i % 2 ? pieces().cloud : pieces().puff, size, shade, platform.random() * 60 - 30, {
        ...way(direction, radius * out * 0.3, radius * out * 1.15, 0.5),
        scale: keys([0, 0.2], [0.13, 1.1, quadOut], [0.21, 0.97], [0.36 - soon, 0.78], [0.58 - soon, 0.1]),
        opacity: keys([0.47 - soon, 1], [0.58 - soon, 0]),
      });
    }
  });
  return moving(node, tracks, { loop: false });
}

const keys = (...all: Key[]) => all;

/** One that leaves by itself. */
export function explosion(radius: number, kind?: BlastKind) {
  const node = blast(radius, kind);
  node.get(Animation)!.once('finished', () => node.destroy());
  return node;
}

// ── lightning ──

const BOLT = [320, 70] as const;

const boltFace = once((form: number, colour: string) =>
  painted(...BOLT, 8, (ctx) => {
    const random = seededRandom(form * 7 + 1);
    const [length, height] = BOLT;
    const zigzag = (from: number, to: number, y: number, wild: number) => {
      const steps = Math.max(3, Math.round((to - from) / 26));
      return Array.from({ length: steps + 1 }, (_, i) => {
        const calm = i === 0 || (i === steps && to === length) ? 0 : 1;
        return `${i ? 'L' : 'M'}${from + ((to - from) * i) / steps} ${y + (random() - 0.5) * wild * calm}`;
      }).join(' ');
    };
    const main = zigzag(0, length, height / 2, 44);
    const side = `${zigzag(70, 150, 22, 26)} ${zigzag(190, 270, 50, 26)}`;
    withShadow(ctx, `rgb(${colour})`, 9, 0, () => drawLine(ctx, main, [`rgba(${colour},.75)`, 9]));
    drawLine(ctx, side, [`rgba(${colour},.7)`, 4], ['#fff', 1.4]);
    drawLine(ctx, main, ['#fff', 3.6]);
  }),
);

/** A bolt from one place to another; it flickers until it is destroyed. */
export function lightning(from: readonly [number, number], to: readonly [number, number], colour = '130,190,255') {
  const [across, up] = [to[0] - from[0], to[1] - from[1]];
  const length = Math.hypot(across, up);
  const bolt = face(boltFace(0, colour), [length, Math.min(BOLT[1], 24 + length * 0.14)]);
  bolt.setAnchor(0, 0.5);
  const change = call(() => {
    bolt.picture = boltFace(Math.floor(platform.random() * 4), colour);
    bolt.scaleY = platform.random() < 0.5 ? 1 : -1;
  });
  bolt.run(forever(sequence(change, delay(0.06))));
  return bolt.at(...from, { angle: Math.atan2(up, across) / DEGREE });
}

/** Holds its value until the next key. */
const jump: Ease = (part) => (part < 1 ? 0 : 1);

/** A bolt that strikes whenever it appears, and is over after two seconds. Stretch it from place to place. */
export function strike(colour = '130,190,255') {
  const flicker = Array.from({ length: 34 }, (_, i): Key => [i * 0.06, i % 2 ? -1 : 1, jump]);
  const opacity = keys([0, 0], [0.05, 1], [1.6, 1], [2, 0]);
  return moving(face(boltFace(1, colour)), { scaleY: flicker, opacity }, { loop: false });
}

/** The directions in which a charged figure flashes, one after the other; the seconds of a flash, and of a round. */
const [FLASHES, FLASH, ROUND] = [[14, 262, 76], 0.5, 1.8];

/** Lightning that flashes up around a figure of that width again and again. */
export function charge(size: number, colour = '130,190,255') {
  const flicker = Array.from({ length: Math.ceil(ROUND / 0.07) }, (_, i): Key => [i * 0.07, i % 2 ? -1 : 1, jump]);
  const flashes = FLASHES.map((angle, i) => {
    const [on, way] = [(i * ROUND) / FLASHES.length, angle * DEGREE];
    const bolt = face(boltFace(i, colour), [size * 0.56, size * 0.22]);
    bolt.at(Math.cos(way) * size * 0.5, Math.sin(way) * size * 0.4, { angle });
    const shown = keys([0, 0], [on, 0], [on, 1], [on + FLASH, 1], [on + FLASH, 0]);
    return moving(bolt, { on: shown, scaleY: flicker }, { length: ROUND });
  });
  return new Node().add(...flashes);
}

// ── warheads ──

/** The pictures of warheads lean to the right by so much: this one looks up. */
export const uprightWarhead = (size: number) => icon('warheadGold', size).place({ angle: 42 });
