// What stands of a temple: columns like papyrus, some with their beam.

import { block, dice } from '../shapes/landscapes.mjs';
import { egg, line, mix, tube } from '../shapes.mjs';

export const size = [420, 350];
export const quality = 64;
export const mist = ['#84d4c8', '#3c94a0', 0.2, 0.5];
const next = dice(21);
const LIT = '#c8a474';
const PALE = '#ecd09c';
const SHADE = '#8c7468';
const TEAL = '#6ca498';
const column = (x, top, broken) => {
  const foot = 360;
  const part = (y) => (y - top) / (foot - top);
  const lumps = [
    { spun: { from: [x, top, 0], to: [x, foot, 0], wide: broken ? [[0, 21], [0.5, 23], [part(334), 25], [1, 25]] : [[0, 33], [0.06, 34], [0.15, 22], [0.19, 18], [0.3, 21], [0.8, 24], [1, 22]] }, flat: 0.8, colour: LIT, tip: SHADE, gloss: 0.2 },
    { spun: { from: [x, 332, 2], to: [x, 362, 2], wide: [[0, 26], [0.3, 33], [1, 34]] }, flat: 0.8, colour: SHADE, gloss: 0.2 },
  ];
  if (broken) {
    for (let i = 0; i < 5; i++) lumps.push({ way: egg(x - 14 + i * 7, top + 4 - i * 2.4 + next() * 4, 6, 8, 7), colour: mix(LIT, PALE, next()), flat: 0.8, blend: 4, gloss: 0.15 });
  } else {
    // petals of the capital, rings below it
    for (const u of [-0.8, -0.42, 0, 0.42, 0.8]) lumps.push(tube([[x + u * 18, top + 46, 14 - Math.abs(u) * 10, 4], [x + u * 27, top + 24, 20 - Math.abs(u) * 12, 6], [x + u * 33, top + 5, 22 - Math.abs(u) * 14, 4]], TEAL, PALE, { flat: 0.6, gloss: 0.2 }));
    for (const y of [52, 59, 66]) lumps.push(tube([[x - 19, top + y, 2, 3], [x, top + y + 3, 17, 3], [x + 19, top + y, 2, 3]], PALE, LIT, { gloss: 0.2 }));
    lumps.push(block(x - 24, top - 12, x + 24, top + 2, 14, PALE));
  }
  // signs, as bands
  for (const y of [120, 170, 220]) if (top + y < 320 && !broken) {
    lumps.push(line([[x - 22, top + y], [x, top + y + 4], [x + 22, top + y]], '#8c6c54', 1.3, { soft: 1 }), line([[x - 22, top + y + 24], [x, top + y + 28], [x + 22, top + y + 24]], '#8c6c54', 1.3, { soft: 1 }));
    for (const [dx, kind] of [[-11, next()], [0, next()], [11, next()]]) lumps.push(kind > 0.6 ? { way: [[x + dx, top + y + 14, 0, 3.2]], paint: true, soft: 1, colour: '#8c6c54' } : kind > 0.3 ? line([[x + dx, top + y + 8], [x + dx, top + y + 20]], '#8c6c54', 1.4, { soft: 1 }) : line([[x + dx - 4, top + y + 12], [x + dx, top + y + 17], [x + dx + 4, top + y + 12]], '#8c6c54', 1.2, { soft: 1 }));
  }
  return lumps;
};
export const lumps = [
  ...column(60, 62), ...column(146, 62), ...column(232, 62), ...column(318, 176, true), ...column(384, 262, true),
  block(22, 22, 276, 52, 12, LIT),
  block(14, 8, 290, 26, 20, PALE),
  ...[40, 66, 92, 118, 144, 170, 196, 222, 248].map((x) => line([[x, 30], [x, 46]], '#8c6c54', 1.4, { soft: 1 })),
  { area: [[276, 4], [296, 4], [296, 56], [262, 56], [272, 40], [266, 26]], sharp: true, round: 4, dig: 40, colour: SHADE },
];
