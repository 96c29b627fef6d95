// A code that phones can read.
import { box, slab } from '../shapes/panes.mjs';
import { turned } from '../shapes.mjs';

const ink = (x, y, wide, colour = '#1a2a6c') => ({ area: box(x, y, x + wide, y + wide, wide / 6), sharp: true, paint: true, colour });
const corner = (x, y) => [ink(x, y, 58), ink(x + 10, y + 10, 38, '#ffffff'), ink(x + 19, y + 19, 20, '#e8202c')];
const DOTS = [[120, 56], [120, 92], [56, 120], [92, 124], [128, 128], [164, 120], [190, 140], [140, 160], [176, 172], [130, 190], [160, 196], [194, 194]];
export const layers = { body: turned([
  ...slab(box(22, 18, 230, 226, 26), 0, [6, 12], { colour: '#ffffff', tip: '#e4eefc', round: 14 }, '#7a94c4'),
  ...corner(46, 42), ...corner(152, 42), ...corner(46, 146), ...DOTS.map(([x, y]) => ink(x, y, 18)),
], 128, 128, -6, 0.98) };
