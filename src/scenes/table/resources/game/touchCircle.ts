// The ripple where the player taps the sea.
import { quadOut } from '#engine/ease';
import { plainPrefab } from '#engine/prefab';
import { moving } from '#ui';
import { landingRing } from '#ui/table';

export default plainPrefab(() =>
  moving(
    landingRing(70, '190,240,255'),
    {
      scale: [
        [0, 0.25],
        [0.35, 1, quadOut],
      ],
      opacity: [
        [0.1, 0.9],
        [0.35, 0],
      ],
    },
    { loop: false },
  ),
);
