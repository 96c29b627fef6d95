// What surrounds somebody who makes his entrance, such as the dusk behind him, comes and goes with it.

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
