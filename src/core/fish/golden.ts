// What all golden fish have in common. The record of each says only what is its own, and in which rooms something does not hold.
import type { Species } from './species';

export const GOLDEN = {
  comes: 'always',
  layer: 'small',
  isUpright: true,
  isGolden: true,
  hasName: true,
  isTarget: true,
} as const satisfies Partial<Species>;
