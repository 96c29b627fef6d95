// The mark on a fish that a warhead can hit.
import { plainPrefab } from '#engine/prefab';
import { moving, pulse } from '#ui';
import { targetRing } from '#ui/table';

export default plainPrefab(() => moving(targetRing(90), pulse(1.15, 0.6)));
