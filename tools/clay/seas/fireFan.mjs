// A fan of coral that glows at its ends; it sways.
import { branches } from '../shapes/landscapes.mjs';

export const size = [230, 230];
export const mist = ['#a03c44', '#340f34', 0.25, 0.6];
export const lumps = [
  ...branches(112, 236, 52, 9, { seed: 5, deep: 5, spread: 0.46, colour: '#6c3044', tip: '#b8624e', shrink: 0.8 }),
  ...branches(100, 236, 36, 7, { seed: 14, deep: 4, spread: 0.5, angle: -2.1, colour: '#5c2840', tip: '#a8564c', shrink: 0.82, z: 8 }),
  ...branches(124, 236, 36, 7, { seed: 33, deep: 4, spread: 0.5, angle: -1.0, colour: '#5c2840', tip: '#a8564c', shrink: 0.82, z: 8 }),
];
