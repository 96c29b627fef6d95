// What people share: a face that looks at us, a bust, and small things that they wear. Portraits are 256 × 256 around a head at [128, 124].
import { ball, eye, ground, line, tube } from '../shapes.mjs';

const MOUTHS = {
  // [outline, has teeth, has a tongue]
  laugh: [
    [
      [98, 155],
      [98, 155],
      [114, 159],
      [128, 160],
      [142, 159],
      [158, 155],
      [158, 155],
      [151, 174],
      [128, 184],
      [105, 174],
    ],
    true,
  ],
  smile: [
    [
      [102, 159],
      [102, 159],
      [115, 163],
      [128, 164],
      [141, 163],
      [154, 159],
      [154, 159],
      [146, 173],
      [128, 178],
      [110, 173],
    ],
    true,
  ],
};
/**
 * A head: `skin` and its `blush`, the colours of `brow` and `iris`, `eyes` (their size), `look` (where they look), `nose` (its size), `mouth` ('laugh', 'smile', 'grin', or none), `lashes`,
 * `wide` (how full its cheeks are), `angle` of its brows, `eyeOff` (-1 or 1: that eye is covered).
 */
export function head({
  skin,
  blush,
  brow,
  iris = '#6a3a14',
  eyes = 18,
  nose = 10,
  mouth = 'smile',
  lashes,
  wide = 1,
  angle = 0,
  thick = 5,
  eyeOff = 0,
  ears = true,
  lips = '#a01838',
  look = [-0.12, 0.02],
}) {
  const skull = [
    ball(128, 112, 0, 66, skin),
    tube(
      [
        [102, 142, 4, 44 * wide],
        [128, 150, 6, 46 * wide],
        [154, 142, 4, 44 * wide],
      ],
      skin,
      skin,
      { blend: 16 },
    ),
  ];
  const high = ground(skull);
  const at = (x, y, r, sunk) => [x, y, high(x, y) - r * sunk, r];
  const [outline, teeth] = MOUTHS[mouth] ?? [];
  return [
    ...skull,
    ...(ears
      ? [62, 194].flatMap((x) => [
          ball(x, 132, -6, 15, skin, { blend: 4 }),
          ball(x + (x < 128 ? -1 : 1), 133, 0, 8, blush, { paint: true, soft: 5 }),
        ])
      : []),
    ...[80, 176].map((x) => ball(x, 154, 0, 13, blush, { paint: true, soft: 12 })),
    ...[-1, 1]
      .filter((side) => side !== eyeOff)
      .flatMap((side) => {
        const x = 128 + side * 27;
        const z = high(x, 122) - eyes * 0.6;
        return [
          ...eye(x, 122, z, eyes, { iris, look, size: 0.74, pupil: 0.6 }),
          ...(lashes
            ? [
                tube(
                  [
                    [-0.78, -0.6, 6, 1],
                    [-0.1, -0.98, 9, 2.6],
                    [0.66, -0.76, 8, 3.6],
                    [1, -0.5, 5, 3.4],
                    [1.42, -0.6, 2, 0.8],
                  ].map(([dx, dy, up, r]) => [x + side * dx * eyes, 122 + dy * eyes, z + up, r]),
                  lashes,
                ),
              ]
            : []),
        ];
      }),
    ...[-1, 1]
      .filter((side) => side !== eyeOff)
      .map((side) => {
        const x = 128 + side * 29;
        const up = 122 - eyes - 12;
        return tube(
          [
            at(x - side * 15, up + 2 + angle, thick * 0.6, 0.1),
            at(x - side * 4, up - 4 + angle / 2, thick, 0.1),
            at(x + side * 7, up - 3, thick, 0.1),
            at(x + side * 17, up + 4 - angle, thick * 0.4, 0.1),
          ],
          brow,
        );
      }),
    tube([at(128, 136, nose * 0.6, 0.6), at(127, 143, nose, 0.3)], skin, blush, { blend: 5 }),
    ...(outline
      ? [
          { area: outline, round: 5, colour: lips, paint: true, gloss: 0.3 },
          ball(128, outline[9][1] + 13, 0, 17, '#ff6a78', { paint: true, gloss: 0.3, cut: [0, 1, outline[8][1] - 3] }),
          ...(teeth
            ? [
                {
                  area: [
                    outline[0],
                    outline[0],
                    outline[2],
                    outline[3],
                    outline[4],
                    outline[5],
                    outline[5],
                    [146, outline[3][1] + 7],
                    [128, outline[3][1] + 8.5],
                    [110, outline[3][1] + 7],
                  ],
                  round: 3,
                  colour: '#ffffff',
                  paint: true,
                  glow: 0.4,
                },
              ]
            : []),
        ]
      : []),
    ...(mouth === 'grin'
      ? [
          line(
            [
              [104, 158, 0.6],
              [118, 167],
              [136, 168],
              [156, 156, 0.6],
            ],
            lips,
            3.4,
          ),
        ]
      : []),
  ];
}
/** Neck and shoulders in a shirt. */
export const bust = (skin, colour, tip = colour, { wide = 1, neck = 26 } = {}) => [
  tube(
    [
      [128, 176, -30, neck],
      [128, 214, -26, neck],
    ],
    skin,
  ),
  tube(
    [
      [128 - 70 * wide, 252, -40, 38],
      [128 - 34 * wide, 234, -30, 36],
      [128, 232, -28, 34],
      [128 + 34 * wide, 234, -30, 36],
      [128 + 70 * wide, 252, -40, 38],
    ],
    colour,
    tip,
  ),
];
/** Goggles that rest on hair or a brow: a strap around the head, two rims, two panes; x, y is their middle. */
export const goggles = (x, y, z, r, rim, pane, strap, { gap = 1.12, bend = 14 } = {}) => [
  tube(
    [
      [x - 70, y + bend, z - 44, 7],
      [x - 40, y + 3, z - 12, 8],
      [x, y, z - 4, 7],
      [x + 40, y + 3, z - 12, 8],
      [x + 70, y + bend, z - 44, 7],
    ],
    strap,
  ),
  ...[-1, 1].flatMap((side) => [
    ball(x + side * r * gap, y, z - 4, r, rim, { flat: 0.7, gloss: 1.3 }),
    ball(x + side * r * gap, y, z + 2, r * 0.74, pane, { flat: 0.75, gloss: 2, glow: 0.25 }),
    line(
      [
        [x + side * r * gap - r * 0.36, y + r * 0.1],
        [x + side * r * gap + r * 0.02, y - r * 0.36],
      ],
      '#ffffff',
      r * 0.13,
      { glow: 0.9 },
    ),
  ]),
];
