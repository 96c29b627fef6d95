// The shield around the player's cannon that a piranha's jaws can't get through.

import { backOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { moving } from '#ui';
import { shield } from '#ui/table';

/** Its radius, and the seconds for which it is seen. */
const RADIUS = 84;
const STAYS = 1;

export default plainPrefab(() =>
  moving(
    new Node().add(shield(RADIUS).place({ name: 'body' })),
    {
      body: {
        scale: [
          [0, 0.7],
          [0.15, 1, backOut],
        ],
        opacity: [
          [STAYS - 0.3, 1],
          [STAYS, 0],
        ],
      },
    },
    { loop: false },
  ),
);
