// The lamp opens, and a fish comes out.
import { Node } from '../../../../src/engine/node';
import { plainPrefab } from '../../../../src/engine/prefab';
import { passing } from '../../../../src/table/effects/passing';
import { glow, rays, sparkle } from '../../../../src/ui';

export default plainPrefab(() =>
  passing(new Node().add(glow(150, '255,210,110'), rays(170, 16, undefined, 0.9), sparkle(70)), 0.9),
);
