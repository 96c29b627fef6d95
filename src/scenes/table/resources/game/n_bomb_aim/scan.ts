// The search light that crosses the sea once before a bomb.
import { sineInOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { glow, moving } from '#ui';
import { landingRing, targetRing } from '#ui/table';

export default plainPrefab(() =>
  moving(
    new Node().add(
      landingRing(560, '255,110,80').place({ name: 'wave' }),
      glow(190, '255,90,60', 0.6).place({ name: 'light' }),
      targetRing(170).place({ name: 'aim' }),
    ),
    {
      wave: {
        scale: [
          [0, 0.1],
          [0.9, 2.2, sineInOut],
        ],
        opacity: [
          [0.5, 0.9],
          [0.9, 0],
        ],
      },
      light: {
        opacity: [
          [0, 0],
          [0.2, 1],
          [0.9, 0],
        ],
      },
      aim: {
        scale: [
          [0, 2],
          [0.35, 1, sineInOut],
        ],
        opacity: [
          [0, 0],
          [0.2, 1],
          [0.75, 1],
          [1, 0],
        ],
      },
    },
    { loop: false },
  ),
);
