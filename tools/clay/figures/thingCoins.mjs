// Coins in a heap: a handful, more, many, and around a full bag.

import { starCoin, view } from '../shapes/solids.mjs';
import { moved, turned } from '../shapes.mjs';
import { layers as bag } from './thingBag.mjs';

/** Lying on one another: middle, foot, radius, how many. */
const stack = (x, foot, r, count, z) =>
  Array.from({ length: count }, (_, i) => starCoin(view(x + Math.sin(i * 2.3) * r * 0.07, foot - r * 0.5 - i * r * 0.34, r, 0, -1.08, Math.sin(i * 1.7) * 0.05), z + i * 4)).flat();
const upright = (x, y, r, turn, z) => starCoin(view(x, y, r, turn, 0.14, -turn * 0.4), z);
export const palettes = {
  few: { lumps: [...stack(178, 214, 56, 2, 0), ...upright(72, 110, 56, -0.5, 40), ...upright(150, 112, 68, 0.3, 60)] },
  some: { lumps: [...stack(176, 214, 58, 7, 0), ...stack(76, 224, 58, 4, 30), ...upright(142, 178, 52, -0.3, 120)] },
  many: { lumps: [...stack(128, 186, 48, 8, 0), ...stack(200, 208, 48, 5, 40), ...stack(56, 208, 48, 4, 40), ...stack(128, 236, 48, 3, 80), ...upright(66, 196, 38, -0.4, 130), ...upright(198, 204, 38, 0.4, 130)] },
  bag: { lumps: [...moved(turned(bag.body, 128, 248, 0, 0.9), 0, -14), ...stack(40, 236, 36, 2, 100), ...stack(212, 236, 36, 3, 100), ...upright(82, 212, 34, -0.4, 140), ...upright(176, 214, 32, 0.4, 140)] },
};
export const layers = ({ lumps }) => ({ body: lumps });
