// The green splash when a piranha comes or goes.
import { quadOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { glow, moving } from '#ui';
import { blast, landingRing } from '#ui/table';

export default plainPrefab(() =>
  moving(
    new Node().add(
      glow(110, '90,255,120', 1).place({ name: 'light' }),
      landingRing(150, '150,255,120').place({ name: 'ring' }),
      blast(64, 'water'),
    ),
    {
      light: {
        opacity: [
          [0, 1],
          [0.7, 0],
        ],
      },
      ring: {
        scale: [
          [0, 0.2],
          [0.6, 1.2, quadOut],
        ],
        opacity: [
          [0.2, 1],
          [0.6, 0],
        ],
      },
    },
    { loop: false },
  ),
);
