// The ground of the flooded jungle: stones under moss, and roots between them. Half the sea wide; its mirror image is the other half.

import { dice, hills } from '../shapes/landscapes.mjs';
import { egg, mix } from '../shapes.mjs';

export const size = [810, 150];
export const bleed = 24;
export const quality = 60;
export const mist = ['#3c9c80', '#06343c', 0.36, 0.8];
const next = dice(44);
const beds = hills([[56, 18, 6, '#3c7450', '#44805a', 0.9], [72, 40, 8, '#44805a', '#3c7450', 2.6], [94, 66, 9, '#3c7450', '#44805a', 4.4], [120, 96, 9, '#44805a', '#3c7450', 5.9]], { dark: '#1c4c44' });
export const lumps = beds.flatMap(({ crest, lumps }, row) => {
  const those = [...lumps];
  for (let x = -30; x < 850; ) {
    const s = (9 + row * 5) * (0.45 + next() * 1.5);
    const y = crest(x) + 4 + next() * 16;
    const stone = next() > 0.72;
    those.push({ way: egg(x, y, row * 24 + 6, s * 1.5, s * 0.8, (next() - 0.5) * 0.4), colour: stone ? mix('#6c8070', '#8c9c84', next()) : mix('#3c7c4c', '#74a45c', next()), flat: 0.7, blend: stone ? 2 : 12, gloss: 0.15 });
    if (stone) those.push({ way: egg(x - s * 0.2, y - s * 0.4, row * 24 + 6 + s * 0.4, s * 1.1, s * 0.42), colour: mix('#4c8c50', '#84b464', next()), flat: 0.7, blend: 4, gloss: 0.15 });
    x += s * (1.6 + next() * 2.4);
  }
  return those;
});
