// The banner at the end of a match. While it is shown, nothing can be touched.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { passing } from '#scenes/table/effects/passing';
import { group, rays, text, veil } from '#ui';

export default plainPrefab(() => {
  const banner = new Node().add(rays(300, 24, undefined, 0.8), text('arena_resultTitle', 88, { style: 'banner' }));
  return group([4000, 2400], veil(150), passing(banner, 2.2).place({ name: 'nine_cpt_light_1' })).blocks();
});
