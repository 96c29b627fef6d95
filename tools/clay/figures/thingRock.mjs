// A piece of rock.
import { tube } from '../shapes.mjs';

const ROUGH = { rough: [46, 16, 12], gloss: 0.4, blend: 8 };
export const layers = { body: [
  tube([[78, 166, 0, 56], [120, 120, 0, 78], [170, 160, 0, 64]], '#d4b898', '#a48cb0', ROUGH),
  tube([[98, 86, 10, 34], [146, 96, 20, 44]], '#f0dcb8', '#d4b898', ROUGH),
] };
