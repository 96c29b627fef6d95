// The greeting of a contest.
import { Node } from '../../../src/engine/node';
import { plainPrefab } from '../../../src/engine/prefab';
import { passing } from '../../../src/table/effects/passing';
import { rays, text } from '../../../src/ui';

export default plainPrefab(() =>
  passing(new Node().add(rays(300, 24, undefined, 0.8), text('arena_start', 92, { style: 'banner' })), 1.8),
);
