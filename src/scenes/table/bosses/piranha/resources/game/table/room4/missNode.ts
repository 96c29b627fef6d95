// Says that a piranha has snapped at the player's gold and missed.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { moving, text } from '#ui';
import { toldFor } from '../../../../EatGold';

export default plainPrefab(() =>
  moving(
    new Node().add(text('piranha_miss', 34, { style: 'white' }).place({ name: 'word' })),
    { word: toldFor(1.6) },
    { loop: false },
  ),
);
