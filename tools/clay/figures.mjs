// What the bakers know of all figures: their palettes by name, and their layers as pictures.
import { readdirSync } from 'node:fs';
import { SWIMMERS } from './cast.mjs';
import { model } from './clay.mjs';
import { blank, boxOf, draw, halve } from './pixels.mjs';
import { packed } from './sheets.mjs';

/** All that there are, by their files. */
export const FIGURES = readdirSync(new URL('figures', import.meta.url)).map((file) => file.replace('.mjs', ''));

const capital = (word) => word[0].toUpperCase() + word.slice(1);

/** `sharkGold` is the shark in gold; the first palette of a figure has its name alone. Things leave out that they are things. */
function nameOf(figure, palette, palettes) {
  const stem = figure.startsWith('thing') ? figure[5].toLowerCase() + figure.slice(6) : figure;
  return palette === Object.keys(palettes)[0] ? stem : stem + capital(palette);
}

/** A figure in each of its palettes: { name, figure, palette }. */
export async function palettesOf(figure) {
  const { palettes = { plain: {} } } = await import(`./figures/${figure}.mjs`);
  return Object.keys(palettes).map((palette) => ({ name: nameOf(figure, palette, palettes), figure, palette }));
}

/** Ordinary fish in all their palettes. */
export const swimmers = async () =>
  (await Promise.all(FIGURES.filter((figure) => figure in SWIMMERS).map(palettesOf))).flat();

/** The lumps of its layers, in the order of drawing, with all that is known of it. */
export async function figureOf(figure, palette) {
  const it = await import(`./figures/${figure}.mjs`);
  const colours = (it.palettes ?? { plain: {} })[palette];
  const all = typeof it.layers === 'function' ? it.layers(colours) : it.layers;
  const layers = Object.entries(all);
  return { hidden: [], joints: {}, poses: {}, ...it, layers };
}

/** A layer as a picture of the whole figure, so many pixels a unit. */
export const modelled = (lumps, [width, height], scale) => halve(model(lumps, width, height, scale * 2));

/** The figure at rest, as one picture. */
export function atRest({ layers, hidden, size }, scale) {
  const seen = layers.filter(([name]) => !hidden.includes(name)).map(([, lumps]) => modelled(lumps, size, scale));
  const whole = blank(seen[0].wide, seen[0].high);
  for (const layer of seen) draw(whole, layer, [0, 0, layer.wide, layer.high], 0, 0);
  return whole;
}

/** The part of its square that the outline of a figure fills: all look equally large, however far their arms reach. */
const FILLED = 0.56;

/** What counts as the width of a puppet, and its middle, in its own units. */
export function outlineOf(figure) {
  const scale = 0.5;
  const { pixels, wide } = atRest(figure, scale);
  let [area, x, y] = [0, 0, 0];
  for (let i = 3; i < pixels.length; i += 4) {
    const part = pixels[i] / 255;
    area += part;
    x += part * (((i >> 2) % wide) + 0.5);
    y += part * (Math.floor((i >> 2) / wide) + 0.5);
  }
  return { width: Math.sqrt(area / scale ** 2 / FILLED), middle: [x / area / scale, y / area / scale] };
}

/** What layers do by themselves: closed eyes, their open lids, and pictures that take turns, like drill0, drill1 and drill2. */
function livesOf(names, own = {}) {
  const lives = { lid: 'shut', eyelids: 'open' };
  for (const name of names) {
    const [, stem, turn] = /^(\D+)(\d)$/.exec(name) ?? [];
    if (stem) lives[name] = ['first', 'second', 'third'][turn] + names.filter((it) => it.startsWith(stem)).length;
  }
  return { ...lives, ...own };
}

const round = (value) => Math.round(value * 10) / 10;

/**
 * All layers on one sheet, with the table of how they hang together: in pixels, from the `middle` of the figure. `more`: pictures
 * that lie on the sheet, too.
 */
export function layersOf({ layers, joints, size, poses: known }, { scale, middle, poses, soft = {}, does }, more = []) {
  const names = layers.map(([name]) => name);
  const lives = livesOf(names, does);
  const pictures = layers.map(([, lumps]) => modelled(lumps, size, scale));
  const boxes = [...pictures.map(boxOf), ...more.map(({ wide, high }) => [0, 0, wide, high])];
  const { places, wide, high } = packed(boxes.map(([, , w, h]) => [w, h]));
  const sheet = blank(wide, high);
  for (const [i, picture] of [...pictures, ...more].entries())
    draw(sheet, picture, boxes[i], places[i][0], places[i][1]);
  const fromMiddle = ([x, y]) => [round((x - middle[0]) * scale), round((y - middle[1]) * scale)];
  const poseOf = (pose = {}) =>
    names.map((name) => {
      const [right = 0, down = 0, degrees = 0, larger = 1] = pose[name] ?? [];
      return right || down || degrees || larger !== 1
        ? [round(right * scale), round(down * scale), degrees, larger]
        : 0;
    });
  const table = {
    layers: names.map((name, i) => {
      const [x, y, on] = joints[name] ?? middle;
      const at = fromMiddle([boxes[i][0] / scale, boxes[i][1] / scale]);
      return {
        ...{ name, frame: places[i], at, joint: fromMiddle([x, y]) },
        ...(on && { on: names.indexOf(on) }),
        ...(soft[name] && { soft: soft[name] }),
        ...(lives[name] && { does: lives[name] }),
      };
    }),
    poses: Object.fromEntries(poses.map((pose) => [pose, poseOf(known[pose])])),
  };
  return { sheet, table, more: places.slice(layers.length) };
}
