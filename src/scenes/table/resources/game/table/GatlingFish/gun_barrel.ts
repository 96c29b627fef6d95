// The free gun in flight, spinning in a bright light.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { glow, moving, rays, spin } from '#ui';
import { cannon } from '#ui/table';

export default plainPrefab(() =>
  new Node()
    .add(
      glow(120, '255,180,60', 1),
      moving(rays(110, 14, '#fffbe0 #ffe27a #ff9a2e', 0.8), spin(2)),
      moving(cannon('gatling'), spin(0.5)),
    )
    .place({ scale: 1.5 }),
);
