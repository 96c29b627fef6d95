// Shapes that figures are made of. Places are x (right), y (down), z (towards the viewer); angles are radians from the right, clockwise.
import { along } from './clay.mjs';

export const WHITE = '#fffaf0';
/** Gold, from its shadows to its light, the same for all. */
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

// ---- lumps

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

// ---- ways, for `way`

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

// ---- outlines, for `area`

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

// ---- faces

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
/**
 * Closed eyes for a face, and over them again what lies over its eyes: brows, a nose, spectacles.
 * `eye` marks the lump that is shut (eyes that are not made by `eye()` need it, too), `marks` what disappears with it.
 */
export const lids = (face, colour, lashes = '#2a1020') => {
  const eyes = face.flatMap((l, i) => (l.eye ? [[...l.way[0], i]] : []));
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
      ball(x, y, z + 1, r * 1.07, colour, { flat: 0.85, gloss: 0.7 }),
      tube(
        [
          [x - r * 0.92, y + r * 0.22, z + r * 0.55, r * 0.07],
          [x - r * 0.36, y + r * 0.52, z + r * 0.9, r * 0.12],
          [x + r * 0.36, y + r * 0.52, z + r * 0.9, r * 0.12],
          [x + r * 0.92, y + r * 0.22, z + r * 0.55, r * 0.07],
        ],
        lashes,
      ),
    ]),
    ...above,
  ];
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

// ---- limbs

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

// ---- skins and treasures

const mix = (a, b, t) =>
  `#${[1, 3, 5]
    .map((i) =>
      Math.round(Number.parseInt(a.slice(i, i + 2), 16) * (1 - t) + Number.parseInt(b.slice(i, i + 2), 16) * t)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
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

// ---- all lumps at once

/** What a golden palette makes of lumps: metal where they have the colours of GOLD; small fish need light in their shadows (`glow`). */
export const polished = (lumps, { gloss = 1, glow = 0.12, metal = 0 } = {}) =>
  lumps.map((l) => {
    const dull = metal && l.colour === GOLD.belly;
    return {
      ...l,
      metal: l.metal ?? (CAST.has(l.colour) ? metal * (dull ? 0.55 : 1) : 0),
      glow: l.glow ?? (dull ? 0.5 : glow),
      gloss: (l.gloss ?? 1) * (l.paint ? 1 : gloss),
    };
  });
const CAST = new Set(Object.values(GOLD));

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

/** Lumps turned (degrees clockwise) and made larger around a place, then moved. */
const placed = (lumps, x, y, degrees, by, dx, dy, dz) => {
  const [c, s] = [Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180)];
  const to = ([px, py, z, r]) => [
    x + dx + ((px - x) * c - (py - y) * s) * by,
    y + dy + ((px - x) * s + (py - y) * c) * by,
    ...(z === undefined ? [] : [z * by + dz]),
    ...(r === undefined ? [] : [r * by]),
  ];
  return lumps.map((l) => {
    const made = { ...l };
    if (l.way) made.way = l.way.map(to);
    if (l.area) Object.assign(made, { area: l.area.map(to), z: (l.z ?? 0) * by + dz, round: (l.round ?? 6) * by });
    if (l.spun)
      made.spun = { from: to(l.spun.from), to: to(l.spun.to), wide: l.spun.wide.map(([part, r]) => [part, r * by]) };
    if (l.halo) made.halo = [...to(l.halo.slice(0, 2)), l.halo[2] * by];
    if (l.blend) made.blend = l.blend * by;
    if (l.dig) made.dig = l.dig * by;
    if (l.cut) {
      const [a, b] = [l.cut[0] * c - l.cut[1] * s, l.cut[0] * s + l.cut[1] * c];
      made.cut = [a, b, (l.cut[2] - l.cut[0] * x - l.cut[1] * y) * by + a * (x + dx) + b * (y + dy)];
    }
    return made;
  });
};
export const moved = (lumps, dx, dy, dz = 0) => placed(lumps, 0, 0, 0, 1, dx, dy, dz);
/** Turned (degrees clockwise), and so many times as large, around a place. */
export const turned = (lumps, x, y, degrees, size = 1) => placed(lumps, x, y, degrees, size, 0, 0, 0);
/** Their mirror images. */
export const mirror = (lumps, axis) => {
  const flip = ([x, ...rest]) => [2 * axis - x, ...rest];
  return lumps.map((l) => ({
    ...l,
    ...(l.way && { way: l.way.map(flip) }),
    ...(l.area && { area: l.area.map(flip) }),
  }));
};

// ---- figures

/** An ordinary fish: a body of one layer, and its closed eyes. A wave runs through it as it swims. */
export const swimmer = (lumps, colours, lidColour) => ({
  body: polished(lumps, colours),
  lid: polished(lids(lumps, lidColour), colours),
});
export const FISH = {
  size: [256, 256],
  hidden: ['lid'],
  joints: { body: [128, 128], lid: [128, 128, 'body'] },
  poses: { swim: {}, hit: { body: [0, 0, 6], lid: [] }, win: {}, die: { body: [0, 0, 180], lid: [] } },
};

const each = (those, what) => Object.fromEntries(Object.entries(those).map(([name, one]) => [name, what(one)]));
/** All layers and joints of a figure, moved as one. */
export const shifted = ({ layers, joints }, dx, dy) => ({
  layers: each(layers, (lumps) => moved(lumps, dx, dy)),
  joints: each(joints, ([x, y, ...on]) => [x + dx, y + dy, ...on]),
});
/** Puts a figure in a frame that it fills. `parts`: colours → layers. */
export const framed = (parts, palettes, joints) => {
  let [left, top, right, bottom] = [1e9, 1e9, -1e9, -1e9];
  for (const { way, paint, dig } of Object.values(parts(Object.values(palettes)[0])).flat()) {
    if (!paint && !dig)
      for (const [x, y, , r] of along(way))
        [left, top, right, bottom] = [
          Math.min(left, x - r),
          Math.min(top, y - r),
          Math.max(right, x + r),
          Math.max(bottom, y + r),
        ];
  }
  const [dx, dy] = [Math.round(5 - left), Math.round(5 - top)];
  return {
    size: [Math.ceil(right + dx + 5), Math.ceil(bottom + dy + 5)],
    layers: (colours) => shifted({ layers: parts(colours), joints }, dx, dy).layers,
    joints: shifted({ layers: {}, joints }, dx, dy).joints,
  };
};
