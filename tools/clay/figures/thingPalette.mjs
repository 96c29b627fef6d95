// Colours for the cannon: a painter's palette and his brush.
import { ball, GOLD, tube } from '../shapes.mjs';

const PAINT = [[66, 110, '#e8202c'], [100, 66, '#ffb000'], [154, 60, '#2fc43a'], [192, 98, '#1e90ff'], [62, 164, '#9a44f0']];
export const layers = { body: [
  { area: [[24, 130], [46, 60], [116, 26], [190, 34], [232, 92], [226, 146], [186, 160], [162, 182], [156, 220], [110, 234], [50, 202]], z: 0, round: 20, colour: '#ffd090', tip: '#d88a44', gloss: 1.3, glow: 0.2 },
  ball(112, 190, 0, 17, '#6a3414', { paint: true }),
  ...PAINT.map(([x, y, colour]) => ball(x, y, 8, 23, colour, { flat: 0.7, gloss: 2, glow: 0.3 })),
  tube([[238, 234, 40, 9], [178, 174, 44, 11], [154, 150, 44, 12]], '#7a34d8', '#b884ff', { gloss: 1.6 }),
  tube([[154, 150, 46, 15], [140, 136, 46, 15]], GOLD.main, GOLD.pale, { gloss: 1.6 }),
  tube([[136, 132, 46, 16], [120, 116, 46, 15], [98, 104, 46, 2]], '#ff5a8a', '#ff8ab0', { gloss: 1.4, glow: 0.2 }),
] };
