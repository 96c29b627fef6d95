// The sand of the storm that blows between the player and the queen: she stands in it, not before it.
import { plainPrefab } from '#engine/prefab';
import { blowing } from '../../../sand';

export default plainPrefab(() =>
  blowing({
    clouds: 5,
    wisps: 4,
    grains: 5,
    depths: [
      { size: 1.6, seconds: 1.5, opacity: 120 },
      { size: 2.4, seconds: 1, opacity: 150 },
    ],
    seed: 3,
  }),
);
