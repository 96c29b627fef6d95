// What dragons and snakes share: the parts of their bodies, which the game lays along a line of joints.
import { eye, flame, lids } from '../shapes.mjs';

/** Scales from the ridge of the back down to the belly; repeats along the body. */
function skinOf({ skin, scale: [scaleDark, skinTip], belly, horn: [horn] }) {
  const lumps = [
    {
      way: [
        [-80, 128, -200, 190],
        [336, 128, -200, 190],
      ],
      colour: skin,
    },
  ];
  const step = 256 / 5;
  for (let row = 0; row < 8; row++) {
    const y = row * 25.6;
    for (let i = -2; i < 7; i++) {
      const x = (i + (row % 2) / 2) * step;
      lumps.push({
        way: [
          [x - 8, y, -20, 20],
          [x + 22, y, 0, 25],
        ],
        colour: scaleDark,
        tip: skinTip,
        flat: 0.36,
      });
    }
  }
  for (let i = -2; i < 8; i++) {
    const x = (i * 256) / 6;
    lumps.push({
      way: [
        [x + 14, 158, -6, 18],
        [x + 2, 182, 6, 27],
        [x - 4, 270, 10, 29],
      ],
      colour: horn,
      tip: belly,
      flat: 0.5,
    });
  }
  return lumps;
}
/** Flames along the back; repeats. */
function comb({ mane: [[rear, rearTip], [mane, maneTip]] }) {
  const lumps = [];
  for (let i = -2; i < 6; i++)
    lumps.push({ way: flame(i * 64, 132, -1.25, 112, 0.6, 20, -24), colour: rear, tip: rearTip });
  for (let i = -2; i < 6; i++) {
    lumps.push({ way: flame(i * 64 + 30, 134, -1.2, 138, 0.65, 24, 0), colour: mane, tip: maneTip });
  }
  return lumps;
}
function tail({ mane: [back, middle, front], skin }) {
  const tuft = (angle, long, r, z, colour, tip) => ({
    way: flame(34, 100 + angle * 12, angle, long, angle < 0 ? 0.6 : -0.6, r, z),
    colour,
    tip,
  });
  return [
    ...[-0.95, 0.95, -0.6, 0.6, -0.28, 0.28].map((a, i) => tuft(a, 190 - Math.abs(a) * 50, 22, -40 + i, ...back)),
    ...[-0.75, 0.75, -0.42, 0.42, 0].map((a, i) => tuft(a, 150 - Math.abs(a) * 40, 20, -18 + i, ...middle)),
    ...[-0.5, 0.5, 0].map((a, i) => tuft(a, 100, 15, i, ...front)),
    {
      way: [
        [4, 100, 4, 11],
        [40, 100, 8, 11],
        [70, 100, 6, 3],
      ],
      colour: skin,
    },
  ];
}
function paw({ skin, belly, mane: [, [mane, maneTip], [light, lightTip]], horn: [, hornTip] }) {
  const claw = (x, y, x1, y1, z) => [
    {
      way: [
        [78, 122, z - 4, 13],
        [x, y, z, 12],
      ],
      colour: skin,
      blend: 6,
    },
    {
      way: [
        [x, y, z + 4, 10],
        [(x + x1) / 2 - 4, (y + y1) / 2 - 6, z + 4, 8],
        [x1, y1, z, 0.8],
      ],
      colour: hornTip,
      tip: '#ffffff',
    },
  ];
  return [
    { way: flame(110, 66, 0.1, 60, -0.6, 12, -20), colour: mane, tip: maneTip },
    { way: flame(100, 86, 0.5, 58, -0.6, 12, -16), colour: light, tip: lightTip },
    ...claw(112, 142, 122, 176, -12),
    {
      way: [
        [74, 20, 0, 27],
        [98, 62, 0, 23],
        [84, 98, 0, 17],
        [76, 122, 2, 20],
      ],
      colour: skin,
    },
    {
      way: [
        [92, 44, 18, 12],
        [106, 70, 16, 10],
      ],
      colour: belly,
      blend: 8,
    },
    ...claw(88, 150, 84, 186, 4),
    ...claw(58, 148, 42, 180, 8),
    ...claw(42, 126, 14, 146, 8),
  ];
}
const whisker = ({ mane: [, , [horn, hornTip]] }) => [
  {
    way: [
      [8, 10, 0, 7.5],
      [70, 10, 0, 6.5],
      [140, 10, 0, 4.5],
      [196, 10, 0, 1],
    ],
    colour: horn,
    tip: hornTip,
  },
];

/** The eye of one who is caught, wide open at that place, and its brow, which has shot up; they cover what it looks like otherwise. */
export const startled = ({ skin, dark, eye: iris }, x, y, [brow, tip]) => [
  {
    way: [
      [x + 4, y - 2, 20, 32],
      [x + 32, y - 6, 18, 25],
    ],
    colour: skin,
    flat: 0.6,
  },
  { way: [[x + 2, y, 26, 30]], colour: dark, blend: 3, flat: 0.7 },
  ...eye(x, y, 34, 27.5, { iris, look: [-0.14, 0.06], size: 0.42 }),
  {
    way: [
      [x - 36, y - 20, 56, 4],
      [x - 20, y - 36, 62, 9],
      [x + 6, y - 43, 64, 11],
      [x + 34, y - 35, 58, 9],
      [x + 60, y - 16, 44, 1],
    ],
    colour: brow,
    tip,
  },
];

/** Parts with a frame of their own, also those of the eel. The first two repeat. */
export const frames = {
  skin: [256, 256],
  comb: [256, 128],
  tail: [230, 200],
  paw: [170, 190],
  whisker: [200, 20],
};
/** All parts: of the head, which a figure gives (mane, jaw, skull, startled), and of the body, some of which it may replace. */
export const serpent = (c, head, body) => ({
  ...head,
  lid: lids(head.skull, c.skin, c.dark),
  skin: skinOf(c),
  comb: comb(c),
  tail: tail(c),
  paw: paw(c),
  whisker: whisker(c),
  ...body,
});
export const size = [340, 300];
/** Parts of the body belong to the sea, not to this picture. */
export const hidden = [...Object.keys(frames), 'startled', 'ahead'];
