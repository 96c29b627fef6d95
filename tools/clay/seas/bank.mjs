// The ground: dunes of sand, soft, shown about twice as large. Several lie over each other.
import { tube } from '../shapes.mjs';
export const size = [640, 130];
export const foot = [320, 122];
const more = { flat: 0.34, blend: 10, gloss: 0.2, rough: [70, 4, 2.2, 17] };
export const lumps = [
  tube([[20, 130, 0, 4], [150, 120, 0, 34], [300, 110, 0, 62], [430, 116, 0, 50], [540, 126, 0, 26], [622, 132, 0, 4]], '#f0e8da', '#eae2d4', more),
  tube([[60, 140, 14, 10], [200, 138, 14, 40], [330, 140, 14, 46], [440, 146, 14, 20]], '#f4ecde', '#ece4d6', more),
  tube([[330, 142, 18, 8], [450, 140, 18, 38], [560, 146, 18, 20]], '#f4ecde', '#ece4d6', more),
];
export const buried = false;
