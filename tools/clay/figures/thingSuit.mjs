// The suits of cards.
import { ball, tube } from '../shapes.mjs';

const BLACK = ['#3a3a78', '#24244e', { gloss: 1.7, glow: 0.05, blend: 18 }];
const RED = ['#ff4a50', '#d8142c', { gloss: 1.7, glow: 0.15, blend: 18 }];
const foot = tube([[128, 150, -8, 14], [126, 208, -8, 20], [128, 226, -8, 28]], ...BLACK);
/** Two round cheeks and a point; spades stand on it. */
const heart = (to, look) => [-1, 1].map((side) => tube([[128, to, 0, 8], [128 + side * 32, 128 + (to - 128) * 0.36, 0, 38], [128 + side * 50, 128 - (to - 128) * 0.34, 0, 52]], look[1], look[0], look[2]));
export const palettes = {
  spade: { lumps: [foot, ...heart(16, BLACK)] },
  heart: { lumps: heart(236, RED) },
  club: { lumps: [foot, ...[[128, 68], [70, 148], [186, 148]].map(([x, y]) => ball(x, y, 0, 52, BLACK[0], BLACK[2])), ball(128, 126, 4, 34, BLACK[0], BLACK[2])] },
  diamond: { lumps: [{ area: [[128, 10], [128, 10], [168, 72], [218, 128], [218, 128], [168, 184], [128, 246], [128, 246], [88, 184], [38, 128], [38, 128], [88, 72]], round: 60, flat: 0.6, colour: RED[0], tip: RED[1], ...RED[2] }] },
};
export const layers = ({ lumps }) => ({ body: lumps });
