// What great serpents are made of: for each colour a sheet with the parts of head and body, and two pictures that repeat along the
// body, its skin and its comb.
import { writeFileSync } from 'node:fs';
import { HEADLESS, SERPENTS } from '../cast.mjs';
import { figureOf, modelled, palettesOf } from '../figures.mjs';
import { crop, LARGE, save } from '../pixels.mjs';
import { moved } from '../shapes.mjs';
import { sheetOf } from '../sheets.mjs';

/** Pixels for a unit of the figure. */
const SHARP = 1.4;
/** Units around a part that repeats: its neighbours light it, too. */
const AROUND = 32;
/** Parts that repeat along the body. */
const REPEATS = ['skin', 'comb'];

export const jobs = () => palettesOf(Object.keys(SERPENTS));

async function bakeStrip(lumps, [width, height], file) {
  const around = modelled(moved(lumps, AROUND, AROUND), [width + AROUND * 2, height + AROUND * 2], 1);
  return save(crop(around, [AROUND, AROUND, width, height]), file, LARGE);
}

export async function bake({ name: colours, figure: name, palette }, file) {
  const { layers, frames, size } = await figureOf(name, palette);
  let bytes = 0;
  const parts = [];
  for (const [part, lumps] of layers) {
    if (SERPENTS[name].includes(part)) continue;
    const frame = frames[part];
    if (!frame && HEADLESS.includes(colours)) continue; // only what belongs to the body has a frame of its own
    if (REPEATS.includes(part)) bytes += await bakeStrip(lumps, frame, `${file}-${part}.webp`);
    else parts.push({ part, picture: modelled(lumps, frame ?? size, SHARP) });
  }
  const { sheet, places, boxes } = sheetOf(parts.map(({ picture }) => picture));
  const table = {};
  parts.forEach(({ part }, i) => {
    table[part] = { frame: places[i], box: boxes[i].map((it) => Math.round((it / SHARP) * 10) / 10) };
  });
  writeFileSync(`${file}.json`, `${JSON.stringify(table)}\n`);
  return bytes + (await save(sheet, `${file}.webp`, LARGE));
}
