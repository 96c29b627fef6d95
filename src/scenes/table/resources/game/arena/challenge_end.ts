// The banner at the end of a match. While it is shown, nothing can be touched.
import { Blocker } from '#engine/button';
import type { Track } from '#engine/clips';
import { backOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { group, moving, rays, text, veil } from '#ui';

/** It stands until the result comes. */
const STANDS: Track = {
  scale: [
    [0, 0.2],
    [0.32, 1, backOut],
    [2.2, 1],
  ],
};

export default plainPrefab(() => {
  const banner = new Node().add(rays(300, 24, undefined, 0.8), text('arena_resultTitle', 88, { style: 'banner' }));
  const node = group(
    [4000, 2400],
    veil(150),
    moving(banner, STANDS, { loop: false }).place({ name: 'nine_cpt_light_1' }),
  );
  node.addComponent(new Blocker());
  return node;
});
