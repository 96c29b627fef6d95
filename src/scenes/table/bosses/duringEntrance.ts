// Fades things in and out with a boss's entrance, such as the dark layer behind it.

import { ANNOUNCED } from '../../../core/fish/coming';
import type { Track } from '../../../engine/clips';

export const duringEntrance: Track = {
  opacity: [
    [0, 0],
    [0.3, 1],
    [ANNOUNCED - 0.5, 1],
    [ANNOUNCED, 0],
  ],
};
