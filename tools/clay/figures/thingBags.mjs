// Rewards: two bags from the shop.

import { cast, lit, PAPER, pane, RED, slab, VIOLET } from '../shapes/panes.mjs';
import { star, tube } from '../shapes.mjs';

const bag = (corners, [x, y], wide, colours, side, z) => [
  tube([[x - wide, y + 20, z - 4, 9], [x - wide * 0.8, y - 30, z - 2, 9], [x + wide * 0.8, y - 32, z - 2, 9], [x + wide, y + 20, z - 4, 9]], PAPER[1], PAPER[0]),
  ...slab(pane(corners, 10), z, [12, -8], lit(colours, { round: 12 }), side),
];

export const layers = {
  body: [
    ...bag([[126, 74], [230, 80], [236, 216], [126, 218]], [184, 64], 26, VIOLET, '#4a1a98', -30),
    ...bag([[22, 100], [152, 94], [164, 236], [14, 244]], [88, 84], 32, RED, '#9a0a2c', 0),
    ...cast([{ area: star(88, 172, 48, 24, 1, -0.06), z: 8, round: 14 }]),
  ],
};
