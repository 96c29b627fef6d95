// The golden ring that spreads when something lands at a seat.
import { quadOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { glow, moving, sparkle } from '#ui';
import { landingRing } from '#ui/table';

export default plainPrefab(() =>
  moving(
    new Node().add(
      glow(90, '255,200,70').place({ name: 'light' }),
      landingRing(120).place({ name: 'ring' }),
      sparkle(44).place({ name: 'star' }),
    ),
    {
      light: {
        scale: [
          [0, 0.4],
          [0.12, 1, quadOut],
        ],
        opacity: [
          [0.12, 1],
          [0.45, 0],
        ],
      },
      ring: {
        scale: [
          [0, 0.3],
          [0.45, 1.35, quadOut],
        ],
        opacity: [
          [0.15, 1],
          [0.45, 0],
        ],
      },
      star: {
        scale: [
          [0, 0.2],
          [0.12, 1.2],
          [0.35, 0],
        ],
        angle: [
          [0, 0],
          [0.35, 70],
        ],
      },
    },
    { loop: false },
  ),
);
