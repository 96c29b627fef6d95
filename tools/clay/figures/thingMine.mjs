// A mine that waits in the water.
import { ball, GOLD, line, METAL, tube } from '../shapes.mjs';

const horn = (a, near, far, z) => tube([[128 + Math.cos(a) * near, 128 + Math.sin(a) * near, z, 17], [128 + Math.cos(a) * far, 128 + Math.sin(a) * far, z, 12]], GOLD.main, GOLD.pale, METAL);
const tip = (a, far, z) => ball(128 + Math.cos(a) * far, 128 + Math.sin(a) * far, z, 15, '#ff4a3c', { gloss: 2, glow: 0.3 });
const around = Array.from({ length: 8 }, (_, i) => (i * Math.PI) / 4 + 0.2);
export const layers = { body: [
  ...around.flatMap((a) => [horn(a, 70, 98, 0), tip(a, 106, 2)]),
  ball(128, 128, 0, 86, '#7c5ae8', { gloss: 1.9, glow: 0.12 }),
  ball(140, 148, 0, 74, '#4628a8', { paint: true, soft: 54, gloss: 1.9 }),
  ball(128, 112, 60, 36, GOLD.main, { flat: 0.5, ...METAL }),
  ball(128, 112, 72, 24, '#ff3a34', { flat: 0.7, gloss: 2.2, glow: 0.5 }),
  line([[68, 104], [80, 78], [100, 62]], '#ffffff', 7, { soft: 3, glow: 0.8 }),
] };
