// A magic lamp, and what comes out of it.
import { ball, egg, METAL, ring, tube } from '../shapes.mjs';

const GOLDEN = ['#ffb000', '#ffcc14', METAL];
export const layers = { body: [
  tube([[40, 112, -8, 12], [28, 82, -8, 18], [54, 56, -8, 25], [92, 46, -8, 26], [112, 24, -8, 12], [104, 8, -8, 2]], '#d8a8ff', '#a050f0', { glow: 0.4, blend: 4 }),
  tube(ring(204, 146, -6, 34, 11, 1.05), ...GOLDEN),
  tube([[136, 196, 0, 22], [136, 226, 0, 20]], ...GOLDEN), tube([[100, 234, 2, 14], [172, 234, 2, 14]], ...GOLDEN),
  tube([[110, 178, 4, 34], [66, 158, 4, 24], [42, 126, 4, 15], [30, 116, 4, 15]], ...GOLDEN),
  tube(egg(138, 164, 6, 74, 46), ...GOLDEN),
  tube([[104, 124, 16, 14], [138, 130, 26, 15], [172, 124, 16, 14]], '#ffcc14', '#ffe24e', METAL),
  tube([[138, 114, 14, 30], [138, 94, 14, 16], [138, 84, 14, 8]], ...GOLDEN), ball(138, 74, 16, 15, '#e8202c', { gloss: 2 }),
  ball(138, 168, 42, 20, '#e8202c', { gloss: 2, flat: 0.8 }),
] };
