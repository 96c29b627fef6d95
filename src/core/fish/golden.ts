// What all golden fish have in common. The record of each says only what is its own, and in which rooms something does not hold.
import type { Species } from './species';

export const GOLDEN = {
  comes: 'always',
  layer: 'small',
  isUpright: true,
  isGolden: true,
  hasName: '1: 1 2 4 9 10 11 12 13 14 15, 3: 3',
  isTarget: true,
} as const satisfies Partial<Species>;
