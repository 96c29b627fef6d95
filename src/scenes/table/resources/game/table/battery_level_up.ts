// The flash when a cannon is unlocked.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { passing } from '#scenes/table/effects/passing';
import { glow, rays, sparkle } from '#ui';
import { landingRing } from '#ui/table';

export default plainPrefab(() =>
  passing(new Node().add(rays(200, 20, undefined, 0.9), glow(120), landingRing(150), sparkle(56)), 1.4),
);
