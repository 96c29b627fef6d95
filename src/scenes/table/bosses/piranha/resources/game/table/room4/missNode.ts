// The shield around the player's cannon that a piranha's jaws can't get through.

import { backOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { moving, text } from '#ui';
import { shield } from '#ui/table';

/** Its radius, and the seconds for which it is seen. */
const RADIUS = 84;
const STAYS = 1.3;
/** How far its words are above its middle: the cannon's foot is below them. */
const WORDS = 14;

export default plainPrefab(() => {
  const body = new Node().add(shield(RADIUS), text('piranha_miss', 28, { style: 'white' }).at(0, WORDS));
  return moving(
    new Node().add(body.place({ name: 'body' })),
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
  );
});
