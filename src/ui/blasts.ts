// What hits hard: explosions of light and bubbles, lightning and warheads.
import { Animation, type Key, type Track } from '#engine/clips';
import { type Ease, quadOut } from '#engine/ease';
import { DEGREE, GOLDEN_ANGLE } from '#engine/geometry';
import { call, delay, forever, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { rowsFrom } from '#engine/picture';
import { platform } from '#engine/platform';
import { face, group } from './basics';
import PIECES from './cast/blasts/pieces.webp';
import { glow, rays } from './marks';
import { moving } from './moves';
import { drawLine, once, painted, seededRandom, withShadow } from './paint';
import { icon } from './pictures';
import { coinTurn } from './prizes/coins';
import { bubbleFace } from './sea/water';
import { landingRing } from './tableSigns';

/** Colour of the light, colours of its rays from the middle outwards, and what flies out. */
const BLASTS = {
  fire: ['255,170,60', '#fffbe0 #ffd86a #ff7a1c', 'coin'],
  water: ['140,230,255', '#ffffff #c4f6ff #5cc8ff', 'bubble'],
  gold: ['255,220,110', '#ffffff #ffe88a #ffb92e', 'coin'],
  ice: ['200,245,255', '#ffffff #d4f6ff #8ad8ff', 'splinter'],
  sand: ['255,214,140', '#fff6dc #f2d090 #d9a65a', 'splinter'],
  dark: ['200,120,255', '#ffffff #e0b0ff #8a3ae8', 'bubble'],
} as const;
export type BlastKind = keyof typeof BLASTS;

/** The last of the four pieces on their sheet. */
const splinter = once(() => rowsFrom(PIECES, 4, 4, 64, 64)[3]!);
/** What flies out, as it looks. */
const THINGS = { coin: () => coinTurn()[1]!, bubble: () => bubbleFace(), splinter };

/** How many pieces fly out. */
const THROWN = 6;
/** How many bubbles rise from there. */
const BUBBLES = 9;
/** Seconds until the light has gone. */
const SHINES = 0.5;
/** Seconds until the last bubble has gone. */
const RISES = 1.1;

/**
 * An explosion that plays whenever it appears: light from behind whom it hits, a wave around him, and bubbles that stay a little.
 * Nothing in it is solid, so it never covers anybody. Whoever shows it hears from its `Animation` when it is over.
 */
export function blast(radius: number, kind: BlastKind = 'fire') {
  const [shine, colours, what] = BLASTS[kind];
  const beams = rays(radius * 2.1, 14, colours, 0.9).place({ name: 'beams', angle: platform.random() * 90 });
  const wave = landingRing(radius * 3.4, shine).place({ name: 'wave', opacity: 255 });
  const node = group([radius * 2, radius * 2], glow(radius * 2.3, shine, 1).place({ name: 'light' }), beams, wave);
  node.add(glow(radius * 0.9, '255,255,255', 0.6).place({ name: 'heart' }));
  const tracks: Record<string, Track> = {
    light: { scale: keys([0, 0.5], [0.12, 1, quadOut]), opacity: keys([0.14, 1], [SHINES + 0.1, 0]) },
    beams: { scale: keys([0, 0.2], [0.16, 0.95, quadOut], [SHINES, 1.1]), opacity: keys([0.16, 1], [SHINES, 0]) },
    wave: { scale: keys([0, 0.15], [0.42, 1, quadOut]), opacity: keys([0.1, 1], [0.42, 0]) },
    heart: { scale: keys([0, 0.4], [0.08, 1.1, quadOut], [0.3, 0.3]), opacity: keys([0.1, 1], [0.3, 0]) },
  };
  for (let i = 0; i < THROWN + BUBBLES; i++) {
    const rises = i >= THROWN;
    const way = (i * GOLDEN_ANGLE + platform.random() * 0.8) % (Math.PI * 2);
    const reach = radius * (rises ? 0.4 + platform.random() * 0.9 : 1.35 + platform.random() * 0.4);
    const size = radius * (rises ? 0.12 + platform.random() * 0.24 : 0.34);
    const [x, y] = [Math.cos(way) * reach, Math.sin(way) * reach];
    const name = `piece${i}`;
    node.add(face(THINGS[rises ? 'bubble' : what](), [size, size]).place({ name, angle: rises ? 0 : way / DEGREE }));
    const out = rises ? 0.3 : 0.56;
    const ends = rises ? RISES - platform.random() * 0.3 : out;
    tracks[name] = {
      x: keys([0, x * 0.2], [out, x, quadOut]),
      y: keys([0, y * 0.2], [out, y, quadOut], ...(rises ? keys([ends, y + radius * 0.9]) : [])),
      scale: keys([0, 0.4], [0.12, 1], [ends - 0.2, 0.9], [ends, 0]),
    };
  }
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

/** Where a charged figure flashes, one after the other, in degrees. */
const FLASHES = [14, 262, 76];
/** Seconds that each flash is seen. */
const FLASH = 0.5;
/** Seconds until the first one comes again. */
const ROUND = 1.8;

/** Lightning that flashes up around a figure of that width again and again. */
export function charge(size: number, colour = '130,190,255') {
  const flicker = Array.from({ length: Math.ceil(ROUND / 0.07) }, (_, i): Key => [i * 0.07, i % 2 ? -1 : 1, jump]);
  const flashes = FLASHES.map((angle, i) => {
    const on = (i * ROUND) / FLASHES.length;
    const way = angle * DEGREE;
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
