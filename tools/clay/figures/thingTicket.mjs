// A golden ticket with a fish.

import { plate, sheet, view } from '../shapes/solids.mjs';
import { ball } from '../shapes.mjs';

const to = view(128, 124, 112, -0.16, 0.16, -0.32);
const fish = [[-0.66, 0.02], [-0.5, -0.22], [-0.2, -0.37], [0.1, -0.28], [0.3, -0.07], [0.6, -0.38], [0.7, -0.32], [0.58, 0.02], [0.7, 0.38], [0.6, 0.42], [0.3, 0.11], [0.1, 0.33], [-0.2, 0.4], [-0.5, 0.26]];
const [ex, ey] = to([-0.36, -0.07]);
export const layers = { body: [
  plate(sheet(1, 0.74, -0.2, -0.16), to, -10, '#b85400', '#b85400', { round: 8 }),
  plate(sheet(1, 0.74, -0.2), to, 0, '#ffa800', '#ffd01c', { round: 10, gloss: 1.6, glow: 0.3 }),
  plate(sheet(0.83, 0.57, -0.12), to, 0, '#ffdc3c', '#fff08a', { paint: true, glow: 0.5, gloss: 1.4 }),
  { ...plate(fish, to, 7, '#1460d8', '#2fa4f4', { round: 15, gloss: 1.4, glow: 0.2 }), sharp: false },
  ball(ex, ey, 16, 9, '#ffffff', { glow: 0.6 }),
] };
