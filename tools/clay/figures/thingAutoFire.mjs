// Automatic fire: a cannon, and two arrows that run around it.
import { METAL, oval, ring, tube, turned } from '../shapes.mjs';

const SNOW = { gloss: 0.8, glow: 0.45 };
const at = (a, far) => [128 + Math.cos(a) * far, 128 + Math.sin(a) * far];
const arrow = (from, to) => [
  tube(Array.from({ length: 9 }, (_, i) => [...at(from + (i / 8) * (to - from), 100), 0, 15]), '#e8f6ff', '#ffffff', SNOW),
  { area: [at(to, 62), at(to, 62), at(to + 0.3, 86), at(to + 0.58, 106), at(to + 0.58, 106), at(to + 0.26, 118), at(to - 0.02, 128), at(to - 0.02, 128)], z: 2, round: 10, colour: '#ffffff', ...SNOW },
];
const hoop = (y, r, fat, colour, tip) => tube([-1.5, -0.8, 0, 0.8, 1.5].map((a) => [128 + Math.sin(a) * r, y + Math.cos(a) * r * 0.16, 10 + Math.cos(a) * r, fat]), colour, tip, { gloss: 1.6 });
export const layers = { body: [
  ...arrow(-1.02, 0.42), ...arrow(Math.PI - 1.02, Math.PI + 0.42),
  ...turned([
    tube([[128, 222, 0, 17], [128, 232, 0, 17]], '#ffb000', '#ffcc14', METAL),
    tube([[128, 176, 10, 50], [128, 130, 10, 43], [128, 44, 10, 34]], '#ffb000', '#ffcc14', METAL),
    hoop(150, 46, 11, '#e8202c', '#ff4a3c'), hoop(92, 38, 9, '#e8202c', '#ff4a3c'),
    tube(ring(128, 36, 36, 40, 13, 0.5), '#ffcc14', '#ffe24e', METAL), { area: oval(128, 36, 34, 15), z: 62, round: 2, colour: '#3a1430', gloss: 0 },
  ], 128, 128, 10, 0.96),
] };
