// Rocks of the queen's temple fall down when she is caught.
import { sineIn } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { icon, moving } from '#ui';
import { seededRandom } from '#ui/paint';

const ROCKS = 16;
/** Seconds in which a rock falls. */
const FALLS = 1.1;

export default plainPrefab(() => {
  const random = seededRandom(5);
  const tracks: Parameters<typeof moving>[1] = {};
  const node = new Node();
  for (let i = 0; i < ROCKS; i++) {
    const begins = random() * 0.9;
    node.put(icon('rock', 46 + random() * 90).at((random() - 0.5) * 1200, 420, { name: `rock${i}` }));
    Object.assign(tracks, {
      [`rock${i}`]: {
        y: [
          [begins, 0],
          [begins + FALLS, -900, sineIn],
        ],
        angle: [
          [begins, 0],
          [begins + FALLS, (random() - 0.5) * 720],
        ],
      },
    });
  }
  return moving(node, tracks, { loop: false });
});
