// What surrounds somebody who makes his entrance, such as the dusk behind him, comes and goes with it.
import type { Track } from '../../engine/clips';
import { ANNOUNCED } from '../../fish/coming';

export const duringEntrance: Track = {
  opacity: [
    [0, 0],
    [0.3, 1],
    [ANNOUNCED - 0.5, 1],
    [ANNOUNCED, 0],
  ],
};
