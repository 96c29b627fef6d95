// What great serpents are made of: for each colour a sheet with the parts of head and body, and two pictures that repeat along the
// body, its skin and its comb.
import { statSync, writeFileSync } from 'node:fs';
import { SERPENTS } from '../cast.mjs';
import { figureOf, modelled, palettesOf } from '../figures.mjs';
import { blank, boxOf, crop, draw, save } from '../pixels.mjs';
import { moved } from '../shapes.mjs';
import { packed } from '../sheets.mjs';

/** Pixels for a unit of the figure. */
const SHARP = 1.4;
/** Units around a part that repeats: its neighbours light it, too. */
const AROUND = 32;
const REPEATS = ['skin', 'comb'];

export const jobs = async () => (await Promise.all(Object.keys(SERPENTS).map(palettesOf))).flat();

async function bakeStrip(lumps, [width, height], file) {
  const around = modelled(moved(lumps, AROUND, AROUND), [width + AROUND * 2, height + AROUND * 2], 1);
  await save(crop(around, [AROUND, AROUND, width, height]), file);
  return statSync(file).size;
}

export async function bake({ figure: name, palette }, file) {
  const { layers, frames, size } = await figureOf(name, palette);
  let bytes = 0;
  const parts = [];
  for (const [part, lumps] of layers) {
    if (SERPENTS[name].includes(part)) continue;
    const frame = frames[part];
    if (REPEATS.includes(part)) bytes += await bakeStrip(lumps, frame, `${file}-${part}.webp`);
    else parts.push({ part, picture: modelled(lumps, frame ?? size, SHARP) });
  }
  const boxes = parts.map(({ picture }) => boxOf(picture));
  const { places, wide, high } = packed(boxes.map(([, , w, h]) => [w, h]));
  const sheet = blank(wide, high);
  const table = {};
  parts.forEach(({ part, picture }, i) => {
    const [left, top, width, height] = boxes[i];
    draw(sheet, picture, boxes[i], places[i][0], places[i][1]);
    const inUnits = [left, top, width, height].map((it) => Math.round((it / SHARP) * 10) / 10);
    table[part] = { frame: places[i], box: inUnits };
  });
  await save(sheet, `${file}.webp`);
  writeFileSync(`${file}.json`, `${JSON.stringify(table)}\n`);
  return bytes + statSync(`${file}.webp`).size;
}
