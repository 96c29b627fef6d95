// A block of sandstone.
import { box, solid, view } from '../shapes/solids.mjs';

const SAND = ['#b8682c', '#f0b45c', '#fff0b8'];
export const layers = { body: solid(box(0.56, 0.46, 0.5), view(128, 128, 150, -0.6, 0.5, -0.16), SAND, { edge: 7, round: 24, gloss: 1.4 }) };
