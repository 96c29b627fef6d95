// The anvil of the forge: its horn to the left.
import { box, cast } from '../shapes/panes.mjs';
import { star, tube } from '../shapes.mjs';

const steel = (colour, tip, more) => ({ colour, tip, gloss: 1.6, ...more });
export const layers = { body: [
  { area: [[78, 104], [78, 104], [214, 104], [214, 104], [180, 130], [174, 150], [200, 178], [200, 178], [72, 178], [72, 178], [98, 150], [94, 130]], z: -14, round: 24, ...steel('#2c3c66', '#4a5f90') },
  { area: box(50, 162, 222, 194, 10), sharp: true, z: 0, round: 14, ...steel('#3a4e80', '#6a82b6') },
  tube([[108, 94, -4, 28], [70, 88, -2, 20], [36, 80, 0, 10], [10, 74, 0, 3]], '#5a72a6', '#9cb4dc', { gloss: 1.8 }),
  { area: box(76, 66, 250, 118, 12), sharp: true, z: 8, round: 18, ...steel('#40558a', '#7890c4') },
  { area: box(72, 60, 252, 80, 8), sharp: true, z: 18, round: 9, ...steel('#8ca6d4', '#c4d8f4') },
  ...cast([{ area: star(218, 101, 15, 7).flatMap((at) => [at, at]), sharp: true, z: 22, round: 6 }]),
] };
