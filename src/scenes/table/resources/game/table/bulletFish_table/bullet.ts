// The drill in flight to the seat that has won it, spinning in a bright light.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { moving, rays, spin } from '#ui';
import { drill } from '#ui/table';

export default plainPrefab(() =>
  new Node().add(moving(rays(100, 14, '#ffffff #9fe0ff #3a8aff', 0.8), spin(2)), moving(drill(96), spin(0.6))),
);
