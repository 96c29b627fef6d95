// Digital clay: lumps are laid over each other, later ones over earlier ones, into a map of heights, which is then lit from above left.
//
// A lump has one of these shapes (x to the right, y down, z towards the viewer, in units of the figure):
//   way: [[x, y, z, radius], …]            a ball dragged along a soft curve through these beads; one bead is a ball
//   area: [[x, y], …], z, round            a flat thing with an edge `round` wide; a corner named twice is sharp
//   spun: { from, to, wide: [[part, radius], …] }   turned on a lathe between the places `from` and `to` ([x, y, z])
//   halo: [x, y, radius], strength         light behind the whole layer
// and any of these:
//   colour, tip        '#rrggbb' where it starts, and where it ends
//   flat               1 is round; 0.5 half as high
//   blend              so many units of height melt into what is there
//   paint              colours only what is there: pupils, marks
//   soft               so many units of soft edge, for paint
//   dig                hollows out what is there, to this depth at most; below 0 it raises it
//   cut: [a, b, c]     only where a·x + b·y < c
//   fade               thins out what is there, so that a limb grows out of the layer below
//   groove: [n, depth] n furrows along it: hair, planks, feathers
//   facets             so many flat sides towards the viewer: crystal
//   sharp              straight lines from corner to corner (area, spun)
//   rough: [size, bend, depth, layer]  rock: its outline bends by so much, its skin has dents of that size and depth, and layers so high
//   gloss, glow, metal 1 shines as skin; 1 is a light itself; 1 is polished metal
//   maze: [size, depth]  furrows that wind like those of a brain coral

import { light, shine, soften } from './light.mjs';
import { drag, fill, spin } from './lumps.mjs';
import { NONE, rgb, within } from './numbers.mjs';
import { maze, skin } from './rock.mjs';

/** Models lumps into the pixels of a picture, `scale` pixels a unit: { pixels (rgba), wide, high }. */
export function model(lumps, width, height, scale) {
  const [wide, high] = [Math.ceil(width * scale), Math.ceil(height * scale)];
  const size = wide * high;
  const clay = {
    heights: new Float32Array(size).fill(NONE),
    colours: new Float32Array(size * 3),
    cover: new Float32Array(size),
    gloss: new Float32Array(size),
    glow: new Float32Array(size),
    metal: new Float32Array(size),
  };
  // the lump in hand: how much of a pixel it covers, how high it stands there, and which part of it that is
  const own = {
    cover: new Float32Array(size),
    heights: new Float32Array(size).fill(NONE),
    parts: new Float32Array(size),
  };
  const put = (x, y, cover, h, part) => {
    const at = y * wide + x;
    if (cover > own.cover[at]) own.cover[at] = cover;
    if (h <= own.heights[at]) return;
    own.heights[at] = h;
    own.parts[at] = part;
  };
  /** Calls `each` for the pixels of a box, and remembers the box. */
  let box;
  const over = (left, top, right, bottom, each) => {
    const [x0, y0, x1, y1] = [
      Math.max(0, Math.floor(left)),
      Math.max(0, Math.floor(top)),
      Math.min(wide, Math.ceil(right)),
      Math.min(high, Math.ceil(bottom)),
    ];
    box = [Math.min(box[0], x0), Math.min(box[1], y0), Math.max(box[2], x1), Math.max(box[3], y1)];
    for (let y = y0; y < y1; y++) for (let x = x0; x < x1; x++) each(x, y);
  };
  for (const lump of lumps) {
    if (lump.halo) continue;
    box = [wide, high, 0, 0];
    const shape = lump.area ? fill : spin;
    (lump.way ? drag : shape)(lump, scale, over, put);
    lay(lump, scale, box, wide, clay, own);
  }
  soften(clay.heights, wide, high, 2.2 * scale);
  const pixels = shine(clay, wide, high, scale);
  for (const { halo, colour, strength = 0.9 } of lumps)
    if (halo)
      light(
        pixels,
        wide,
        high,
        halo.map((v) => v * scale),
        rgb(colour),
        strength,
      );
  return { pixels, wide, high };
}

/** Lays the lump in hand over what is there, and takes it out of the hand. */
function lay(lump, scale, [left, top, right, bottom], wide, clay, own) {
  const { colour, tip = colour, blend = 0, paint, dig, fade, way } = lump;
  const { heights, colours, cover } = clay;
  const [from, to] = [rgb(colour), rgb(tip)];
  const soft = blend * scale;
  for (let y = top; y < bottom; y++) {
    for (let at = y * wide + left; at < y * wide + right; at++) {
      const part = own.cover[at];
      if (!part) continue;
      const [a, b] = [
        heights[at],
        own.heights[at] +
          (lump.rough ? skin(lump.rough, (at % wide) / scale, y / scale) * scale : 0) +
          (lump.maze ? maze(lump.maze, (at % wide) / scale, y / scale) * scale : 0),
      ];
      own.cover[at] = 0;
      own.heights[at] = NONE;
      if (fade) {
        const deep = within(0, (b - way[0][2] * scale) / (way[0][3] * scale), 1);
        cover[at] *= 1 - Math.min(1, deep * 1.25) ** 1.5;
        continue;
      }
      let share = part;
      if (paint || dig) {
        if (a === NONE) continue;
        if (dig) heights[at] = dig > 0 ? a - Math.min(b, dig * scale) : a + Math.min(b, -dig * scale);
      } else if (a === NONE) {
        heights[at] = b;
        share = 1;
      } else {
        const above = b > a ? 1 : -1;
        const gap = soft ? (b - a) / soft : above;
        heights[at] = Math.max(a, b) + (soft && Math.abs(gap) < 1 ? (soft / 4) * (1 - Math.abs(gap)) ** 2 : 0);
        share = within(0, 0.5 + gap / 2, 1) * (soft ? 1 : part);
      }
      if (!paint && !dig) cover[at] = Math.max(cover[at], part);
      for (let k = 0; k < 3; k++)
        colours[at * 3 + k] += (from[k] + (to[k] - from[k]) * own.parts[at] - colours[at * 3 + k]) * share;
      clay.gloss[at] += ((lump.gloss ?? 1) - clay.gloss[at]) * share;
      clay.glow[at] += ((lump.glow ?? 0) - clay.glow[at]) * share;
      clay.metal[at] += ((lump.metal ?? 0) - clay.metal[at]) * share;
    }
  }
}
