// The ground of the fire sea: pillows of old lava. Half the sea wide; its mirror image is the other half.

import { dice } from '../shapes/landscapes.mjs';
import { egg, mix } from '../shapes.mjs';

export const size = [810, 150];
export const bleed = 24;
export const quality = 60;
export const mist = ['#8c3448', '#1a0820', 0.4, 0.78];
const next = dice(29);
const top = (x) => 50 + 11 * Math.sin(x / 110 + 1) - 30 * (1 - Math.min(1, x / 480)); // higher at the side
const outline = Array.from({ length: 32 }, (_, i) => [-40 + i * 29, top(-40 + i * 29) + 4]);
const lumps = [{ area: [...outline, [890, 210], [-50, 210]], sharp: true, z: -8, round: 2, colour: '#4a2238', gloss: 0 }];
for (let row = 0; row < 6; row++) {
  for (let x = -40; x < 860; ) {
    const s = (9 + row * 6) * (0.55 + next() * 1.1);
    const y = top(x) + row * (13 + row * 3.2) + (next() - 0.5) * (8 + row * 3);
    const tilt = (next() - 0.5) * 0.7;
    const colour = mix('#522c40', '#744450', next());
    lumps.push({ way: egg(x, y + 5, row * 9, s * 1.5, s * 0.72, tilt), colour, flat: 0.5, gloss: 0.2, blend: 5, groove: [5, 1.6] });
    for (let i = 0; i < 2; i++) lumps.push({ way: egg(x + (next() - 0.5) * s * 2, y + (next() - 0.3) * s * 0.5, row * 9 + s * 0.22, s * (0.3 + next() * 0.4), s * 0.28, next() - 0.5), colour: mix(colour, '#86545a', next()), flat: 0.5, blend: 6, gloss: 0.2 });
    x += s * (1.5 + next() * 0.7);
  }
}

export { lumps };
