// Sounds: a loudspeaker.
import { tube } from '../shapes.mjs';

const SHINE = { gloss: 1.7, glow: 0.15 };
const wave = (r, fat) => tube([-0.8, -0.4, 0, 0.4, 0.8].map((a) => [116 + Math.cos(a) * r, 128 + Math.sin(a) * r, 0, fat]), '#ffcc14', '#ffe24e', { gloss: 1.6, glow: 0.4 });
export const layers = { body: [
  wave(76, 14), wave(118, 15),
  { area: [[12, 88], [12, 88], [58, 88], [58, 88], [58, 168], [58, 168], [12, 168], [12, 168]], z: 0, round: 18, colour: '#5a6cf0', tip: '#2a36b0', ...SHINE },
  { area: [[54, 92], [54, 92], [134, 20], [134, 20], [146, 128], [134, 236], [134, 236], [54, 164], [54, 164]], z: 8, round: 30, colour: '#9ab4ff', tip: '#3c50e0', ...SHINE },
  tube([[134, 34, 20, 13], [144, 128, 24, 14], [134, 222, 20, 13]], '#e4ecff', '#b4c6f8', SHINE),
] };
