// The greeting at the start of a contest.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { passing } from '#scenes/table/effects/passing';
import { rays, text } from '#ui';

export default plainPrefab(() =>
  passing(new Node().add(rays(300, 24, undefined, 0.8), text('arena_start', 92, { style: 'banner' })), 1.8),
);
