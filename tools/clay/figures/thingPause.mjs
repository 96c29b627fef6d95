// A sign to pause: two thick bars.
import { tube } from '../shapes.mjs';

const bar = (x, by, z, colour, tip) => tube([[x + by, 50 + by, z, 38], [x + by, 206 + by, z, 38]], colour, tip, { flat: 0.6, gloss: 1.5, glow: 0.2 });
export const layers = { body: [bar(74, 8, -20, '#5a9ae0', '#4a80d0'), bar(176, 8, -20, '#5a9ae0', '#4a80d0'), bar(74, -4, 0, '#ffffff', '#dcefff'), bar(176, -4, 0, '#ffffff', '#dcefff')] };
