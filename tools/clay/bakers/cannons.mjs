// Cannons, whose layers hang on a barrel that turns and recoils; their shots are pictures by themselves.
import { writeFileSync } from 'node:fs';
import { CANNONS } from '../cast.mjs';
import { figureOf, layersOf, modelled } from '../figures.mjs';
import { save } from '../pixels.mjs';

/** Units of the figure in one of the game. */
const UNITS = 3;
/** Pixels for a unit of the game: some cannons are shown half as large again. */
const SHARP = 2.6;

export const jobs = () =>
  Object.keys(CANNONS).map((name) => ({ name: name.toLowerCase(), figure: `cannon${name}`, palette: 'plain' }));

export async function bake({ figure: name }, file) {
  const figure = await figureOf(name, 'plain');
  const { mouth, net, does } = CANNONS[name.slice('cannon'.length)];
  const scale = SHARP / UNITS;
  const pivot = figure.joints.base;
  const layers = figure.layers.filter(([layer]) => layer !== 'shot');
  const [, shotAlone] = figure.layers.find(([layer]) => layer === 'shot');
  const { sheet, table } = layersOf({ ...figure, layers }, { scale, middle: pivot, poses: ['idle', 'fire'], does });
  const reach = Math.round((pivot[1] - mouth) / UNITS);
  writeFileSync(`${file}.json`, `${JSON.stringify({ reach, net, sharp: SHARP, ...table })}\n`);
  const shot = modelled(shotAlone, figure.frames.shot, scale);
  return (await save(sheet, `${file}.webp`)) + (await save(shot, `${file}Shot.webp`));
}
