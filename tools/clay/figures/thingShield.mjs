// A shield.
import { star } from '../shapes.mjs';

const METAL = { gloss: 1.7, glow: 0.12, metal: 1 };
const shape = (by, dx = 0) => [[128, 10], [128, 10], [176, 30], [228, 34], [228, 34], [226, 122], [190, 200], [128, 248], [128, 248], [66, 200], [30, 122], [28, 34], [28, 34], [80, 30]].map(([x, y]) => [128 + dx + (x - 128) * by, 126 + (y - 126) * by]);
export const layers = { body: [
  { area: shape(1), z: 0, round: 18, colour: '#ffb000', tip: '#ffcc14', ...METAL },
  { area: shape(0.76), z: 6, round: 22, colour: '#4cb4ff', tip: '#1660c4', gloss: 1.6 },
  { area: star(128, 120, 66, 31), z: 24, round: 12, sharp: true, colour: '#ffe24e', gloss: 1.5, glow: 0.4 },
] };
