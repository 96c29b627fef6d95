// A coral that forks.
import { branches } from '../shapes/landscapes.mjs';
export const size = [420, 320];
export const foot = [210, 296];
export const lumps = [
  ...branches(200, 304, 62, 13, { seed: 91, angle: -2.1, z: -10 }),
  ...branches(222, 304, 60, 13, { seed: 17, angle: -1.05, z: -10 }),
  ...branches(210, 308, 70, 15, { seed: 5, angle: -1.55, z: 4 }),
];
export const scale = 0.7;
