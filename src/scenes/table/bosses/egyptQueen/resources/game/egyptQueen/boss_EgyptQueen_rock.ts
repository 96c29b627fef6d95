// As the queen's wheel hits the ground, treasures of hers leap out from behind it.
import type { Track } from '#engine/clips';
import { quadOut, sineIn } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { icon, moving } from '#ui';
import { TREASURES } from '../../../treasures';

/** Where each of them lands, from the middle of the wheel, and its size. */
const PLACES = [
  [-318, -196, 62],
  [-250, -236, 46],
  [252, -238, 50],
  [312, -190, 64],
  [350, -226, 44],
] as const;
/** Seconds until they have gone. */
const LEAPS = 0.5;
/** How high they leap. */
const HEIGHT = 70;

export default plainPrefab(() => {
  const tracks: Record<string, Track> = {};
  const node = new Node();
  for (const [i, [x, y, size]] of PLACES.entries()) {
    const name = `treasure${i}`;
    node.put(icon(TREASURES[i % TREASURES.length]!, size).at(x / 2, y / 2, { name }));
    tracks[name] = {
      x: [
        [0, 0],
        [LEAPS, x / 2],
      ],
      y: [
        [0, 0],
        [LEAPS / 2, y / 2 + HEIGHT, quadOut],
        [LEAPS, y / 2, sineIn],
      ],
      angle: [
        [0, 0],
        [LEAPS, -Math.sign(x) * 200],
      ],
      opacity: [
        [LEAPS * 0.7, 1],
        [LEAPS, 0],
      ],
    };
  }
  return moving(node, tracks, { loop: false });
});
