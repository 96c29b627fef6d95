// Two jars that rolled out of the boat, and the rim of a third in the sand.
import { ring, tube, turned } from '../shapes.mjs';
export const size = [230, 180];
export const foot = [115, 152];
const jar = (x, y, r, degrees) => turned([
  tube([[x, y + r * 1.5, 0, r * 0.4], [x, y + r * 0.8, 0, r * 0.86], [x, y, 0, r], [x, y - r * 0.8, 0, r * 0.78], [x, y - r * 1.4, 0, r * 0.36], [x, y - r * 1.75, 0, r * 0.34]], '#9a6f5c', '#c09a80'),
  { way: ring(x, y - r * 1.8, r * 0.1, r * 0.42, r * 0.12, 0.34), colour: '#cfae94' },
  { way: [[x - r * 0.28, y - r * 1.8, 0, r * 0.1], [x + r * 0.28, y - r * 1.8, 0, r * 0.1]], colour: '#3f3240', paint: true },
  tube([[x + r * 0.36, y - r * 1.6, 0, r * 0.1], [x + r * 0.95, y - r * 1.4, 0, r * 0.11], [x + r * 0.92, y - r * 0.6, 0, r * 0.1]], '#b08a74'),
  tube([[x - r * 0.36, y - r * 1.6, 0, r * 0.1], [x - r * 0.95, y - r * 1.4, 0, r * 0.11], [x - r * 0.92, y - r * 0.6, 0, r * 0.1]], '#b08a74'),
  { way: [[x - r, y - r * 0.1, 0, r * 0.07], [x - r * 0.3, y + r * 0.06, 0, r * 0.07], [x + r * 0.4, y + r * 0.06, 0, r * 0.07], [x + r, y - r * 0.1, 0, r * 0.07]], colour: '#7a5448', paint: true },
], x, y, degrees);
export const lumps = [...jar(70, 96, 37, -24), ...jar(156, 122, 30, 68)];
export const scale = 0.7;
