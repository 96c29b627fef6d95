// The explosion of a nuclear bomb, with a wave across the whole sea.
import { quadOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { glow, moving } from '#ui';
import { blast, landingRing } from '#ui/table';

export default plainPrefab(() =>
  moving(
    new Node().add(
      glow(760, '255,240,200', 1).place({ name: 'flash' }),
      landingRing(900, '255,220,150').place({ name: 'wave' }),
      blast(230, 'fire'),
    ),
    {
      flash: {
        opacity: [
          [0, 1],
          [0.45, 0],
        ],
      },
      wave: {
        scale: [
          [0, 0.1],
          [0.8, 1.9, quadOut],
        ],
        opacity: [
          [0.3, 1],
          [0.8, 0],
        ],
      },
    },
    { loop: false },
  ),
);
