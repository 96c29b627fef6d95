// Crystals of ice that grow from the ground.

import { dice, prism } from '../shapes/landscapes.mjs';
import { egg, mix } from '../shapes.mjs';

export const size = [340, 290];
export const quality = 60;
export const mist = ['#5aaede', '#1c4c94', 0.26, 0.6];
const next = dice(23);
const lumps = [];
for (const [x, long, r, lean, z] of [[150, 270, 30, 14, 0], [204, 200, 27, 46, 4], [106, 206, 26, -34, 4], [70, 132, 20, -52, 8], [244, 136, 21, 70, 8], [170, 140, 23, 2, 12], [126, 98, 18, -18, 16], [212, 88, 17, 28, 16], [276, 70, 14, 48, 12], [38, 64, 13, -30, 12]]) {
  const t = next();
  lumps.push(...prism(x, 310, r, x + lean, 290 - long, z, [mix('#c0eafa', '#98d2ee', t), mix('#7cbce2', '#649fd0', t), mix('#4a86c4', '#3c74b4', t)]));
}
lumps.push(...[[60, 296, 70, 16], [170, 298, 90, 20], [280, 296, 70, 16]].map(([x, y, w, h]) => ({ way: egg(x, y, 26, w, h), colour: '#dcf0fa', flat: 0.5, blend: 6, gloss: 0.2 })));

export { lumps };
