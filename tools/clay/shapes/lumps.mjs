// Single lumps, the ways that balls are dragged along, outlines, and the ground that lumps make for others.
import { along } from '../modeller/ways.mjs';

export const WHITE = '#fffaf0';
/** Gold, from its shadows to its light, the same for all: each golden fish also has something in a colour of its own, to be told from the others. */
export const GOLD = {
  ink: '#7a2c04',
  rust: '#a84a04',
  deep: '#cc5e00',
  dark: '#f28c00',
  main: '#ffb000',
  light: '#ffcc14',
  pale: '#ffe24e',
  belly: '#ffe766',
};
/** For a golden palette: what `polished` makes of it. */
export const METAL = { gloss: 1.7, glow: 0.12, metal: 1 };

// ── lumps ──

export const ball = (x, y, z, r, colour, more) => ({ way: [[x, y, z, r]], colour, ...more });
export const tube = (way, colour, tip = colour, more) => ({ way, colour, tip, ...more });
/** A line painted on the skin through [x, y, width (1)], so many times as wide. */
export const line = (way, colour, r = 1, more) => ({
  way: way.map(([x, y, w = 1]) => [x, y, 0, r * w]),
  colour,
  paint: true,
  ...more,
});
/** A tooth, claw or horn from its root to its point. */
export const tooth = (x, y, z, r, x1, y1, colour = WHITE, tip = '#ffffff') =>
  tube(
    [
      [x, y, z, r],
      [(x + x1) / 2, (y + y1) / 2, z + 1, r * 0.72],
      [x1, y1, z, r * 0.12],
    ],
    colour,
    tip,
  );
/** Long hair: a lock that is widest in the middle, waves, and ends in a point. */
export const lock = (x, y, angle, long, r, wave, z, colour, tip, more) =>
  tube(
    wind(x, y, angle, long, r, (t) => wave * Math.cos(t * Math.PI * 2), { z, steps: 16 }).map(([a, b, c], i) => [
      a,
      b,
      c,
      r * (0.08 + 0.92 * Math.sin(Math.PI * (0.28 + (0.72 * i) / 16)) ** 0.8),
    ]),
    colour,
    tip,
    { blend: 3, ...more },
  );

// ── ways, for `way` ──

/** A way that starts at x, y and bends by `turn(part)` radians; from radius r to r · end. */
export function wind(x, y, angle, long, r, turn, { z = 0, rise = 0, end = 0.12, steps = 12, fat = 1 } = {}) {
  const way = [];
  for (let i = 0; i <= steps; i++) {
    const t = i / steps;
    way.push([x, y, z + rise * t, r * (end + (1 - end) * (1 - t) ** fat)]);
    x += (Math.cos(angle) * long) / steps;
    y += (Math.sin(angle) * long) / steps;
    angle += turn(t) / steps;
  }
  return way;
}
/** A flame, tuft, leaf or moustache: waves once, falls back by `fall`, and ends in a point. */
export const flame = (x, y, angle, long, bend, r, z = 0, fall = 8) =>
  [0.75, 1, 1.04, 0.9, 0.66, 0.36, 0.05].map((fat, i) => {
    const bead = [x, y, z - (i / 6) * fall, r * fat];
    const turn = angle + bend * Math.sin((i / 6) * 4.4);
    x += (Math.cos(turn) * long) / 6;
    y += (Math.sin(turn) * long) / 6;
    return bead;
  });
/** An egg: half its length along the angle, half its width across. */
export const egg = (x, y, z, long, wide, angle = 0) => {
  if (long === wide) return [[x, y, z, long]];
  if (long < wide) return egg(x, y, z, wide, long, angle + Math.PI / 2);
  const most = long * long - wide * wide;
  return [-3, -2, -1, 0, 1, 2, 3].map((i) => {
    const at = ((most / long) * i) / 3;
    return [x + Math.cos(angle) * at, y + Math.sin(angle) * at, z, wide * Math.sqrt(1 - (at * at) / most)];
  });
};
/** A closed way around a middle: rims, rings. `tall` squeezes it. */
export const ring = (x, y, z, far, r, tall = 1, turn = 0) =>
  [...oval(x, y, far, far * tall, turn), oval(x, y, far, far * tall, turn)[0]].map(([a, b]) => [a, b, z, r]);
/** The same way with beads evenly along it. */
export const fine = (way, steps = 20) => {
  const beads = along(way);
  return Array.from({ length: steps + 1 }, (_, i) => beads[Math.round((i / steps) * (beads.length - 1))].slice(0, 4));
};

// ── outlines, for `area` ──

export const oval = (x, y, wide, high, turn = 0) =>
  Array.from({ length: 16 }, (_, i) => {
    const [dx, dy] = [Math.cos((i * Math.PI) / 8) * wide, Math.sin((i * Math.PI) / 8) * high];
    return [x + dx * Math.cos(turn) - dy * Math.sin(turn), y + dx * Math.sin(turn) + dy * Math.cos(turn)];
  });
export const star = (x, y, far, near, tall = 1, turn = 0) =>
  Array.from({ length: 10 }, (_, i) => {
    const a = (i / 5) * Math.PI - Math.PI / 2 + turn;
    return [x + Math.cos(a) * (i % 2 ? near : far), y + Math.sin(a) * (i % 2 ? near : far) * tall];
  });

// ── the ground, on which others stand ──

/** How high lumps stand at a place, so that eyes, plates and teeth sit on them. */
export const ground = (lumps) => {
  const beads = lumps.flatMap((l) => along(l.way).map((bead) => [...bead, l.flat ?? 1]));
  return (x, y) =>
    beads.reduce((top, [bx, by, z, r, , flat]) => {
      const rest = r * r - (x - bx) ** 2 - (y - by) ** 2;
      return rest > 0 ? Math.max(top, z + flat * Math.sqrt(rest)) : top;
    }, -30);
};
/** A way on that ground through [x, y, radius], `sunk` by so much of its radius. */
export const on = (high, points, sunk = 0.5) => points.map(([x, y, r]) => [x, y, high(x, y) - r * sunk, r]);
