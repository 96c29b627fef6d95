// What the barrel of a cannon does, by the names that all skins share.
import type { Track } from '../engine/clips';
import { quadOut } from '../engine/ease';
import { clip } from './moves';

/** It jumps back by so much and comes forward again. */
const recoil = (way: number, seconds: number): Track => ({
  y: [
    [0, -way],
    [seconds, 0, quadOut],
  ],
  scaleX: [
    [0, 1 + way * 0.006],
    [seconds, 1, quadOut],
  ],
  scaleY: [
    [0, 1 - way * 0.006],
    [seconds, 1, quadOut],
  ],
});

/** The light around a barrel with power: from one strength to another. */
const power = (from: number, to: number, seconds: number): Track => ({
  on: [[0, 1]],
  opacity: [
    [0, from],
    [seconds, to],
  ],
});

export const MOVES = {
  standby: clip({}, { length: 1, loop: true }),
  fire: clip({ 'barrel/tube': recoil(11, 0.13) }),
  'fire-power': clip({ 'barrel/tube': recoil(15, 0.15), 'barrel/power': power(1, 0.7, 0.15) }),
  'fire-power-start': clip({ 'barrel/power': power(0, 0.7, 0.3) }),
  'fire-power-over': clip({ 'barrel/power': power(0.7, 0, 0.4) }),
};

export type BarrelMove = keyof typeof MOVES;
