// The light when the lamp opens and a fish appears.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { passing } from '#scenes/table/effects/passing';
import { glow, rays, sparkle } from '#ui';

export default plainPrefab(() =>
  passing(new Node().add(glow(150, '255,210,110'), rays(170, 16, undefined, 0.9), sparkle(70)), 0.9),
);
