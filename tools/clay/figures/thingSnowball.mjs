// What the snowman throws.
import { ball } from '../shapes.mjs';

const SNOW = { gloss: 0.6 };
const lump = ([x, y, z, r]) => ball(x, y, z, r, '#eef8ff', { blend: 20, ...SNOW });
export const layers = { body: [
  ball(128, 128, 0, 92, '#eef8ff', SNOW),
  ...[[82, 82, 48, 28], [170, 160, 52, 28], [152, 70, 48, 24], [78, 160, 48, 24]].map(lump),
] };
