// A thing that has fallen out of a fish. Its picture is set when it does.
import { Node } from '../../src/engine/node';
import { plainPrefab } from '../../src/engine/prefab';
import { Sprite } from '../../src/engine/sprite';
import { glow } from '../../src/ui';

export default plainPrefab(() =>
  new Node().add(glow(44, '255,225,140', 0.8), new Sprite(undefined, [58, 58]).place({ name: 'prop_icon' })),
);
