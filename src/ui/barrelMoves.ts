// The light around a barrel to which a skill gives power, by names of moves that all skins share. What the barrel itself does is
// up to its figure.
import type { Track } from '#engine/clips';
import { clip } from './moves';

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
  fire: clip({}, { length: 0.13 }),
  'fire-power': clip({ 'barrel/power': power(1, 0.7, 0.15) }),
  'fire-power-start': clip({ 'barrel/power': power(0, 0.7, 0.3) }),
  'fire-power-over': clip({ 'barrel/power': power(0.7, 0, 0.4) }),
};

export type BarrelMove = keyof typeof MOVES;
