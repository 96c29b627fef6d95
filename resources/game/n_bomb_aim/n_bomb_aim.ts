// Marks a fish that a warhead can be aimed at.
import { plainPrefab } from '../../../src/engine/prefab';
import { moving, pulse, targetRing } from '../../../src/ui';

export default plainPrefab(() => moving(targetRing(90), pulse(1.15, 0.6)));
