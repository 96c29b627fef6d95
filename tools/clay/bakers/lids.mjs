// The closed eyes of ordinary fish, and the crying mouths of those who smile, all on one sheet; the table says where each lies there, and
// where on its fish.
import { writeFileSync } from 'node:fs';
import { swimmerSize } from '../cast.mjs';
import { figureOf, modelled, swimmers } from '../figures.mjs';
import { blank, save } from '../pixels.mjs';
import { sheetOf } from '../sheets.mjs';

/** Pixels for a unit of the game: nobody looks at them for long. */
const SHARP = 1;
/** How much a colour has to differ to count, of 255. */
const DIFFERS = 10;

export const jobs = () => [{ name: 'lids' }];

/** The part of a picture that is not as in the other one: laid over that, it leaves no seam. */
function changed({ wide, high, pixels }, { pixels: before }) {
  const part = blank(wide, high);
  const differs = (i) => [0, 1, 2, 3].some((k) => Math.abs(pixels[i + k] - before[i + k]) > DIFFERS);
  for (let row = 0; row < high; row++) {
    const those = Array.from({ length: wide }, (_, x) => (row * wide + x) * 4).filter(differs);
    if (those.length) part.pixels.set(pixels.subarray(those[0], those.at(-1) + 4), those[0]);
  }
  return part;
}

export async function bake(_, file) {
  const lids = [];
  for (const it of await swimmers()) {
    const { layers, size } = await figureOf(it.figure, it.palette);
    const { body, lid, gasp } = Object.fromEntries(layers);
    const picture = (lumps) => modelled(lumps, size, (swimmerSize(it) * SHARP) / size[0]);
    if (lid) lids.push({ name: it.name, picture: picture(lid) });
    if (gasp) lids.push({ name: `${it.name}Gasp`, picture: changed(picture(gasp), picture(body)) });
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
