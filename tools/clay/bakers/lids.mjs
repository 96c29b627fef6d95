// The closed eyes of ordinary fish, all on one sheet; the table says where each lies there, and where on its fish.
import { statSync, writeFileSync } from 'node:fs';
import { swimmerSize } from '../cast.mjs';
import { figureOf, modelled, swimmers } from '../figures.mjs';
import { blank, boxOf, draw, save } from '../pixels.mjs';
import { packed } from '../sheets.mjs';

/** Pixels for a unit of the game: nobody looks at them for long. */
const SHARP = 1;

export const jobs = async () => [{ name: 'lids' }];

export async function bake(_, file) {
  const lids = [];
  for (const it of await swimmers()) {
    const figure = await figureOf(it.figure, it.palette);
    const lumps = figure.layers.find(([layer]) => layer === 'lid')?.[1];
    if (!lumps) continue;
    const picture = modelled(lumps, figure.size, (swimmerSize(it) * SHARP) / figure.size[0]);
    lids.push({ name: it.name, picture, box: boxOf(picture) });
  }
  const { places, wide, high } = packed(lids.map(({ box: [, , w, h] }) => [w, h]));
  const sheet = blank(wide, high);
  /** By name: where it lies on the sheet, its middle on the picture of the fish, and its width, as parts of that. */
  const table = {};
  lids.forEach(({ name, picture, box }, i) => {
    draw(sheet, picture, box, places[i][0], places[i][1]);
    const onFish = [(box[0] + box[2] / 2) / picture.wide - 0.5, (box[1] + box[3] / 2) / picture.high - 0.5];
    table[name] = [...places[i], ...[...onFish, box[2] / picture.wide].map((it) => Math.round(it * 1000) / 1000)];
  });
  await save(sheet, `${file}.webp`);
  writeFileSync(`${file}.json`, `${JSON.stringify(table)}\n`);
  return statSync(`${file}.webp`).size;
}
