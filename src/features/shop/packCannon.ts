// The figure that stands for the cannon in a pack: the same one wherever the pack is offered.
import type { CannonName } from '#ui/table';

/** From which multiple on each stands for a pack, the highest first. */
const FIGURES = [
  [5000, 'emperor'],
  [1000, 'phantom'],
  [500, 'blossom'],
] as const;

export const packCannon = (multiple: number): CannonName => FIGURES.find(([from]) => multiple >= from)?.[1] ?? 'blaze';
