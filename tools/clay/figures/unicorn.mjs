// The unicorn of the sea: half stallion, half wave. What its horn touches is doubled, and doubled again.
import { ball, eye, lid, lids, lock, scales, shifted, struck, tube, wind } from '../shapes.mjs';

const WHITE = '#fbf6ff', PEARL = '#e6dcff', PINK = '#ffb0d8', VIOLET = '#7a35f0', MAGENTA = '#ff3fa8', AQUA = '#18d8e0', GOLD = '#ffb81c', PALE = '#fff2a8', NIGHT = '#2a1560', HOOF = '#4a1fb0';
const back = [[150, 118, -4, 30], [186, 150, -4, 34], [204, 196, 0, 44], [222, 244, 0, 40], [258, 284, 0, 28], [302, 280, -2, 18], [318, 246, -4, 11], [308, 224, -6, 8]];
/** The horn: a cone with a thread that winds around it. */
const horn = (x, y, x1, y1, r, z) => {
  const [dx, dy] = [x1 - x, y1 - y], d = Math.hypot(dx, dy), [nx, ny] = [-dy / d, dx / d];
  return [
    tube([[x, y, z, r], [x + dx * 0.5, y + dy * 0.5, z, r * 0.62], [x1, y1, z, 0.8]], GOLD, PALE),
    ...Array.from({ length: 9 }, (_, i) => {
      const t = 0.04 + i * 0.105, w = r * (1 - t * 0.96) * 1.02, [cx, cy] = [x + dx * t, y + dy * t];
      return tube([-1, -0.6, 0, 0.6, 1].map((k) => [cx + nx * k * w + (dx / d) * k * w * 0.5, cy + ny * k * w + (dy / d) * k * w * 0.5, z + Math.sqrt(1 - k * k * 0.98) * w * 0.9, w * 0.24 + 0.5]), PALE, GOLD, { blend: 1 });
    }),
  ];
};
/** A foreleg from the shoulder to the fetlock, with a lock of hair behind it; its hoof points to `angle`. */
const leg = (way, angle, colour) => {
  const [x, y, z, r] = way.at(-1), [kneeX, kneeY, , knee] = way.at(-3), [c, s] = [Math.cos(angle), Math.sin(angle)];
  return [
    lock(x - c * 4 + s * 6, y - s * 4 - c * 6, angle - 0.75, 34, 8, 1.2, z - 8, VIOLET, AQUA),
    { spun: { from: [x + c * 4, y + s * 4, z], to: [x + c * 28, y + s * 28, z], wide: [[0, r * 1.1], [0.3, r * 1.24], [0.8, r * 1.46], [0.93, r * 1.46], [1, r * 1.3]] }, colour: HOOF, tip: VIOLET, gloss: 1.4 },
    { way, colour },
    ball(kneeX, kneeY, z + 3, knee * 1.08, colour, { blend: 10 }),
    ball(x, y, z + 2, r * 1.2, colour, { blend: 6 }),
  ];
};
const skull = [
  // ears
  tube([[136, 76, -10, 10], [138, 54, -10, 10], [132, 34, -10, 1]], PEARL, PINK),
  ball(150, 106, 0, 40, WHITE),
  tube([[138, 116, 8, 34], [110, 136, 12, 26], [88, 150, 12, 24]], WHITE, WHITE, { blend: 14 }),
  ball(82, 152, 16, 22, '#d3bdf6', { blend: 16 }),
  tube([[69, 148, 60, 3], [74, 141, 60, 5]], NIGHT, NIGHT, { paint: true, gloss: 0 }), tube([[90, 147, 60, 3.4], [96, 139, 60, 6]], NIGHT, NIGHT, { paint: true, gloss: 0 }),
];
const crest = [
  tube([[160, 80, 24, 12], [168, 52, 26, 12], [164, 24, 24, 1]], WHITE, WHITE, { blend: 4 }),
  tube([[162, 70, 36, 5], [167, 52, 37, 6], [164, 34, 32, 1]], PINK, PINK),
];
const neighing = (ring) => [
  tube([[126, 152, 4, 18], [104, 176, 8, 14], [84, 190, 8, 12]], PEARL, '#d3bdf6', { blend: 8 }),
  ...skull,
  { way: [[70, 176, 0, 6], [90, 175, 0, 9], [112, 162, 0, 7]], colour: '#7a1848', dig: 16, gloss: 0.3 },
  tube([[84, 182, 18, 6], [102, 172, 18, 6]], '#ff5a9c', '#ff8ac0', { flat: 0.5, smile: true }),
  ...eye(111, 99, 28, 18, { iris: '#8a2bff', size: 0.76, ring }),
  ...eye(150, 101, 34, 23, { iris: '#8a2bff', size: 0.76, ring }),
  ...crest,
];
const parts = {
  legFar: leg([[184, 214, -20, 28], [136, 210, -20, 20], [102, 218, -20, 15], [96, 240, -20, 11], [92, 254, -20, 11]], 1.9, PEARL),
  mane: [
    ...Array.from({ length: 10 }, (_, i) => {
      const t = i / 9, [c, e] = [[VIOLET, MAGENTA], [MAGENTA, PINK], ['#5a28d0', AQUA]][i % 3];
      return lock(168 + t * 56 - (i % 2) * 6, 74 + t * 120, -0.62 + t * 1.4, 128 - Math.abs(t - 0.3) * 56, 17, i % 2 ? 2.4 : -2.2, -44 + (i % 2) * 12 + i, c, e);
    }),
    tube([[168, 74, -24, 16], [204, 120, -24, 18], [228, 176, -24, 16]], VIOLET, MAGENTA, { blend: 6 }),
  ],
  fluke: [
    ...[-2.9, -2.55, -2.2].map((a, i) => tube(wind(308, 228, a, 78 - Math.abs(i - 1) * 8, 12, () => 0.9, { z: -8 + i, end: 0.05, fat: 0.5 }), VIOLET, AQUA, { blend: 4, flat: 0.6 })),
    ...[-0.6, -0.95, -1.3].map((a, i) => tube(wind(308, 228, a, 66 - Math.abs(i - 1) * 8, 12, () => -0.9, { z: -8 + i, end: 0.05, fat: 0.5 }), VIOLET, AQUA, { blend: 4, flat: 0.6 })),
  ],
  body: [
    { way: back, colour: WHITE, tip: PEARL },
    ...scales(back, 13, '#d9c8ff', '#fbf6ff', { darkEnd: '#3c10b8', lightEnd: '#8238f0', from: 0.47 }),
    tube([[176, 184, 2, 34], [186, 220, 0, 38]], WHITE, WHITE, { blend: 30 }),
  ],
  legNear: [...leg([[208, 218, 10, 38], [162, 236, 20, 25], [132, 248, 24, 17], [132, 272, 24, 12], [137, 284, 24, 12]], 1.25, WHITE), { way: [[216, 214, 0, 58]], fade: true, colour: WHITE }],
  head: [
    ...skull,
    tube([[66, 163, 60, 1.4], [84, 166, 60, 2.2], [106, 162, 60, 2.4], [122, 148, 60, 1.6]], NIGHT, NIGHT, { paint: true }),
    ...eye(112, 102, 28, 15, { iris: '#8a2bff', size: 0.72 }),
    ...eye(150, 104, 34, 19, { iris: '#8a2bff', size: 0.72 }),
    ...crest,
  ],
  eyelids: [...lid(112, 102, 28, 15, PEARL, 0.26, -0.3, NIGHT, -1), ...lid(150, 104, 34, 19, PEARL, 0.26, 0.3, NIGHT)],
  lid: [],
  // what its horn has touched was doubled: it neighs for joy
  glad: neighing(),
  gasp: struck(neighing('#9a6cf0')),
  horn: horn(126, 80, 84, -8, 14, 34),
  forelock: [lock(150, 64, 2.75, 46, 10, -1.8, 44, MAGENTA, PINK), lock(146, 68, 0.02, 60, 10, 1.6, 40, VIOLET, AQUA)],
};
parts.lid = lids(parts.head, PEARL, NIGHT);
export const size = [350, 350];
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { legFar: [180, 212, 'body'], mane: [186, 114, 'head'], fluke: [306, 230, 'body'], body: [200, 204], legNear: [206, 216, 'body'], head: [166, 114, 'body'], lid: [166, 114, 'head'], glad: [166, 114, 'head'], gasp: [166, 114, 'head'], eyelids: [166, 114, 'head'], horn: [126, 80, 'head'], forelock: [150, 66, 'head'] } }, 0, 16);
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { legNear: [0, 0, 8], legFar: [0, 0, -8], mane: [0, 0, 5], fluke: [0, 0, 14], head: [0, 0, 6] },
  hit: { head: [0, 0, 10], mane: [0, 0, -6], legNear: [0, 0, -8] },
  win: { body: [0, -6, 18], head: [0, 0, 6], mane: [0, 0, -14, 1.12], forelock: [0, 0, 16], legNear: [0, 0, 26], legFar: [0, 0, 14], fluke: [0, 0, 20], horn: [0, 0, 0, 1.15] },
  die: { body: [0, 0, -14], head: [0, 0, 14], fluke: [0, 0, 24] },
};
