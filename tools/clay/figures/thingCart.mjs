// The shop: a cart full of gold.

import { cast, lit, pane, RED } from '../shapes/panes.mjs';
import { ball, coin, tube, turned } from '../shapes.mjs';

const STEEL = ['#c8d4f4', '#ffffff'];
const wheel = (x) => [...cast([{ way: [[x, 221, 0, 29]], flat: 0.5 }]), ball(x, 221, 8, 13, RED[0], { flat: 0.6 })];

export const layers = {
  body: turned([
    tube([[82, 90, -60, 26], [146, 74, -60, 40], [208, 90, -60, 26]], '#d8860c'),
    ...[[118, 36, 30, 0.95, -0.2], [178, 38, 30, 0.95, 0.3], [84, 70, 30, 0.9, -0.4], [212, 72, 30, 0.9, 0.4], [148, 70, 36, 1, 0]].flatMap(([x, y, r, tall, turn], i) => coin(x, y, -22 + i * 4, r, { tall, turn, glow: 0.2 })),
    tube([[12, 52, -4, 11], [40, 54, -4, 10], [56, 96, -6, 10], [84, 190, -8, 10], [112, 198, -8, 10], [214, 196, -8, 10]], STEEL[1], STEEL[0], { gloss: 1.6 }),
    ...wheel(104),
    ...wheel(200),
    { area: pane([[48, 96], [242, 96], [218, 180], [74, 180]], 16), z: 0, round: 16, sharp: true, ...lit(RED) },
    ...[[98, 104], [146, 146], [194, 188]].map(([top, low]) => ({ way: [[top, 128, 0, 9], [low, 160, 0, 8]], colour: '#8a0a2a', dig: 7 })),
    tube([[46, 98, 10, 12], [146, 98, 12, 12], [244, 98, 10, 12]], '#ff9a7a', RED[0], { gloss: 1.6 }),
  ], 128, 128, 0, 0.96),
};
