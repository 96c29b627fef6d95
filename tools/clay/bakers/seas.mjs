// What stands on the ground of the seas, quiet enough to swim before: little gloss, a foot that sinks into the sand, or mist around it.
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { modelled } from '../figures.mjs';
import { rgb } from '../modeller/numbers.mjs';
import { boxOf, crop, LARGE, save } from '../pixels.mjs';
import { moved } from '../shapes.mjs';

/** The part of its gloss that stone and coral keep under water. */
const GLOSS = 0.18;

const things = readdirSync(new URL('../seas', import.meta.url)).map((file) => file.replace('.mjs', ''));
export const jobs = () => things.map((name) => ({ name }));

/** Sinks what stands there into the sand, whose edge is not quite even. */
function bury({ pixels, wide, high }, foot, scale) {
  for (let y = Math.max(0, Math.round(foot - 20 * scale)); y < high; y++) {
    for (let x = 0; x < wide; x++) {
      const edge = foot + (Math.sin(x / scale / 9) * 2 + Math.sin(x / scale / 23) * 3) * scale;
      pixels[(y * wide + x) * 4 + 3] *= Math.min(1, Math.max(0, (edge - y) / (9 * scale)));
    }
  }
}

/** The water between it and the viewer: colours at its top and foot, and how much of them is seen there. */
function drown({ pixels, wide, high }, [top, foot, least, most]) {
  const [above, below] = [rgb(top), rgb(foot)];
  for (let i = 0; i < pixels.length; i += 4) {
    const down = Math.floor(i / 4 / wide) / high;
    const part = least + (most - least) * down ** 1.5;
    for (let k = 0; k < 3; k++) {
      const water = above[k] + (below[k] - above[k]) * down;
      pixels[i + k] += (water - pixels[i + k]) * part;
    }
  }
}

/**
 * A thing gives its `lumps` and the `size` of its picture, and may say where its `foot` is and how many pixels a unit it needs. Ground
 * goes on beyond its picture: `bleed` units are modelled around it, and cut off. What has `mist` of its own is not buried.
 */
export async function bake({ name }, file) {
  const { size, lumps, mist, quality = LARGE, bleed = 0, scale = 1, ...it } = await import(`../seas/${name}.mjs`);
  const { foot = [size[0] / 2, size[1]], buried = !mist } = it;
  const quiet = mist ? lumps : lumps.map((lump) => ({ ...lump, gloss: (lump.gloss ?? 1) * GLOSS }));
  const whole = modelled(moved(quiet, bleed, bleed), [size[0] + bleed * 2, size[1] + bleed * 2], scale);
  const picture = crop(whole, [bleed * scale, bleed * scale, size[0] * scale, size[1] * scale].map(Math.round));
  if (buried) bury(picture, foot[1] * scale, scale);
  if (mist) drown(picture, mist);
  const [left, top, wide, high] = boxOf(picture);
  const place = [wide, high, foot[0] * scale - left, top + high - foot[1] * scale].map((it) => Math.round(it / scale));
  writeFileSync(`${file}.json`, JSON.stringify(place));
  return save(crop(picture, [left, top, wide, high]), `${file}.webp`, quality);
}

/** In units, their width, their height, and their foot, from the left and above the lower edge. */
export function finish(folder) {
  const table = existsSync(`${folder}/places.json`) ? JSON.parse(readFileSync(`${folder}/places.json`, 'utf8')) : {};
  for (const name of things) {
    const own = `${folder}/${name}.json`;
    if (!existsSync(own)) continue;
    table[name] = JSON.parse(readFileSync(own, 'utf8'));
    rmSync(own);
  }
  const rows = things.map((name) => `"${name}": ${JSON.stringify(table[name])}`);
  writeFileSync(`${folder}/places.json`, `{\n${rows.join(',\n')}\n}\n`);
}
