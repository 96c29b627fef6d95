// Shapes that landscapes are built of.

import { mix } from '../modeller/numbers.mjs';
import { along } from '../modeller/ways.mjs';
import { egg, tube } from './lumps.mjs';

/** The same numbers between 0 and 1 for the same seed. */
export const dice = (seed) => () => (seed = (seed * 16807) % 2147483647) / 2147483647;
/** A block with soft edges. */
export const block = (left, top, right, bottom, z, colour, more) => ({
  area: [
    [left, top],
    [right, top],
    [right, bottom],
    [left, bottom],
  ],
  sharp: true,
  z,
  round: 5,
  flat: 0.8,
  colour,
  gloss: 0.3,
  ...more,
});
/** A worn rock. */
export function rock(x, y, z, wide, high, colour, seed = 3, tip = colour) {
  const next = dice(seed);
  return [
    { way: egg(x, y, z, wide, high), colour, tip, flat: 0.5, blend: 8, gloss: 0.3 },
    ...Array.from({ length: 6 }, () => {
      const a = next() * 6.28;
      const r = Math.min(wide, high) * (0.3 + next() * 0.3);
      return {
        way: egg(
          x + Math.cos(a) * wide * 0.6,
          y + Math.sin(a) * high * 0.5,
          z + Math.min(wide, high) * 0.2,
          r * 1.5,
          r,
          next() * 3,
        ),
        colour: mix(colour, tip, next()),
        flat: 0.6,
        blend: 5,
        gloss: 0.3,
        facets: 5,
      };
    }),
  ];
}
/** A roof with raised corners: rows of tiles from the ridge (half as wide as `top`) to the eaves. */
export function roof(x, y, z, top, foot, high, lift, { tile, light, trim, rows = 9, r = foot / rows / 1.75 }) {
  const at = (u, down) => {
    const half = top + (foot - top) * down ** 1.5;
    return [
      x + u * half,
      y + high * down ** 0.86 - lift * Math.abs(u) ** 2.6 * down ** 2,
      z + 16 * down - 10 * Math.abs(u),
    ];
  };
  const lumps = [
    {
      area: [
        ...[0, 0.25, 0.5, 0.75, 1].map((d) => at(-1, d).slice(0, 2)),
        ...[-0.5, 0, 0.5].map((u) => at(u, 1).slice(0, 2)),
        ...[1, 0.75, 0.5, 0.25, 0].map((d) => at(1, d).slice(0, 2)),
      ],
      sharp: true,
      z: z - 6,
      round: 4,
      colour: tile,
      gloss: 0.3,
    },
  ];
  for (let i = -rows; i <= rows; i++) {
    const u = i / rows;
    lumps.push(
      tube(
        [0, 0.3, 0.65, 1].map((d) => [...at(u, d), r * (0.5 + 0.5 * d) * (1 - 0.25 * Math.abs(u))]),
        tile,
        light,
        { gloss: 0.5 },
      ),
    );
  }
  // the eaves, and the ridges that end in horns
  lumps.push(
    tube(
      [-1, -0.75, -0.5, -0.25, 0, 0.25, 0.5, 0.75, 1].map((u) => {
        const [a, b, c] = at(u, 1);
        return [a, b + r * 0.7, c + 1, r * 0.85];
      }),
      trim,
      trim,
      { gloss: 0.5 },
    ),
  );
  for (const s of [-1, 1]) {
    const [ex, ey, ez] = at(s, 1);
    lumps.push(
      tube(
        [
          ...[0, 0.3, 0.6, 0.85].map((d) => {
            const [a, b, c] = at(s, d);
            return [a, b - 1, c + 4, r * 1.15];
          }),
          [ex + s * r, ey - r, ez + 4, r * 1.25],
          [ex + s * r * 3.4, ey - r * 4.4, ez + 2, r * 0.5],
        ],
        trim,
        trim,
        { gloss: 0.6 },
      ),
    );
  }
  return lumps;
}
/** A basalt column: flat sides, a flat top. */
export const basalt = (x, top, foot, z, r, colour, light) => [
  tube(
    [
      [x, top, z, r],
      [x, foot, z, r],
    ],
    colour,
    colour,
    { facets: 3, flat: 0.7, gloss: 0.2, cut: [0, -1, -top] },
  ),
  {
    area: [0, 1, 2, 3, 4, 5].map((i) => [
      x + Math.cos(i * 1.047 + 0.2) * r,
      top + Math.sin(i * 1.047 + 0.2) * r * 0.36,
    ]),
    sharp: true,
    z: z + r * 0.6,
    round: 3,
    flat: 0.5,
    colour: light,
    gloss: 0.2,
  },
];
/** A coral that forks: round arms, pale at their ends. `spread` is how far they lean apart. */
export function branches(
  x,
  y,
  long,
  r,
  {
    seed = 7,
    angle = -Math.PI / 2,
    spread = 0.5,
    deep = 4,
    colour = '#c6bac6',
    tip = '#fff4f6',
    z = 0,
    shrink = 0.78,
    bend = 0.3,
  } = {},
) {
  const next = dice(seed);
  const lumps = [];
  const grow = (x, y, z, angle, long, r, left) => {
    const turn = (next() - 0.5) * bend;
    const mid = [x + Math.cos(angle) * long * 0.5, y + Math.sin(angle) * long * 0.5, z, r * 0.92];
    const end = [
      mid[0] + Math.cos(angle + turn) * long * 0.5,
      mid[1] + Math.sin(angle + turn) * long * 0.5,
      z,
      r * (left ? 0.86 : 0.8),
    ];
    const shade = (part) => mix(colour, tip, part);
    lumps.push(
      tube([[x, y, z, r], mid, end], shade((deep - left) / (deep + 1)), shade((deep - left + 1) / (deep + 1)), {
        blend: 3,
        flat: 0.9,
      }),
    );
    if (!left) return;
    const count = left > 1 && next() > 0.72 ? 3 : 2;
    for (let i = 0; i < count; i++) {
      const to = angle + turn + (i / (count - 1) - 0.5) * 2 * spread * (0.7 + next() * 0.6);
      grow(
        end[0],
        end[1],
        z + (next() - 0.5) * r * 1.4,
        to * 0.86 - (Math.PI / 2) * 0.14,
        long * shrink * (0.75 + next() * 0.45),
        r * 0.8,
        left - 1,
      );
    }
  };
  grow(x, y, z, angle, long, r, deep);
  return lumps;
}
/** A column of tubes that stand open, as sponges do. */
export const pipe = (x, y, z, x1, y1, r, colour, tip, hole = '#3c3a5c') => [
  tube(
    [
      [x, y, z - r * 0.4, r * 0.66],
      [(x + x1) / 2 + (x1 - x) * 0.1, (y + y1) / 2, z, r * 0.9],
      [x1, y1, z, r],
    ],
    colour,
    tip,
    { blend: 4 },
  ),
  {
    way: Array.from({ length: 17 }, (_, i) => [
      x1 + Math.cos((i / 8) * Math.PI) * r * 0.84,
      y1 - r * 0.3 + Math.sin((i / 8) * Math.PI) * r * 0.36,
      z + r * 0.75,
      r * 0.22,
    ]),
    colour: tip,
    blend: 2,
  },
  { way: egg(x1, y1 - r * 0.3, 0, r * 0.66, r * 0.24, 0), colour: hole, paint: true, soft: 2 },
];
/** A prism of ice from the middle of its root to its point: three sides, each with a face of the point. */
export function prism(x, y, r, x1, y1, z, [light, plain, dark], { shoulder = 0.8, root = 0.86, glow = 0.3 } = {}) {
  const far = Math.hypot(x1 - x, y1 - y);
  const [ux, uy] = [(x1 - x) / far, (y1 - y) / far];
  const s = uy < 0 ? 1 : -1; // the light side is always the left one
  const at = (along, u, lean = 0) => [
    x + ux * far * along - uy * u * r * s + ux * lean,
    y + uy * far * along + ux * u * r * s + uy * lean,
  ];
  const edges = [-1, -0.42, 0.4, 1];
  const step = [0.05, -0.04, 0.03, 0.1];
  return [light, plain, dark].flatMap((colour, i) => {
    const [a, b] = [edges[i], edges[i + 1]];
    const more = { sharp: true, round: 1.6, flat: 0.6, gloss: 0.2, glow };
    const [p, q] = [shoulder + step[i], shoulder + step[i + 1]];
    return [
      {
        area: [at(0, a * root), at(p, a), at(q, b), at(0, b * root)],
        z: z - Math.abs(i - 1),
        colour: mix(colour, dark, 0.35),
        tip: colour,
        ...more,
      },
      {
        area: [at(p, a), [x1, y1], at(q, b)],
        z: z - Math.abs(i - 1),
        colour: mix(colour, '#ffffff', i === 2 ? 0.12 : 0.34),
        ...more,
      },
    ];
  });
}
/** Soft hills one before the other, half the sea wide, its middle at the right: [height at the middle, at the side, how wavy, colour of the crest, of the foot, where its waves begin] each. */
export const hills = (those, { wide = 810, round = 22, gloss = 0.1, dark = '#6a9cc8' } = {}) =>
  those.map(([middle, side, wave, colour, tip, phase], row) => {
    const crest = (x) => {
      const away = Math.abs(wide - x);
      return (
        middle +
        (side - middle) * Math.min(1, away / (wide * 0.7)) ** 1.6 +
        wave * (Math.cos(away / 92 + phase) + 0.5 * Math.cos(away / 41 + phase * 2)) * Math.min(1, 0.2 + away / 200)
      );
    };
    const points = Array.from({ length: 46 }, (_, i) => [-40 + i * 20, crest(-40 + i * 20)]);
    // the hill behind lies in shade where this one begins
    const shade = {
      way: points.filter((_, i) => i % 3 === 0).map(([x, y]) => [x, y - 3, 0, 24]),
      paint: true,
      soft: 24,
      colour: dark,
      gloss: 0,
    };
    return {
      crest,
      lumps: [
        ...(row ? [shade] : []),
        {
          area: [...points, [wide + 80, 260], [-40, 260]],
          sharp: true,
          z: row * 24 - 10,
          round,
          flat: 0.8,
          colour,
          tip,
          gloss,
        },
      ],
    };
  });
/** A leaf from its stalk to its point, with a rib. */
export const leaf = (x, y, z, angle, long, wide, colour, tip, { bend = 0.2, rib = true } = {}) => {
  const at = (t) => [x + Math.cos(angle + bend * t) * long * t, y + Math.sin(angle + bend * t) * long * t];
  const way = [
    [0, 0.12],
    [0.22, 0.72],
    [0.45, 1],
    [0.72, 0.66],
    [1, 0.06],
  ].map(([t, w]) => [...at(t), z, wide * w]);
  return [
    tube(way, colour, tip, { flat: 0.35, gloss: 0.5 }),
    ...(rib
      ? [
          tube(
            [0.04, 0.4, 0.86].map((t, i) => [...at(t), z + wide * 0.34, wide * [0.13, 0.1, 0.04][i]]),
            tip,
            tip,
            { gloss: 0.2, blend: 1 },
          ),
        ]
      : []),
  ];
};
/** Moss along a ledge, with beards. */
export function moss(way, r, seed, [dark, light]) {
  const next = dice(seed);
  const lumps = [];
  let left = 0;
  along(way.map((bead) => (bead.length > 3 ? bead : [...bead, r]))).forEach(([x, y, z], i, all) => {
    left -= i ? Math.hypot(x - all[i - 1][0], y - all[i - 1][1]) : 0;
    if (left > 0) return;
    const w = r * (0.6 + next() * 0.8);
    left = w * 1.2;
    const along = i ? Math.atan2(y - all[i - 1][1], x - all[i - 1][0]) : 0;
    for (const off of [-0.5, 0.5])
      lumps.push({
        way: egg(
          x - Math.sin(along) * off * w + next() * 3,
          y + Math.cos(along) * off * w,
          z,
          w * (0.9 + next() * 0.6),
          w * 0.7,
          along + (next() - 0.5),
        ),
        colour: mix(dark, light, next()),
        flat: 0.7,
        blend: 5,
        gloss: 0.15,
      });
    if (next() > 0.55)
      lumps.push(
        tube(
          [
            [x, y, z, w * 0.5],
            [x + next() * 3, y + w * 1.4, z, w * 0.4],
            [x + next() * 4, y + w * (1.8 + next() * 2), z - 2, w * 0.12],
          ],
          mix(dark, light, next() * 0.7),
          dark,
          { gloss: 0.15, blend: 2 },
        ),
      );
  });
  return lumps;
}
