// A flower: the sign on the cards of the flower fish.
import { ball } from '../shapes.mjs';

export const layers = {
  body: [
    ...[0, 1, 2, 3, 4].map((i) => { const a = (i * Math.PI * 2) / 5 - Math.PI / 2; return ball(128 + Math.cos(a) * 66, 134 + Math.sin(a) * 66, 0, 56, '#f0206c', { tip: '#ff5a94', flat: 0.6, glow: 0.25 }); }),
    ball(128, 134, 24, 38, '#fff4b0', { flat: 0.7, glow: 0.3 }),
  ],
};
