// A net of thin cord in pictures on one sheet: it flies open, closes around what it holds, and is tied. It is pale: each cannon dyes it.
// Its cords run from the middle to the rim in curves, so that it looks like a flower of light and not like a basket.
import { modelled } from '../figures.mjs';
import { blank, draw, save, shadeOf } from '../pixels.mjs';
import { ball, tube } from '../shapes.mjs';

/** As the game knows them (`src/ui/shots.ts`): how far each is bent round what it holds, in radians, and pulled together at its top. */
const STAGES = [
  [0.6, 0],
  [1.5, 0],
  [1.5, 0.55],
  [1.5, 1],
];
/** Pixels of a picture. */
const CELL = 112;
/** Cords that turn each way. */
const CORDS = 8;
/** Radians by which they turn between the middle and the rim. */
const TURN = 1.25;
/** How far the net reaches from its middle. */
const LONG = 118;
/** How thick its cords are. */
const THICK = 3.5;
const PALE = '#f4f0ea';
/** Pixels around the net in the picture of its shadow. */
const RIM = 4;

export const jobs = () => [{ name: 'net' }];

/** The net as lumps in a picture of 256 units. */
function netOf(bent, tied) {
  const reach = LONG * (1 - 0.14 * tied);
  const far = reach / Math.sin(bent);
  /** A place on the net, from its middle (0) to its rim (1). */
  const at = (part, turn, thick = THICK) => {
    const away = Math.sin(bent * part) * far;
    const [x, y] = [Math.cos(turn) * away, Math.sin(turn) * away];
    const high = Math.max(0, 0.15 - y / reach) / 1.15;
    const neck = tied * high ** 2;
    return [
      128 + x * (1 - 0.88 * neck),
      128 + 14 * tied + y - 12 * neck,
      Math.cos(bent * part) * far * 0.6,
      thick * (1 - 0.2 * neck),
    ];
  };
  const rope = (beads) => tube(beads, PALE, PALE, { gloss: 1.3 });
  const parts = [0.14, 0.3, 0.45, 0.6, 0.74, 0.87, 1];
  const cords = [-TURN, TURN].flatMap((turn) =>
    Array.from({ length: CORDS }, (_, i) => parts.map((part) => at(part, (i / CORDS) * Math.PI * 2 + turn * part))),
  );
  const round = (count) => Array.from({ length: count + 1 }, (_, i) => (i / count) * Math.PI * 2);
  const top = at(1, -Math.PI / 2);
  const knot = [
    ...[-0.7, 0, 0.7].map((lean) =>
      tube(
        [
          [top[0], top[1] + 8, 40, 6],
          [top[0] + lean * 30, top[1] - 16 + 6 * lean * lean, 40, 7],
        ],
        PALE,
      ),
    ),
    tube(
      [
        [top[0] - 11, top[1] + 10, 52, 6.4],
        [top[0] + 11, top[1] + 10, 52, 6.4],
      ],
      '#ffffff',
      '#ffffff',
      { gloss: 1.6 },
    ),
  ];
  return [
    ...cords.map(rope),
    rope(round(24).map((turn) => at(1, turn, THICK * 1.5))),
    ...(tied === 1
      ? knot
      : round(CORDS).map((turn) => {
          const [x, y, z] = at(1, turn);
          return ball(x, y, z + 2, THICK * 1.8 * (1 - 0.3 * tied), '#ffffff', { gloss: 1.6 });
        })),
  ];
}

export async function bake(_, file) {
  const sheet = blank(CELL * STAGES.length, CELL);
  STAGES.forEach(([bent, tied], i) => {
    const net = modelled(netOf(bent, tied), [256, 256], CELL / 256);
    // no dye changes its soft dark edge: cords of any colour are read on bright water
    draw(sheet, shadeOf(net, 1, RIM), [RIM, RIM, CELL, CELL], i * CELL, 0);
    draw(sheet, net, [0, 0, CELL, CELL], i * CELL, 0);
  });
  return save(sheet, `${file}.webp`, 30);
}
