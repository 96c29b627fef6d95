// A stack of worn rock, and lower ones beside it.
import { tube } from '../shapes.mjs';
export const size = [360, 360];
export const foot = [180, 326];
const more = { rough: [46, 15, 8, 46], blend: 12, flat: 0.7 };
export const lumps = [
  tube([[132, 336, -6, 82], [126, 250, -6, 64], [142, 166, -4, 52], [136, 104, 0, 40], [146, 64, 0, 24]], '#6d7a92', '#97a5b8', more),
  tube([[240, 338, 6, 66], [246, 280, 6, 50], [238, 236, 6, 30]], '#7a879e', '#a2afc0', more),
  tube([[314, 340, 14, 36], [308, 310, 14, 22]], '#8090a6', '#a2afc0', more),
  tube([[46, 340, 14, 38], [52, 306, 14, 22]], '#8090a6', '#a2afc0', more),
];
export const scale = 0.8;
