// The flash of a cannon that has been unlocked.
import { Node } from '../../../src/engine/node';
import { plainPrefab } from '../../../src/engine/prefab';
import { passing } from '../../../src/table/effects/passing';
import { glow, rays, sparkle } from '../../../src/ui';
import { landingRing } from '../../../src/ui/table';

export default plainPrefab(() =>
  passing(new Node().add(rays(200, 20, undefined, 0.9), glow(120), landingRing(150), sparkle(56)), 1.4),
);
