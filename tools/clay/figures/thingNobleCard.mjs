// The card that brings something every day.
import { box, cast, slab } from '../shapes/panes.mjs';
import { ball, turned } from '../shapes.mjs';

export const layers = { body: turned([
  ...slab(box(10, 44, 238, 204, 22), 0, [6, 12], { colour: '#ffe24e', tip: '#ffb000', gloss: 1.7, metal: 1, round: 12 }, '#b86400'),
  { area: box(26, 60, 222, 188, 12), sharp: true, paint: true, colour: '#b070ff', tip: '#5a1ab8', glow: 0.25, gloss: 1.7 },
  ...cast([
    { area: [[62, 88], [62, 88], [96, 120], [124, 70], [124, 70], [152, 120], [186, 88], [186, 88], [174, 166], [174, 166], [74, 166], [74, 166]], z: 10, round: 14 },
    ...[[60, 86], [124, 68], [188, 86]].map(([x, y]) => ({ way: [[x, y, 14, 11]] })),
  ]),
  ball(124, 142, 26, 12, '#e8202c', { gloss: 2.2, glow: 0.3 }),
], 128, 128, -8, 1) };
