// VIP: a crown.

import { BLUE, cast, RED } from '../shapes/panes.mjs';
import { ball, oval, turned } from '../shapes.mjs';

const jewel = (x, y, r, [colour]) => ball(x, y, 26, r, colour, { gloss: 2.2, glow: 0.25, flat: 0.8 });

export const layers = {
  body: turned([
    { area: oval(128, 146, 82, 60), z: -26, round: 30, colour: RED[0] },
    ...cast([
      { area: [[20, 82], [20, 82], [78, 136], [128, 40], [128, 40], [178, 136], [236, 82], [236, 82], [212, 204], [212, 204], [128, 222], [44, 204], [44, 204]], z: -6, round: 20 },
      { way: [[24, 78, 2, 19]] }, { way: [[232, 78, 2, 19]] }, { way: [[128, 36, 2, 23]] },
      { way: [[44, 200, 4, 19], [84, 212, 10, 20], [128, 216, 12, 20], [172, 212, 10, 20], [212, 200, 4, 19]] },
    ]),
    jewel(128, 160, 21, RED),
    jewel(70, 168, 13, BLUE),
    jewel(186, 168, 13, BLUE),
  ], 128, 128, 5),
};
