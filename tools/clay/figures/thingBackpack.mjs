// What a player carries.

import { box, cast, GREEN, lit, pane, WOOD } from '../shapes/panes.mjs';
import { egg, star, tube, turned } from '../shapes.mjs';

const strap = (x) => [
  tube([[x, 50, 30, 13], [x, 90, 36, 13], [x, 156, 36, 13]], WOOD[1], WOOD[0], { flat: 0.6 }),
  ...cast([{ area: box(x - 20, 122, x + 20, 158, 9), z: 44, round: 10, sharp: true }]),
];

export const layers = {
  body: turned([
    tube([[92, 60, -10, 11], [100, 24, -8, 11], [156, 24, -8, 11], [164, 60, -10, 11]], WOOD[1], WOOD[0]),
    ...[[42, 188], [214, 188]].map(([x, y]) => ({ way: egg(x, y, 0, 42, 28, 1.57), colour: GREEN[0] })),
    { area: pane([[54, 44], [202, 44], [216, 244], [40, 244]], 52), z: -10, round: 40, sharp: true, ...lit(GREEN) },
    { area: box(66, 160, 190, 236, 26), z: 28, round: 14, sharp: true, colour: '#5cc84c', tip: '#1e8a34' },
    { area: pane([[48, 40], [208, 40], [214, 142], [42, 142]], 46), z: 16, round: 22, sharp: true, colour: '#c4ff84', tip: '#4cc444' },
    ...strap(90),
    ...strap(166),
    ...cast([{ area: star(128, 202, 27, 13), z: 38, round: 10 }]),
  ], 128, 128, -5, 0.97),
};
