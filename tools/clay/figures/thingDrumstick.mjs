// A drumstick, from which one grows.
import { ball, line, tube } from '../shapes.mjs';
export const size = [256, 256], hidden = [], joints = { body: [128, 128] }, poses = {};

export const layers = { body: [
  tube([[120, 144, -4, 15], [56, 208, -4, 14]], '#fff3dc', '#fffaf0', { gloss: 1.2 }),
  ball(36, 202, -4, 19, '#fffaf0', { blend: 4 }), ball(58, 224, -4, 19, '#fffaf0', { blend: 4 }),
  tube([[108, 156, 0, 26], [140, 122, 0, 58], [166, 92, 0, 76]], '#b8541c', '#e8863a', { gloss: 1.7, glow: 0.1, blend: 2 }),
  line([[124, 76], [142, 50], [172, 36]], '#ffe0a8', 9, { soft: 5, glow: 0.7 }),
] };
