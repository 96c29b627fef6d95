// What things (coins, boxes, gems) share: solids with flat sides, seen askew. Places on a solid are x right, y down, z towards the viewer, around its middle.
import { mix } from '../modeller/numbers.mjs';
import { line } from '../shapes.mjs';

export const RED = ['#a80c24', '#e8202c', '#ff7a5a'];
export const WOOD = ['#5a2a10', '#8a4a1c', '#d8904a'];

/** Where places of a thing are seen: its middle, its size, and how far it is turned (below 0: to the left), leant towards us, and tilted clockwise. */
export const view =
  (x, y, size, turn = 0, lean = 0, tilt = 0) =>
  ([a, b, c = 0]) => {
    const [u, w] = [a * Math.cos(turn) + c * Math.sin(turn), c * Math.cos(turn) - a * Math.sin(turn)];
    const [v, z] = [b * Math.cos(lean) + w * Math.sin(lean), w * Math.cos(lean) - b * Math.sin(lean)];
    return [
      x + (u * Math.cos(tilt) - v * Math.sin(tilt)) * size,
      y + (u * Math.sin(tilt) + v * Math.cos(tilt)) * size,
      z * size,
    ];
  };
const flat = ([x, y]) => [x, y];
/** The outline around all places. */
export const hull = (points) => {
  const sorted = points.map(flat).sort((a, b) => a[0] - b[0] || a[1] - b[1]);
  const turns = ([ax, ay], [bx, by], [x, y]) => (bx - ax) * (y - ay) - (by - ay) * (x - ax) > 0;
  const half = (those) => {
    const row = [];
    for (const point of those) {
      while (row.length > 1 && !turns(row.at(-2), row.at(-1), point)) row.pop();
      row.push(point);
    }
    return row.slice(0, -1);
  };
  return [...half(sorted), ...half(sorted.reverse())];
};
/** From dark over main to light, by -1 to 1. */
export const tone = ([dark, main, light], t) =>
  t < 0 ? mix(main, dark, Math.min(1, -t)) : mix(main, light, Math.min(1, t));

/** A solid from its sides, each lit as a whole; `edge` is the light line where two of them meet. */
export const solid = (
  sides,
  to,
  colours,
  { z = 0, round = 8, edge = 3, gloss = 1, glow = 0.75, strong = 1, sparkle = 0 } = {},
) => {
  const all = sides.flat();
  const middle = [0, 1, 2].map((k) => all.reduce((sum, p) => sum + to(p)[k], 0) / all.length);
  const seen = sides
    .map((side) => side.map(to))
    .flatMap((side, i) => {
      const [a, b, c] = side;
      const [u, v] = [b, c].map((p) => p.map((value, k) => value - a[k]));
      let n = [u[1] * v[2] - u[2] * v[1], u[2] * v[0] - u[0] * v[2], u[0] * v[1] - u[1] * v[0]];
      const out = n.reduce((sum, value, k) => sum + value * (a[k] - middle[k]), 0);
      n = n.map((value) => (value * Math.sign(out)) / Math.hypot(...n));
      return n[2] > 0.02
        ? [{ side: side.map(flat), lit: n[0] * -0.45 + n[1] * -0.75 + n[2] * 0.48 + (i % 2 ? sparkle : -sparkle) }]
        : [];
    });
  const colour = (lit) => tone(colours, (lit - 0.42) * 1.7 * strong);
  const near = (p, q) => Math.hypot(p[0] - q[0], p[1] - q[1]) < 0.5;
  const edges = seen.flatMap(({ side }, i) =>
    side.flatMap((p, k) => {
      const q = side[(k + 1) % side.length];
      return seen.some((other, j) => j > i && other.side.some((r) => near(r, p)) && other.side.some((r) => near(r, q)))
        ? [[p, q]]
        : [];
    }),
  );
  return [
    { area: hull(seen.flatMap(({ side }) => side)), sharp: true, z, round, colour: colours[1], gloss, glow: glow / 2 },
    ...seen.map(({ side, lit }) => ({ area: side, sharp: true, paint: true, colour: colour(lit), gloss, glow })),
    ...(edge ? edges.map((way) => line(way, tone(colours, 1), edge / 2, { soft: 1.5, glow: 0.8, gloss })) : []),
  ];
};
/** The six sides of a box, by half its width, height and depth, around x, y, z. */
export const box = (w, h, d, [x, y, z] = [0, 0, 0]) => {
  const at = (a, b, c) => [x + a * w, y + b * h, z + c * d];
  return [-1, 1].flatMap((s) => [
    [at(-1, -1, s), at(1, -1, s), at(1, 1, s), at(-1, 1, s)],
    [at(s, -1, -1), at(s, 1, -1), at(s, 1, 1), at(s, -1, 1)],
    [at(-1, s, -1), at(1, s, -1), at(1, s, 1), at(-1, s, 1)],
  ]);
};
/** Corners around a middle, by half width and height; the corners are rounded by r (below 0: bitten out). */
export const sheet = (w, h, r, z = 0, [x, y] = [0, 0]) =>
  [
    [1, -1, -90],
    [1, 1, 0],
    [-1, 1, 90],
    [-1, -1, 180],
  ].flatMap(([sx, sy, from]) =>
    [0, 22.5, 45, 67.5, 90].map((d) => {
      const t = ((r < 0 ? from + 270 - d : from + d) * Math.PI) / 180;
      return r < 0
        ? [x + sx * w + Math.cos(t) * -r, y + sy * h + Math.sin(t) * -r, z]
        : [x + sx * (w - r) + Math.cos(t) * r, y + sy * (h - r) + Math.sin(t) * r, z];
    }),
  );
export const round = (r, z = 0, [x, y] = [0, 0], tall = 1) =>
  Array.from({ length: 72 }, (_, i) => [
    x + Math.cos((i * Math.PI) / 36) * r,
    y + Math.sin((i * Math.PI) / 36) * r * tall,
    z,
  ]);
/** A shape that lies on a solid. */
export const plate = (points, to, z, colour, tip = colour, more) => ({
  area: points.map(to).map(flat),
  sharp: true,
  z,
  round: 4,
  colour,
  tip,
  ...more,
});

/** How large something is seen that is 1 high. */
const sizeIn = (to) => Math.hypot(...to([0, 1]).map((v, k) => v - to([0, 0])[k]));
/** A thick coin without a stamp, seen askew. */
const blankCoin = (to, z, { rim, field, side, shine, thick, gloss }) => {
  const size = sizeIn(to);
  return [
    {
      area: hull([...round(1, thick), ...round(1, -thick)].map(to)),
      sharp: true,
      z: z - size * 0.1,
      round: size * 0.1,
      colour: side,
      gloss,
    },
    plate(round(1, thick), to, z, rim, shine, { round: size * 0.11, gloss, glow: 0.25 }),
    plate(round(0.77, thick), to, z + size * 0.02, field, field, { paint: true, glow: 0.5, gloss }),
    { ...plate(round(0.77, thick), to, 0, field, field), dig: size * 0.07, round: size * 0.05 },
  ];
};
const GOLD = { rim: '#ffc41c', field: '#f08c00', side: '#b85400', shine: '#ffe24e', thick: 0.2, gloss: 1.6 };
/** A coin with a star. */
export const starCoin = (to, z = 0, { emblem = '#ffec7a', ...more } = {}) => {
  const look = { ...GOLD, ...more };
  const star = Array.from({ length: 10 }, (_, i) => {
    const [a, r] = [(i / 5) * Math.PI - Math.PI / 2, i % 2 ? 0.29 : 0.62];
    return [Math.cos(a) * r, Math.sin(a) * r, look.thick];
  });
  const size = sizeIn(to);
  const stamp = { round: size * 0.13, gloss: look.gloss, glow: 0.3 };
  return [...blankCoin(to, z, look), plate(star, to, z + size * 0.07, emblem, emblem, stamp)];
};
const ring = (i, r, y) => [Math.cos(((i + 0.5) * Math.PI) / 4) * r, y, Math.sin(((i + 0.5) * Math.PI) / 4) * r];
const EIGHT = [0, 1, 2, 3, 4, 5, 6, 7];
/** A cut stone. */
export const gem = (to, colours, more) =>
  solid(
    [
      EIGHT.map((i) => ring(i, 0.6, -0.5)),
      ...EIGHT.map((i) => [ring(i, 0.6, -0.5), ring(i + 1, 0.6, -0.5), ring(i + 1, 1, -0.1), ring(i, 1, -0.1)]),
      ...EIGHT.map((i) => [ring(i, 1, -0.1), ring(i + 1, 1, -0.1), [0, 1.06, 0]]),
    ],
    to,
    colours,
    { round: 10, edge: 4, gloss: 1.6, strong: 1.05, sparkle: 0.16, ...more },
  );
/** A box with a golden ribbon; `s` is its size, z how high it stands. */
export const gift = (to, colours, s = 84, z = 0) => {
  const [G, L, w] = ['#ffb000', '#ffe24e', 0.21];
  const strap = (points, up, tip = L) => plate(points, to, z + up, G, tip, { round: s * 0.05, gloss: 1.5, glow: 0.35 });
  const front = (x, y0, y1) => [
    [-w, y0, x],
    [w, y0, x],
    [w, y1, x],
    [-w, y1, x],
  ];
  const side = (x, y0, y1) => front(x, y0, y1).map(([a, b, c]) => [c, b, a]);
  const [kx, ky] = to([0, -0.62, 0]);
  const p = (x, y, up, r) => [kx + x * s, ky + y * s, z + up * s, r * s];
  const loop = (a) => ({
    way: [
      p(0, 0, 0.24, 0.11),
      p(a * 0.32, -0.42, 0.32, 0.19),
      p(a * 0.74, -0.54, 0.3, 0.21),
      p(a * 0.84, -0.17, 0.32, 0.2),
      p(a * 0.42, 0, 0.36, 0.16),
      p(0, 0, 0.28, 0.11),
    ],
    colour: G,
    tip: L,
    gloss: 1.6,
    glow: 0.25,
    blend: 2,
  });
  return [
    ...solid(box(0.9, 0.62, 0.9, [0, 0.2, 0]), to, colours, { z, edge: 0, round: s * 0.1 }),
    strap(front(0.9, -0.4, 0.82), s * 0.1),
    strap(side(0.9, -0.4, 0.82), s * 0.1, G),
    ...solid(box(1, 0.18, 1, [0, -0.42, 0]), to, colours, { z: z + s * 0.07, round: s * 0.1, edge: s * 0.05 }),
    ...[
      front(1, -0.6, -0.24),
      side(1, -0.6, -0.24),
      [
        [-w, -0.6, -1],
        [w, -0.6, -1],
        [w, -0.6, 1],
        [-w, -0.6, 1],
      ],
      [
        [-1, -0.6, -w],
        [1, -0.6, -w],
        [1, -0.6, w],
        [-1, -0.6, w],
      ],
    ].map((q) => strap(q, s * 0.17)),
    loop(-1),
    loop(1),
    { way: [p(0, -0.07, 0.4, 0.22)], colour: L, gloss: 1.6, glow: 0.2 },
  ];
};
