// Says that a piranha has snapped at the player's gold in vain.

import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { moving, text } from '#ui';
import { toldFor } from '../../../../EatGold';

export default plainPrefab(() =>
  moving(
    new Node().add(text('piranha_miss', 34, { style: 'gold' }).place({ name: 'words' })),
    { words: toldFor(1.6, 0) },
    { loop: false },
  ),
);
