// Marks a fish that a warhead can be aimed at.
import { plainPrefab } from '../../../src/engine/prefab';
import { moving, pulse } from '../../../src/ui';
import { targetRing } from '../../../src/ui/table';

export default plainPrefab(() => moving(targetRing(90), pulse(1.15, 0.6)));
