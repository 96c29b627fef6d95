// What hits hard: explosions, lightning, missiles and bombs.
import { Animation, type Key, type Track } from '../engine/clips';
import { type Ease, quadOut } from '../engine/ease';
import { DEGREE } from '../engine/geometry';
import { call, delay, forever, scaleTo, sequence } from '../engine/motion';
import { Node } from '../engine/node';
import { platform } from '../engine/platform';
import { face, group } from './basics';
import { glow, sparkle } from './marks';
import { moving } from './moves';
import {
  type Ctx,
  drawLine,
  fillCircle,
  once,
  painted,
  radialGradient,
  seededRandom,
  strokeBox,
  withShadow,
} from './paint';
import { icon } from './pictures';

/** Light of the flash, then the burst from its heart to its rim. */
const BLASTS = {
  fire: ['255,170,60', '#fffbd8', '#ffd23d', '#ff7a1c', '#c81e10'],
  water: ['140,230,255', '#ffffff', '#c4f6ff', '#4fc3ff', '#1470d0'],
  gold: ['255,220,110', '#ffffff', '#fff3b0', '#ffc23d', '#e07a10'],
  ice: ['200,245,255', '#ffffff', '#e4fbff', '#9fe0fa', '#5a9ae0'],
  dark: ['200,120,255', '#fff0ff', '#d88aff', '#7a2ad8', '#240a58'],
} as const;
export type BlastKind = keyof typeof BLASTS;

/** A cloud with uneven points, in layers. */
function burst(ctx: Ctx, radius: number, points: number, seed: number, fill: string | CanvasGradient) {
  const random = seededRandom(seed);
  ctx.fillStyle = fill;
  ctx.beginPath();
  const place = (i: number, reach: number) => {
    const direction = (i / points) * 360 * DEGREE;
    return [Math.cos(direction) * radius * reach, Math.sin(direction) * radius * reach] as const;
  };
  ctx.moveTo(...place(0, 0.6));
  for (let i = 0; i < points; i++) {
    const tip = place(i + 0.5, 0.78 + random() * 0.22);
    ctx.quadraticCurveTo(...place(i + 0.34, 0.6), ...tip);
    ctx.quadraticCurveTo(...place(i + 0.66, 0.6), ...place(i + 1, 0.6));
  }
  ctx.fill();
}

const blastFace = once((kind: BlastKind) => {
  const [, heart, light, middle, rim] = BLASTS[kind];
  return painted(200, 200, 10, (ctx) => {
    ctx.translate(100, 100);
    withShadow(ctx, rim, 8, 0, () => burst(ctx, 100, 13, 4, rim));
    burst(ctx, 88, 13, 4, radialGradient(ctx, 0, 0, 20, 88, light, middle));
    burst(ctx, 66, 11, 9, light);
    burst(ctx, 46, 9, 5, heart);
  });
});

const smokeFace = once((kind: BlastKind) => {
  const [, , light, , rim] = BLASTS[kind];
  return painted(64, 64, 4, (ctx) => {
    for (const [x, y, radius] of [
      [22, 38, 19],
      [42, 38, 19],
      [32, 24, 20],
    ] as const) {
      fillCircle(ctx, x, y, radius, radialGradient(ctx, x - 5, y - 7, 0, radius, light, rim));
    }
  });
});

const waveFace = once(() =>
  painted(160, 160, 8, (ctx) => {
    withShadow(ctx, '#fff', 6, 0, () => strokeBox(ctx, [5, 5, 150, 150], 75, 'rgba(255,255,255,.85)', 5));
  }),
);

/** An explosion that plays whenever it appears. Whoever shows it hears from its `Animation` when it is over. */
export function blast(radius: number, kind: BlastKind = 'fire') {
  const light = glow(radius * 2, BLASTS[kind][0], 1).place({ name: 'light' });
  const node = group([radius * 2, radius * 2], light);
  const tracks: Record<string, Track> = {
    light: { opacity: keys([0.1, 1], [0.5, 0]) },
    wave: { scale: keys([0, 0.2], [0.45, 1.7, quadOut]), opacity: keys([0, 1], [0.45, 0]) },
    cloud: {
      scale: keys([0, 0.2], [0.16, 1.05, quadOut], [0.24, 0.95], [0.46, 1.15]),
      opacity: keys([0.24, 1], [0.46, 0]),
      angle: keys([0, 0], [0.45, 20]),
    },
  };
  node.add(face(waveFace(), [radius * 2, radius * 2]).place({ name: 'wave' }));
  for (let i = 0; i < 9; i++) {
    const direction = (i * 40 + platform.random() * 30) * DEGREE;
    const size = radius * (0.3 + platform.random() * 0.3);
    const reach = radius * (0.95 + platform.random() * 0.35);
    node.add(face(smokeFace(kind), [size, size]).place({ name: `puff${i}` }));
    tracks[`puff${i}`] = {
      x: keys([0, Math.cos(direction) * reach * 0.3], [0.55, Math.cos(direction) * reach, quadOut]),
      y: keys([0, Math.sin(direction) * reach * 0.3], [0.55, Math.sin(direction) * reach, quadOut]),
      scale: keys([0, 0.4], [0.25, 1], [0.55, 0.3]),
      opacity: keys([0.25, 1], [0.55, 0]),
    };
  }
  node.add(face(blastFace(kind), [radius * 2, radius * 2]).place({ name: 'cloud', angle: platform.random() * 360 }));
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

// ── missiles ──

/** The pictures of warheads lean to the right by so much: this one looks up. */
export const uprightWarhead = (size: number) => icon('warheadGold', size).place({ angle: 42 });

/** A missile that flies upwards. */
export function missile(size: number) {
  const light = glow(size * 0.45, '255,170,60').at(0, -size * 0.3);
  const body = uprightWarhead(size);
  body.run(forever(sequence(scaleTo(0.06, 1.04, 0.97), scaleTo(0.06, 1))));
  return new Node().add(light, body, sparkle(size * 0.1).at(0, -size * 0.1));
}
