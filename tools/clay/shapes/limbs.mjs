// Arms, fins and hands.
import { along } from '../modeller/ways.mjs';
import { ball, tube, WHITE } from './lumps.mjs';

/** An arm with suckers on one side (1 or -1), `gap` of its radius apart. */
export const tentacle = (way, colour, tip, sucker, side = 1, gap = 0.95) => {
  const lumps = [tube(way, colour, tip)];
  const beads = along(way);
  let left = 20;
  for (let i = 1; i < beads.length - 1; i++) {
    const [[ax, ay], [x, y, z, r]] = [beads[i - 1], beads[i]];
    const d = Math.hypot(x - ax, y - ay);
    left -= d;
    if (left > 0 || r < 3.2) continue;
    left = r * gap;
    lumps.push(
      ball(x - ((y - ay) / d) * r * 0.6 * side, y + ((x - ax) / d) * r * 0.6 * side, z + r * 0.6, r * 0.36, sucker, {
        flat: 0.7,
        blend: 1,
      }),
    );
  }
  return lumps;
};
/** A soft fin: one round lobe to each tip ([x, y, how fat]), all grown together. */
export const fin = (x, y, z, tips, r, colour, tip, { end = 0.5, bulge = 0, root = 0.7, blend = 5, flat = 0.7 } = {}) =>
  tips.map(([tx, ty, fat = 1]) => {
    const [mx, my] = [(x + tx) / 2 + (ty - y) * bulge, (y + ty) / 2 - (tx - x) * bulge];
    return tube(
      [
        [x, y, z, r * root],
        [mx, my, z - 1, r * fat],
        [tx, ty, z - 4, r * end * fat],
      ],
      colour,
      tip,
      { blend, flat },
    );
  });
/** A fin of skin between rays, from one root to the other; `notch` is how far the skin reaches out between them. */
export const web = (from, to, tips, { z = -20, colour, tip, ray = tip, r = 5, notch = 0.74 }) => {
  const root = (i) => [0, 1].map((k) => from[k] + ((to[k] - from[k]) * i) / Math.max(1, tips.length - 1));
  const edge = tips.flatMap((end, i) => {
    if (i === tips.length - 1) return [end];
    const a = root(i + 0.5);
    return [end, [0, 1].map((k) => a[k] + ((end[k] + tips[i + 1][k]) / 2 - a[k]) * notch)];
  });
  return [
    { area: [root((tips.length - 1) / 2), from, ...edge, to], z, round: 7, sharp: true, colour, tip, flat: 0.7 },
    ...tips.map((end, i) =>
      tube(
        [
          [...root(i), z + 3, r * 1.25],
          [...[0, 1].map((k) => (root(i)[k] + end[k]) / 2), z + 4, r],
          [...end, z + 2, 1.2],
        ],
        ray,
        tip,
        { blend: 2, flat: 0.9 },
      ),
    ),
  ];
};
/** An open hand; `fan` are the angles of its fingers, `long` their lengths. */
export const hand = (x, y, z, r, fan, long, colour, tip = colour) => [
  ball(x, y, z, r, colour, { blend: 4 }),
  ...fan.map((a, i) => {
    const l = Array.isArray(long) ? long[i] : long;
    return tube(
      [
        [x + Math.cos(a) * r * 0.5, y + Math.sin(a) * r * 0.5, z + 2, r * 0.5],
        [x + Math.cos(a) * l * 0.6, y + Math.sin(a) * l * 0.6, z + 5, r * 0.44],
        [x + Math.cos(a + 0.25) * l, y + Math.sin(a + 0.25) * l, z + 4, r * 0.18],
      ],
      colour,
      tip,
      { blend: 2 },
    );
  }),
];
/** A fist whose knuckles look to one side (1 or -1). */
export const fist = (x, y, z, side, colour, tip, r = 23) => [
  ball(x, y, z, r, colour),
  ...[0, 1, 2, 3].map((i) =>
    tube(
      [
        [x + side * r * 0.5, y + r * (i * 0.48 - 0.74), z + r * 0.5, r * 0.37],
        [x - side * r * 0.45, y + r * (i * 0.48 - 0.7), z + r * 0.75, r * 0.37],
      ],
      colour,
      tip,
      { blend: 2 },
    ),
  ),
];
/** A crocodile's leg that paddles, with three claws where the angle points. */
export const paddle = (way, angle, colour, tip) => {
  const [x, y, z, r] = way.at(-1);
  const at = (far, side) => [
    x + Math.cos(angle) * far - Math.sin(angle) * side,
    y + Math.sin(angle) * far + Math.cos(angle) * side,
  ];
  const claw = (side) =>
    tube(
      [
        [...at(r * 1.3, side * r * 0.8), z + 6, r * 0.42],
        [...at(r * 2.3, side * r * 1.05), z + 6, r * 0.1],
      ],
      WHITE,
    );
  const toe = (side) =>
    tube(
      [
        [...at(0, side * r * 0.4), z + 4, r * 0.5],
        [...at(r * 1.25, side * r * 0.8), z + 5, r * 0.5],
      ],
      tip,
      tip,
      { blend: 4 },
    );
  return [...[-1, 0, 1].map(claw), tube(way, colour, tip), ...[-1, 0, 1].map(toe)];
};
