// The wave that crosses the screen before a tide or a new background. Its first child is the front of the wave.
import { Animation } from '#engine/clips';
import { sineInOut } from '#engine/ease';
import { Node } from '#engine/node';
import { Plain, prefab } from '#engine/prefab';
import { face, fish, text } from '#ui';
import { bubbleFace } from '#ui/sea/water';
import { surge } from './surge';

/** x of the front at the start, beyond the edge of the widest window; it ends as far on the other side. */
const FAR = 1240;
/** Seconds from there to there. */
const SECONDS = 2.6;

/** The front of the wave. Left of its place, the old background is still visible. */
function front() {
  const node = new Node().add(surge());
  for (let i = 0; i < 26; i++) {
    const behind = (i * 0.618) % 1;
    const size = 18 + ((i * 37) % 30);
    node.add(face(bubbleFace(), [size, size]).at(110 + behind * 330, i * 27 - 340, { opacity: 230 - behind * 110 }));
  }
  for (const [x, y, angle] of [
    [120, 170, 8],
    [200, -10, -6],
    [130, -190, 12],
  ] as const) {
    node.add(fish('dolphin', 130, { pace: 1.8 }).at(x, y, { angle }));
  }
  return node;
}

export default prefab(Plain, () => {
  const tips = text('boss_tide', 64, { style: 'banner' }).at(0, 60, { name: 'tips_7' });
  const node = new Node().add(front().place({ name: 'front' }), tips);
  const animation = new Animation({
    coming: {
      length: SECONDS,
      tracks: {
        front: {
          x: [
            [0, FAR],
            [SECONDS, -FAR, sineInOut],
          ],
        },
        tips_7: {
          opacity: [
            [0, 0],
            [0.3, 1],
            [SECONDS - 0.5, 1],
            [SECONDS, 0],
          ],
          scale: [
            [0, 1.6],
            [0.35, 1, sineInOut],
          ],
        },
      },
    },
  });
  animation.autoplay = true;
  node.addComponent(animation);
  return { node };
});
