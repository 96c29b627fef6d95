// An item that a fish has dropped. `dropFlights.ts` sets its picture.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { glow } from '#ui';

export default plainPrefab(() =>
  new Node().add(glow(44, '255,225,140', 0.8), new Sprite(undefined, [58, 58]).place({ name: 'prop_icon' })),
);
