// What the bakers know of all figures: their palettes by name, and their layers as pictures.
import { model } from './clay.mjs';
import { blank, draw, halve } from './pixels.mjs';

const capital = (word) => word[0].toUpperCase() + word.slice(1);

/** `sharkGold` is the shark in gold; the first palette of a figure has its name alone. Things leave out that they are things. */
export function nameOf(figure, palette, palettes) {
  const stem = figure.startsWith('thing') ? figure[5].toLowerCase() + figure.slice(6) : figure;
  return palette === Object.keys(palettes)[0] ? stem : stem + capital(palette);
}

/** A figure in each of its palettes: { name, figure, palette }. */
export async function palettesOf(figure) {
  const { palettes = { plain: {} } } = await import(`./figures/${figure}.mjs`);
  return Object.keys(palettes).map((palette) => ({ name: nameOf(figure, palette, palettes), figure, palette }));
}

/** The lumps of its layers, in the order of drawing, with all that is known of it. */
export async function figureOf(figure, palette) {
  const it = await import(`./figures/${figure}.mjs`);
  const colours = (it.palettes ?? { plain: {} })[palette];
  const all = typeof it.layers === 'function' ? it.layers(colours) : it.layers;
  const layers = Object.entries(all).filter(([, lumps]) => lumps.length); // an empty shell has no eyes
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
