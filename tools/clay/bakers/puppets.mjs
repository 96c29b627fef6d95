// Sheets of those that are made of layers: all layers beside each other with a soft shadow, and a table of how they hang together.
import { statSync, writeFileSync } from 'node:fs';
import { PUPPETS } from '../cast.mjs';
import { figureOf, modelled, outlineOf, palettesOf } from '../figures.mjs';
import { blank, boxOf, crop, draw, save, shadeOf } from '../pixels.mjs';
import { packed } from '../sheets.mjs';

/** Pixels for a unit of the game. */
const SHARP = 2;
/** The shadow is so many times smaller, and has room for its soft edge. */
const [SMALLER, RIM] = [5, 4];

export const jobs = async () => (await Promise.all(Object.keys(PUPPETS).map(palettesOf))).flat();

const round = (value) => Math.round(value * 10) / 10;

export async function bake({ figure: name, palette }, file) {
  const figure = await figureOf(name, palette);
  const { layers, joints, hidden, poses } = figure;
  const { size, beat, soft = {}, does = {} } = PUPPETS[name];
  const { width, middle } = outlineOf(figure);
  const scale = (size * SHARP) / width;
  const fromMiddle = ([x, y]) => [round((x - middle[0]) * scale), round((y - middle[1]) * scale)];

  const names = layers.map(([layer]) => layer);
  const pictures = layers.map(([, lumps]) => modelled(lumps, figure.size, scale));
  const boxes = pictures.map(boxOf);
  const still = blank(pictures[0].wide, pictures[0].high);
  pictures.forEach((it, i) => hidden.includes(names[i]) || draw(still, it, [0, 0, it.wide, it.high], 0, 0));
  const around = boxOf(still);
  const shade = shadeOf(crop(still, around), SMALLER, RIM);

  const { places, wide, high } = packed([...boxes.map(([, , w, h]) => [w, h]), [shade.wide, shade.high]]);
  const sheet = blank(wide, high);
  boxes.forEach((box, i) => draw(sheet, pictures[i], box, places[i][0], places[i][1]));
  draw(sheet, shade, [0, 0, shade.wide, shade.high], places.at(-1)[0], places.at(-1)[1]);
  await save(sheet, `${file}.webp`);

  const poseOf = (pose) =>
    names.map((layer) => {
      const [right = 0, down = 0, degrees = 0, size = 1] = pose[layer] ?? [];
      return right || down || degrees || size !== 1 ? [round(right * scale), round(down * scale), degrees, size] : 0;
    });
  const table = {
    width: Math.round(width * scale),
    beat,
    layers: names.map((layer, i) => {
      const [x, y, on] = joints[layer] ?? [0, 0];
      const at = fromMiddle([boxes[i][0] / scale, boxes[i][1] / scale]);
      const hangs = on ? { on: names.indexOf(on) } : {};
      return {
        name: layer,
        frame: places[i],
        at,
        joint: fromMiddle([x, y]),
        ...hangs,
        ...(soft[layer] && { soft: soft[layer] }),
        ...(does[layer] && { does: does[layer] }),
      };
    }),
    shade: {
      frame: places.at(-1),
      at: fromMiddle([around[0] / scale, around[1] / scale]).map((it) => round(it - RIM * SMALLER)),
      size: SMALLER,
    },
    poses: Object.fromEntries(['swim', 'hit', 'win', 'die'].map((pose) => [pose, poseOf(poses[pose] ?? {})])),
  };
  writeFileSync(`${file}.json`, `${JSON.stringify(table)}\n`);
  return statSync(`${file}.webp`).size;
}
