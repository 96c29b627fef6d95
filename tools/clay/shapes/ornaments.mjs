// Scales, crowns and coins.
import { mix } from '../modeller/numbers.mjs';
import { along } from '../modeller/ways.mjs';
import { ball, oval, ring, star, tube } from './lumps.mjs';

/** Scales over a limb, the upper ones over the lower: each from dark to light, which change to darkEnd and lightEnd along it. */
export function scales(way, size, dark, light, { darkEnd = dark, lightEnd = light, from = 0 } = {}) {
  const beads = along(way);
  const rows = [];
  let left = 0;
  for (let i = 1; i < beads.length; i++) {
    const [a, b] = [beads[i - 1], beads[i]];
    const d = Math.hypot(b[0] - a[0], b[1] - a[1]);
    left -= d;
    if (left > 0 || b[4] < from) continue;
    const s = size * (0.45 + 0.55 * Math.min(1, b[3] / way[Math.floor(way.length / 3)][3]));
    left = s * 0.95;
    rows.unshift([b, (b[0] - a[0]) / d, (b[1] - a[1]) / d, s]);
  }
  return rows.flatMap(([[x, y, z, r, t], dx, dy, s], row) => {
    const [step, part] = [(s * 1.6) / r, (t - from) / (1 - from)];
    const lumps = [];
    for (let a = -1.5 + (((1.5 % step) + (row % 2 ? step / 2 : 0)) % step); a <= 1.5; a += step) {
      const [side, high, w] = [Math.sin(a) * r * 0.97, Math.cos(a) * r * 0.94, s * (0.45 + 0.55 * Math.cos(a))];
      const [px, py] = [x - dy * side, y + dx * side];
      lumps.push(
        tube(
          [
            [px - dx * s * 0.7, py - dy * s * 0.7, z + high - s * 0.26, w * 0.9],
            [px + dx * s * 0.3, py + dy * s * 0.3, z + high + s * 0.1, w],
          ],
          mix(dark, darkEnd, part),
          mix(light, lightEnd, part),
          { flat: 0.26 },
        ),
      );
    }
    return lumps;
  });
}
/** A crown around the middle of its band. */
export const crown = (
  x,
  y,
  z,
  r,
  high,
  { metal = '#ffb000', light = '#ffe45c', velvet = '#c4123a', jewels = ['#e8183c', '#18b4f0', '#e8183c'] } = {},
) => {
  const at = (a, up, out = 1) => [
    x + Math.sin(a) * r * out,
    y + Math.cos(a) * r * 0.3 * out - up,
    z + Math.cos(a) * r * 0.45,
  ];
  const arc = (from, to, up, thick) =>
    Array.from({ length: 9 }, (_, i) => [...at(from + ((to - from) * i) / 8, up), thick]);
  const prong = (a) => {
    const [[bx, by, bz], [tx, ty, tz], fat] = [
      at(a, high * 0.12),
      at(a, high, 1.24),
      r * (0.36 - 0.1 * Math.abs(Math.sin(a))),
    ];
    return [
      tube(
        [
          [bx, by, bz, fat],
          [(bx + tx) / 2 - (tx - bx) * 0.08, (by + ty) / 2, (bz + tz) / 2, fat * 0.52],
          [tx, ty, tz, fat * 0.14],
        ],
        metal,
        light,
        { gloss: 1.6, flat: 0.5, blend: 3 },
      ),
      ball(tx, ty, tz + 2, r * 0.13, light, { gloss: 2 }),
    ];
  };
  return [
    ...[2.5, 3.78].flatMap(prong),
    tube(arc(1.57, 4.71, high * 0.08, r * 0.12), metal),
    tube(
      [
        [x - r * 0.34, y - high * 0.34, z - 6, r * 0.5],
        [x + r * 0.34, y - high * 0.34, z - 6, r * 0.5],
      ],
      velvet,
      velvet,
      { gloss: 0.8, flat: 0.7 },
    ),
    ...[-1.45, 1.45, -0.76, 0.76, 0].flatMap(prong),
    tube(arc(-1.57, 1.57, 0, r * 0.17), metal, light, { gloss: 1.7 }),
    ...[-0.8, 0, 0.8].map((a, i) => {
      const [px, py, pz] = at(a, 0);
      return ball(px, py, pz + r * 0.14, r * (i === 1 ? 0.17 : 0.12), jewels[i], { gloss: 2.2, glow: 0.2 });
    }),
  ];
};
/** A coin with a star; `tall` and `turn` lay it over. */
export const coin = (x, y, z, r, { tall = 1, turn = 0, glow = 0 } = {}) => [
  { area: oval(x, y, r, r * tall, turn), z: z - 2, round: r * 0.2, colour: '#f5a010', gloss: 1.3, glow },
  { way: ring(x, y, z + r * 0.1, r * 0.84, r * 0.17, tall, turn), colour: '#ffd23a', gloss: 1.6, glow },
  {
    area: star(x, y, r * 0.52, r * 0.25, tall, turn),
    z: z + r * 0.05,
    round: r * 0.18,
    sharp: true,
    colour: '#fff0a0',
    glow,
  },
];
