// The closed eyes of ordinary fish, and their faces when they are hit, all on one sheet; the table says where each lies there, and where
// on its fish.
import { writeFileSync } from 'node:fs';
import { swimmerSize } from '../cast.mjs';
import { figureOf, modelled, swimmers } from '../figures.mjs';
import { blank, save } from '../pixels.mjs';
import { sheetOf } from '../sheets.mjs';

/** Pixels for a unit of the game: nobody looks at them for long. */
const SHARP = 1;
/** How much a colour has to differ to count, of 255. */
const DIFFERS = 10;
/** So many pixels more are taken around it: the fish bends, and what is laid over it does not. */
const AROUND = 3;

export const jobs = () => [{ name: 'lids' }];

/** The part of a picture that is not as in the other one, and a little more: laid over that, it leaves no seam. */
function changed({ wide, high, pixels }, { pixels: before }) {
  const part = blank(wide, high);
  const differs = (i) => [0, 1, 2, 3].some((k) => Math.abs(pixels[i + k] - before[i + k]) > DIFFERS);
  const rows = Array.from({ length: high }, (_, row) =>
    Array.from({ length: wide }, (_, x) => x).filter((x) => differs((row * wide + x) * 4)),
  );
  for (let row = 0; row < high; row++) {
    const those = rows.slice(Math.max(0, row - AROUND), row + AROUND + 1).flat();
    if (!those.length) continue;
    const from = (row * wide + Math.max(0, Math.min(...those) - AROUND)) * 4;
    const to = (row * wide + Math.min(wide, Math.max(...those) + 1 + AROUND)) * 4;
    part.pixels.set(pixels.subarray(from, to), from);
  }
  return part;
}

export async function bake(_, file) {
  const lids = [];
  for (const it of await swimmers()) {
    const { layers, size } = await figureOf(it.figure, it.palette);
    const { body, lid, gasp } = Object.fromEntries(layers);
    const picture = (lumps) => modelled(lumps, size, (swimmerSize(it) * SHARP) / size[0]);
    lids.push({ name: it.name, picture: picture(lid) });
    lids.push({ name: `${it.name}Gasp`, picture: changed(picture(gasp), picture(body)) });
  }
  const { sheet, places, boxes } = sheetOf(lids.map(({ picture }) => picture));
  /** By name: where it lies on the sheet, its middle on the picture of the fish, and its width, as parts of that. */
  const table = {};
  lids.forEach(({ name, picture: { wide, high } }, i) => {
    const [left, top, width, height] = boxes[i];
    const onFish = [(left + width / 2) / wide - 0.5, (top + height / 2) / high - 0.5, width / wide];
    table[name] = [...places[i], ...onFish.map((it) => Math.round(it * 1000) / 1000)];
  });
  writeFileSync(`${file}.json`, `${JSON.stringify(table)}\n`);
  return save(sheet, `${file}.webp`);
}
