// The gloved finger that shows the way.
import { ball, GOLD, tube, turned } from '../shapes.mjs';

const GLOVE = ['#f4ecf4', '#fffaf4', { glow: 0, gloss: 0.8 }];
/** Between two fingers. */
const seam = (way) => tube(way.map(([x, y, r]) => [x, y, 0, r]), '#a88cc8', '#c4aee0', { paint: true, soft: 4, gloss: 0 });
export const layers = {
  body: turned([
    { area: [[70, 150], [110, 116], [200, 124], [220, 160], [206, 204], [180, 222], [100, 222], [72, 196]], z: -10, round: 40, colour: GLOVE[0], ...GLOVE[2] },
    // the thumb, and the fingers that are folded
    tube([[96, 196, 4, 22], [62, 172, 6, 24], [40, 134, 4, 21]], ...GLOVE),
    ...[[206, 136, 22], [178, 120, 24], [146, 112, 25]].map(([x, y, r], i) => tube([[x, y, 8 + i * 5, r], [x - 6, y + 46, 8 + i * 5, r - 3]], ...GLOVE)),
    seam([[162, 112, 3], [158, 150, 4], [152, 176, 2]]), seam([[193, 126, 3], [189, 160, 4], [182, 182, 2]]),
    // the one that points
    tube([[106, 178, 20, 27], [104, 110, 24, 29], [102, 38, 20, 29]], ...GLOVE),
    seam([[133, 104, 3], [134, 150, 4], [126, 186, 2]]),
    tube([[92, 220, 4, 23], [136, 226, 14, 24], [184, 218, 4, 23]], '#e8202c', '#ff3a34', { glow: 0.2, gloss: 1.4 }),
    ball(138, 226, 34, 12, GOLD.light, { gloss: 2, glow: 0.2 }),
  ], 128, 128, -10, 0.97),
};
