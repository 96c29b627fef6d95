// The closed eyes of ordinary fish, all on one sheet; the table says where each lies there, and where on its fish.
import { writeFileSync } from 'node:fs';
import { swimmerSize } from '../cast.mjs';
import { figureOf, modelled, swimmers } from '../figures.mjs';
import { save } from '../pixels.mjs';
import { sheetOf } from '../sheets.mjs';

/** Pixels for a unit of the game: nobody looks at them for long. */
const SHARP = 1;

export const jobs = () => [{ name: 'lids' }];

export async function bake(_, file) {
  const lids = [];
  for (const it of await swimmers()) {
    const figure = await figureOf(it.figure, it.palette);
    const lumps = figure.layers.find(([layer]) => layer === 'lid')?.[1];
    if (!lumps) continue;
    lids.push({ name: it.name, picture: modelled(lumps, figure.size, (swimmerSize(it) * SHARP) / figure.size[0]) });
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
