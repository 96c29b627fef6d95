// Eyes, lids and teeth.
import { along } from '../modeller/ways.mjs';
import { ball, on, tooth, tube, WHITE } from './lumps.mjs';

/**
 * An eye that bulges. With an `iris` it has a pupil that takes `pupil` of it; without, it is the dark eye of a small fish.
 * `look` is where it looks, `size` the part of the white that is not white, `rim` a dark line around the iris, `ring` the skin around the eye.
 */
export const eye = (
  x,
  y,
  z,
  r,
  {
    iris,
    look = iris ? [-0.3, 0.06] : [-0.22, 0.04],
    size = iris ? 0.66 : 0.6,
    pupil = 0.58,
    white = '#fffdf4',
    rim,
    ring,
  } = {},
) => {
  const [px, py] = [x + look[0] * r, y + look[1] * r];
  const mark = (dx, dy, part, colour, more) =>
    ball(px + dx * r * size, py + dy * r * size, 0, r * size * part, colour, {
      paint: true,
      marks: true,
      gloss: 1.6,
      metal: 0,
      ...more,
    });
  return [
    ...(ring ? [ball(x + r * 0.04, y, z - r * 0.22, r * 1.18, ring, { blend: 3, flat: 0.7 })] : []),
    ball(x, y, z, r, white, { flat: 0.82, metal: 0, eye: true }),
    ...(rim ? [mark(0, 0, 1, rim)] : []),
    ...(iris
      ? [mark(0, 0, rim ? 0.9 : 1, iris, rim && { soft: 1, glow: 0.25 }), mark(look[0] * 0.3, 0, pupil, '#1a0a26')]
      : [mark(0, 0, 1, '#1a0c30', { gloss: 0.3, glow: 0.8 })]),
    mark(-0.36, -0.42, 0.33, '#ffffff', { glow: 1 }),
    ...(iris ? [mark(0.34, 0.4, 0.15, '#ffffff', { glow: 0.7 })] : []),
  ];
};
/** An upper lid: how far it is down (0 to 1), its slope (positive: lower towards the left), the colour of its lashes, and the side of their long ends. */
export const lid = (x, y, z, r, colour, down = 0.4, slope = 0, lashes, wing = 1) => {
  const edge = y - r * (1 - 2 * down);
  const long = Math.hypot(slope, 1);
  const at = (part, up = 0) => [x + wing * part * r, edge - slope * wing * part * r - up * r];
  return [
    ball(x, y, z + 1.5, r * 1.1, colour, { flat: 0.9, cut: [slope / long, 1 / long, (slope * x + edge) / long] }),
    ...(lashes
      ? [
          tube(
            [
              [...at(-1.08), z + r * 0.3, r * 0.08],
              [...at(-0.5), z + r * 0.9, r * 0.13],
              [...at(0.4), z + r * 0.95, r * 0.15],
              [...at(1.02), z + r * 0.4, r * 0.14],
              [...at(1.5, 0.36), z + r * 0.2, r * 0.03],
            ],
            lashes,
          ),
        ]
      : []),
  ];
};
/** Make-up for a closed eye, and the long end of its lashes at that side. */
const madeUp = ([x, y, z, r], side, lashes, shadow) => [
  tube(
    [
      [x - r * 0.5, y + r * 0.06, 0, r * 0.72],
      [x + r * 0.5, y + r * 0.06, 0, r * 0.72],
    ],
    shadow,
    shadow,
    { paint: true, soft: r * 0.4, gloss: 0.4, cut: [0, 1, y + r * 0.44] },
  ),
  tube(
    [
      [x + side * r * 0.5, y + r * 0.48, z + r * 0.85, r * 0.12],
      [x + side * r * 0.95, y + r * 0.24, z + r * 0.6, r * 0.12],
      [x + side * r * 1.4, y + r * 0.14, z + r * 0.4, r * 0.03],
    ],
    lashes,
  ),
];
/**
 * Closed eyes for a face, and over them again what lies over its eyes: brows, a nose, spectacles.
 * `eye` marks the lump that is shut (eyes that are not made by `eye()` need it, too), `marks` what disappears with it.
 * `shadow`: make-up from the lashes upwards, which are long then, too.
 * `flat`: how far the lids stand out.
 */
export const lids = (face, colour, lashes = '#2a1020', shadow, flat = 0.85) => {
  const eyes = face.flatMap((l, i) => (l.eye ? [[...l.way[0], i]] : []));
  const middle = eyes.reduce((sum, [x]) => sum + x, 0) / eyes.length;
  const meets = (l, [x, y, , r]) =>
    l.way && along(l.way, 5).some(([a, b, , w]) => Math.hypot(a - x, b - y) < r * 1.07 + w - 1);
  const above = [];
  face.forEach((l, i) => {
    if (l.marks || l.eye || l.cut || l.dig) return;
    if (
      l.paint
        ? above.some((under) => under.way.some((bead) => meets(l, bead)))
        : eyes.some((one) => i > one[4] && meets(l, one))
    )
      above.push(l);
  });
  return [
    ...eyes.flatMap(([x, y, z, r]) => [
      ball(x, y, z + 1, r * 1.07, colour, { flat, gloss: 0.7 }),
      tube(
        [
          [x - r * 0.92, y + r * 0.22, z + r * 0.55, r * 0.07],
          [x - r * 0.36, y + r * 0.52, z + r * 0.9, r * 0.12],
          [x + r * 0.36, y + r * 0.52, z + r * 0.9, r * 0.12],
          [x + r * 0.92, y + r * 0.22, z + r * 0.55, r * 0.07],
        ],
        lashes,
      ),
      ...(shadow ? madeUp([x, y, z, r], Math.sign(x - middle), lashes, shadow) : []),
    ]),
    ...above,
  ];
};
/** An eye that is squeezed with laughter: its lid in a colour, and the line of its lashes. */
export const laughingEye = ([x, y, z, r], colour, lashes, thick = 0.2) => [
  ball(x, y, z, r * 1.1, colour, { flat: 0.8, gloss: 0.6 }),
  tube(
    [
      [-0.78, 0.4, 0.7],
      [-0.42, -0.24, 0.94],
      [0, -0.46, 1],
      [0.42, -0.24, 0.94],
      [0.78, 0.4, 0.7],
    ].map(([right, down, up]) => [x + right * r, y + down * r, z + up * r, r * thick]),
    lashes,
  ),
];
/** An eye that is squeezed shut, as at a blow; `side`: where its crease points to, 1 is right. */
export const squeezedEye = ([x, y, z, r], side, colour, lashes, thick = 0.13) => [
  ball(x, y, z, r * 1.12, colour, { flat: 0.82, gloss: 0.7 }),
  tube(
    [
      [-0.5, -0.42, 0.72],
      [0.42, 0.06, 0.9],
      [-0.5, 0.5, 0.72],
    ].map(([right, down, up]) => [x + right * side * r, y + down * r, z + up * r, r * thick]),
    lashes,
  ),
];
/**
 * A lady's eye that beams with joy, `lashes` and `shadow` in the colours of her make-up: no lid stands out, so that her cheek is smooth.
 * `high` is the ground of her face; at that `side`, the lashes end in a point so many radii away.
 */
export const beamingEye = (high, [x, y, , r], side, { lashes, shadow, point }) => {
  const way = (places) => places.map(([right, down, thick]) => [x + side * right * r, y + down * r, thick * r]);
  const above = [
    [-0.8, 0.02, 0.08],
    [-0.46, -0.4, 0.26],
    [0, -0.58, 0.32],
    [0.46, -0.42, 0.3],
    [0.92, 0.02, 0.12],
  ];
  const line = [
    [-0.82, 0.28, 0.08],
    [-0.46, -0.16, 0.15],
    [0, -0.32, 0.17],
    [0.46, -0.16, 0.18],
    [0.9, 0.3, 0.16],
    [1 + point, 0.12, 0.04],
  ];
  return [
    tube(on(high, way(above)), shadow, shadow, { paint: true, soft: 2 }),
    tube(on(high, way(line), -1.1), lashes),
  ];
};
/** Eyes of a face that is struck: how much larger they usually are, and what is left of their pupils. */
const STARES = { eye: 1.14, pupil: 0.58 };
/**
 * The same face when it is struck: it stares with small pupils, without lids, and the lumps marked as its `brow` have shot up. What is
 * marked as its `smile` is gone.
 */
export const struck = (face, wide = STARES.eye) => {
  const eyes = face.filter((l) => l.eye).map((l) => l.way[0]);
  const nearest = ([x]) => eyes.toSorted((a, b) => Math.abs(a[0] - x) - Math.abs(b[0] - x))[0];
  let [ex, ey, ez, er] = [0, 0, 0, 0];
  return face
    .filter((l) => !l.smile && !(l.cut && !l.paint))
    .map((l) => {
      if (l.eye) {
        [ex, ey, ez, er] = l.way[0];
        return { ...l, way: [[ex, ey, ez, er * wide]] };
      }
      if (l.marks) {
        const [[x, y, z, r]] = l.way;
        return { ...l, way: [[ex + (x - ex) * STARES.pupil, ey + (y - ey) * STARES.pupil, z, r * STARES.pupil]] };
      }
      if (!l.brow) return l;
      const [x, y, z, own] = nearest(l.way[l.way.length >> 1]);
      const r = (own * wide) / STARES.eye;
      const thick = Math.min(r * 0.4, Math.max(...l.way.map((bead) => bead[3])));
      const top = Math.max(z + r, ...l.way.map((bead) => bead[2]));
      const at = (across, up, part) => [x + across * r, y - up * r, top, thick * part];
      return { ...l, way: [at(-1.1, 1.05, 0.5), at(-0.5, 1.5, 0.95), at(0.3, 1.56, 1), at(1.1, 1.1, 0.5)] };
    });
};
/** Teeth along a lip: [x, y, radius, length (upwards below 0)] each, on the skin; sharp ones, or as those of people. */
export const bite = (high, those, { sharp = true, colour = WHITE, tip = '#ffffff', sunk = 0.9 } = {}) =>
  those.map(([x, y, r, long]) => {
    const z = high(x, y) - r * sunk;
    return sharp
      ? tooth(x, y, z, r, x, y + long, colour, tip)
      : tube(
          [
            [x, y, z, r],
            [x, y + long, z + 1, r * 0.93],
          ],
          colour,
          tip,
          { flat: 0.7 },
        );
  });
