// Not here.
import { ring, tube } from '../shapes.mjs';

const RED = ['#ff4a44', '#e0182c', { gloss: 1.6, glow: 0.3 }];
export const layers = { body: [tube([[66, 66, 0, 22], [190, 190, 0, 22]], ...RED), tube(ring(128, 128, 4, 92, 26), RED[1], RED[1], RED[2])] };
