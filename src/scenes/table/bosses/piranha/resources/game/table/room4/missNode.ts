// Says that a piranha has snapped at the player's gold and missed.
import { quadOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { moving, text } from '#ui';

export default plainPrefab(() =>
  moving(
    new Node().add(text('piranha_miss', 30, { style: 'silver' }).place({ name: 'word' })),
    {
      word: {
        y: [
          [0, 20],
          [1, 80, quadOut],
        ],
        opacity: [
          [0.6, 1],
          [1, 0],
        ],
      },
    },
    { loop: false },
  ),
);
