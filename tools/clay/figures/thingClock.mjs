// A clock.
import { ball, METAL, oval, ring, tube } from '../shapes.mjs';

const at = (a, far) => [128 + Math.cos(a) * far, 140 + Math.sin(a) * far];
export const layers = { body: [
  ...[-1, 1].flatMap((side) => [tube([[128 + side * 62, 210, -10, 14], [128 + side * 84, 240, -10, 12]], '#ffb000', '#ffcc14', METAL), ball(128 + side * 66, 46, -12, 38, '#e8202c', { gloss: 1.7 })]),
  { area: oval(128, 140, 100, 100), z: 0, round: 10, colour: '#fff3cf', tip: '#fffdf0', glow: 0.3 },
  tube(ring(128, 140, 6, 90, 18), '#f0303a', '#f0303a', { gloss: 1.6 }),
  ...[0, 1, 2, 3].map((i) => ball(...at((i * Math.PI) / 2, 58), 8, 8, '#ffb000')),
  tube([[128, 140, 14, 12], [128, 86, 14, 11]], '#3a1a5a', '#3a1a5a'), tube([[128, 140, 14, 12], [164, 160, 14, 11]], '#3a1a5a', '#3a1a5a'),
  ball(128, 140, 18, 14, '#ffb000', { gloss: 1.6 }),
] };
