// The butterfly: it has wings for fins, feelers on its head, and no idea that it is a fish.
import { ball, eye, fin, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { body: '#ff5cb0', light: '#ffc4e4', rim: '#7a0c58', wing: '#ff3c9c', tip: '#ffb4e0', spot: '#fff2a0', dot: '#18b8c8', lid: '#c0247c', mouth: '#8a0c4c' },
};
/** The height of its middle. */
const MIDDLE = 130;
/** A wing on either side: 1 below, -1 above. */
const wing = (side, c) => {
  const at = (x, y, ...rest) => [x, MIDDLE + side * y, ...rest];
  const lobes = (z, grown, colour, tip) => [
    tube([at(118, 40, z, 22), at(138, 68, z, 38 + grown), at(150, 82, z, 34 + grown)], colour, tip, { flat: 0.5, blend: 4 }),
    tube([at(142, 30, z, 20), at(194, 48, z, 29 + grown), at(212, 54, z, 25 + grown)], colour, tip, { flat: 0.5, blend: 4 }),
  ];
  return [
    ...lobes(-30, 6, c.rim, c.rim),
    ...lobes(-22, -3, c.wing, c.tip),
    ball(...at(148, 80), 0, 20, c.spot, { paint: true, soft: 2 }),
    ball(...at(148, 80), 0, 11, c.dot, { paint: true, soft: 2 }),
    ball(...at(208, 52), 0, 13, c.spot, { paint: true, soft: 2 }),
  ];
};
const feeler = (x, y, c) => [tube([[66, 84, 10, 6], [(x + 66) / 2 + 6, y + 22, 8, 5], [x, y, 6, 5]], c.rim), ball(x, y, 8, 10, c.spot)];
export const layers = (c) => swimmer([
  ...wing(-1, c), ...wing(1, c), ...feeler(28, 44, c), ...feeler(70, 30, c),
  ...fin(196, MIDDLE, -14, [[232, 118, 1], [232, 150, 1]], 13, c.wing, c.tip, { end: 0.6 }),
  tube([[84, 132, 6, 54], [130, 132, 0, 44], [190, 131, -10, 15]], c.body, c.body, { flat: 0.85 }),
  tube([[78, 166, 22, 24], [112, 164, 20, 22], [146, 154, 8, 14]], c.light, c.light, { blend: 22, flat: 0.7 }),
  tube([[52, 150, 26, 20], [30, 156, 28, 13]], c.body, c.light, { blend: 10 }),
  ball(20, 157, 0, 7, c.mouth, { paint: true }), ball(26, 157, 0, 13, c.mouth, { paint: true, cry: true }),
  ...eye(74, 120, 48, 35, { look: [-0.26, 0.1] }),
], c, c.lid);
