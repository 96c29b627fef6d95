// What the bakers know of all figures: their palettes by name, and their layers as pictures.
import { readdirSync } from 'node:fs';
import { SWIMMERS } from './cast.mjs';
import { model } from './modeller/clay.mjs';
import { blank, boxOf, draw, halve } from './pixels.mjs';
import { sheetOf } from './sheets.mjs';

/** All that there are, by their files. */
export const FIGURES = readdirSync(new URL('figures', import.meta.url)).map((file) => file.replace('.mjs', ''));

const capital = (word) => word[0].toUpperCase() + word.slice(1);

/** `sharkGold` is the shark in gold; the first palette of a figure has its name alone. Things leave out that they are things. */
function nameOf(figure, palette, palettes) {
  const stem = figure.startsWith('thing') ? figure[5].toLowerCase() + figure.slice(6) : figure;
  return palette === Object.keys(palettes)[0] ? stem : stem + capital(palette);
}

/** Figures in each of their palettes: { name, figure, palette }. */
export async function palettesOf(figures) {
  const each = figures.map(async (figure) => {
    const { palettes = { plain: {} } } = await import(`./figures/${figure}.mjs`);
    return Object.keys(palettes).map((palette) => ({ name: nameOf(figure, palette, palettes), figure, palette }));
  });
  return (await Promise.all(each)).flat();
}

/** Ordinary fish in all their palettes. */
export const swimmers = () => palettesOf(FIGURES.filter((figure) => figure in SWIMMERS));

/**
 * All that is known of a figure; its layers as [name, lumps], in the order of drawing. `hidden`: layers that are not seen at rest, as
 * closed eyes and shots are with everybody. `joints`: the place around which a layer turns, and what it hangs on. `poses`: right, down,
 * degrees clockwise and size of layers at the end of a movement, and for soft ones how many degrees they arch.
 */
export async function figureOf(figure, palette) {
  const { palettes = { plain: {} }, layers, hidden = [], ...it } = await import(`./figures/${figure}.mjs`);
  const all = typeof layers === 'function' ? layers(palettes[palette]) : layers;
  return {
    ...{ size: [256, 256], joints: {}, poses: {}, ...it },
    layers: Object.entries(all),
    hidden: ['lid', 'shot', 'gasp', 'glad', ...hidden],
  };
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

/** The same, cut to what can be seen, in the middle of a square of so many pixels. */
export function inSquare(figure, size) {
  const [, , width, height] = boxOf(atRest(figure, 0.5));
  const still = atRest(figure, size / (Math.max(width, height) * 2 + 4));
  const [left, top, wide, high] = boxOf(still);
  const square = blank(size, size);
  draw(square, still, [left, top, wide, high], (size - wide) >> 1, (size - high) >> 1);
  return square;
}

/** The part of its square that the outline of a figure fills: all look equally large, however far their arms reach. */
const FILLED = 0.56;

/**
 * What counts as the width of a puppet, and its middle, in its own units, unless its figure says so itself; whoever has it at rest in half
 * its size hands that over.
 */
export function outlineOf(figure, { pixels, wide } = atRest(figure, 0.5)) {
  if (figure.outline) return figure.outline;
  const scale = 0.5;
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
 * that lie on the sheet, too; of these, `places` tells where, and `boxes` which part.
 */
export function layersOf({ layers, joints, size, poses: known }, { scale, middle, poses, soft = {}, does }, more = []) {
  const names = layers.map(([name]) => name);
  const lives = livesOf(names, does);
  const { sheet, places, boxes } = sheetOf([...layers.map(([, lumps]) => modelled(lumps, size, scale)), ...more]);
  const fromMiddle = ([x, y]) => [round((x - middle[0]) * scale), round((y - middle[1]) * scale)];
  const poseOf = (pose = {}) =>
    names.map((name) => {
      const [right = 0, down = 0, degrees = 0, larger = 1, ...arch] = pose[name] ?? [];
      return right || down || degrees || larger !== 1 || arch.length
        ? [round(right * scale), round(down * scale), degrees, larger, ...arch]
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
  return { sheet, table, places: places.slice(layers.length), boxes: boxes.slice(layers.length) };
}
