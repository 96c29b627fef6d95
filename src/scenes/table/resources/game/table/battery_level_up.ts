// The flash when a cannon is unlocked.
import { Node } from '../../../../../engine/node';
import { plainPrefab } from '../../../../../engine/prefab';
import { glow, rays, sparkle } from '../../../../../ui';
import { landingRing } from '../../../../../ui/table';
import { passing } from '../../../effects/passing';

export default plainPrefab(() =>
  passing(new Node().add(rays(200, 20, undefined, 0.9), glow(120), landingRing(150), sparkle(56)), 1.4),
);
