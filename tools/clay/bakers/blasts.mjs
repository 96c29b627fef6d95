// What explosions are made of, on one sheet: two puffs, a drop, a splinter. They are pale: the game dyes them.
import { modelled } from '../figures.mjs';
import { blank, draw, save } from '../pixels.mjs';
import { ball, tube } from '../shapes.mjs';

/** Pixels of a picture. */
const CELL = 96;
const PALE = '#fbf7f2';
const puff = (...balls) => balls.map(([x, y, z, r]) => ball(x, y, z, r, PALE, { blend: 16, gloss: 1 }));

/** In the order in which the game knows them (`src/ui/blasts.ts`); drops and splinters fly to the right. */
const PIECES = [
  puff([62, 66, 0, 44], [34, 82, -4, 29], [94, 78, -4, 31], [72, 34, -4, 30]),
  puff([66, 62, 0, 43], [30, 52, -4, 27], [60, 98, -4, 28], [98, 84, -8, 27], [92, 40, -2, 28]),
  [
    tube(
      [
        [16, 64, 0, 2],
        [48, 64, 0, 12],
        [84, 64, 0, 27],
      ],
      PALE,
      PALE,
      { gloss: 1.8 },
    ),
  ],
  [
    tube(
      [
        [14, 66, 0, 3],
        [66, 64, 6, 24],
        [118, 62, 0, 2],
      ],
      PALE,
      '#ffffff',
      { facets: 4, gloss: 1.8 },
    ),
    tube(
      [
        [44, 84, 10, 3],
        [72, 90, 12, 13],
        [102, 98, 8, 1],
      ],
      PALE,
      '#ffffff',
      { facets: 3, gloss: 1.8 },
    ),
  ],
];

export const jobs = () => [{ name: 'pieces' }];

export async function bake(_, file) {
  const sheet = blank(CELL * PIECES.length, CELL);
  PIECES.forEach((lumps, i) => {
    draw(sheet, modelled(lumps, [128, 128], CELL / 128), [0, 0, CELL, CELL], i * CELL, 0);
  });
  return save(sheet, `${file}.webp`);
}
