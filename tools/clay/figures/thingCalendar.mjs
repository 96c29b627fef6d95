// Sign-in: a day that is ticked.

import { box, cast, GREEN, lit, RED, slab } from '../shapes/panes.mjs';
import { tube, turned } from '../shapes.mjs';

export const layers = {
  body: turned([
    ...slab(box(28, 38, 220, 226, 24), 0, [8, 12], { colour: '#ffffff', tip: '#fff0c8' }, '#d8a868'),
    { area: box(28, 38, 220, 96, 24), z: 6, round: 12, sharp: true, ...lit(RED) },
    ...[78, 170].flatMap((x) => [{ way: [[x, 66, 0, 13]], colour: '#8a0a2a', dig: 6 }, ...cast([{ way: [[x, 66, 12, 11], [x, 44, 20, 11], [x, 22, 12, 11]] }])]),
    ...[[76, 156], [180, 120]].map(([x, y]) => tube([[x, y, 14, 17], [110, 190, 14, 17]], GREEN[0], GREEN[0], { gloss: 1.5, blend: 3 })),
  ], 128, 128, -6, 0.98),
};
