// Sheets of those that are made of layers: all layers beside each other with a soft shadow, and a table of how they hang together.
import { writeFileSync } from 'node:fs';
import { PUPPETS } from '../cast.mjs';
import { atRest, figureOf, layersOf, outlineOf, palettesOf } from '../figures.mjs';
import { boxOf, crop, LARGE, save, shadeOf } from '../pixels.mjs';

/** Pixels for a unit of the game. */
const SHARP = 2;
/** The picture of the shadow is so many times smaller. */
const SMALLER = 5;
/** Pixels around it for its soft edge. */
const RIM = 4;

export const jobs = () => palettesOf(Object.keys(PUPPETS));

export async function bake({ figure: name, palette }, file) {
  const figure = await figureOf(name, palette);
  const { size, beat, soft, does, strikes } = PUPPETS[name];
  const { width, middle } = outlineOf(figure);
  const scale = (size * SHARP) / width;

  const still = atRest(figure, scale);
  const around = boxOf(still);
  const shade = shadeOf(crop(still, around), SMALLER, RIM);
  const own = ['proud', 'won', 'raise', 'strike', 'sweep', 'gulp', 'boil', 'scold'].filter(
    (pose) => figure.poses[pose],
  );
  const poses = ['swim', 'hit', 'win', 'die', ...own];
  const { sheet, table, places, boxes } = layersOf(figure, { scale, middle, poses, soft, does }, [shade]);

  const at = [0, 1].map((k) => Math.round(around[k] - middle[k] * scale + (boxes[0][k] - RIM) * SMALLER));
  const all = {
    width: Math.round(width * scale),
    beat,
    strikes,
    ...table,
    shade: { frame: places[0], at, size: SMALLER },
  };
  writeFileSync(`${file}.json`, `${JSON.stringify(all)}\n`);
  return save(sheet, `${file}.webp`, LARGE);
}
