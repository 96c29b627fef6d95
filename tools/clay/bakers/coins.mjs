// A coin that turns: half a turn in pictures on one sheet; the other half looks the same.
import { modelled } from '../figures.mjs';
import { blank, draw, save } from '../pixels.mjs';
import { starCoin, view } from '../shapes/solids.mjs';

// as the game knows them (`src/ui/prizes/coins.ts`)
/** Pictures of half a turn. */
const PICTURES = 10;
/** How many of them lie side by side. */
const COLUMNS = 5;
/** Pixels of a picture: they fly fast, and few are large. */
const CELL = 70;
/** It is never seen from its edge, where it would be a stick: so far it turns at most, before its back comes. */
const FURTHEST = 1.2;

export const jobs = () => [{ name: 'turn' }];

export async function bake(_, file) {
  const sheet = blank(CELL * COLUMNS, CELL * (PICTURES / COLUMNS));
  for (let i = 0; i < PICTURES; i++) {
    // its back is like its front
    const turn = (i > PICTURES / 2 ? i - PICTURES : i) * (2 / PICTURES) * FURTHEST;
    const coin = starCoin(view(128, 128, 118, turn, 0.08), 0, { side: '#ffae12', thick: 0.15 });
    const picture = modelled(coin, [256, 256], CELL / 256);
    draw(sheet, picture, [0, 0, CELL, CELL], (i % COLUMNS) * CELL, Math.floor(i / COLUMNS) * CELL);
  }
  return save(sheet, `${file}.webp`);
}
