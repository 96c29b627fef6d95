// Freeze: a snowflake of thick ice.
import { tube } from '../shapes.mjs';

const ICE = { gloss: 1.9, glow: 0.2 };
const at = (a, far, side = 0) => [128 + Math.cos(a) * far - Math.sin(a) * side, 128 + Math.sin(a) * far + Math.cos(a) * side];
const arms = Array.from({ length: 6 }, (_, i) => (i * Math.PI) / 3 + Math.PI / 6 + 0.1);
export const layers = { body: [
  ...arms.flatMap((a) => [1, -1].map((side) => tube([[...at(a, 58), 0, 15], [...at(a, 88, side * 33), 0, 14]], '#7cd4ff', '#d8f6ff', ICE))),
  ...arms.map((a) => tube([[...at(a, 0), 4, 22], [...at(a, 104), 4, 19]], '#b8ecff', '#ffffff', ICE)),
  { area: arms.map((a) => at(a + Math.PI / 6, 42)), z: 22, round: 12, sharp: true, colour: '#38a8f8', tip: '#7fd8ff', gloss: 1.9 },
] };
