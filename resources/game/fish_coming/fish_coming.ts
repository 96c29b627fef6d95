// The wave that crosses the screen before a tide and before another sea. Its first child is the front.
import { Animation } from '../../../src/engine/clips';
import { sineInOut } from '../../../src/engine/ease';
import { Node } from '../../../src/engine/node';
import { Plain, prefab } from '../../../src/engine/prefab';
import { face, fish, glow, text } from '../../../src/ui';
import { bubbleFace } from '../../../src/ui/water';

/** From beyond one edge of the widest window to beyond the other. */
const FAR = 1060;
const SECONDS = 2.6;

/** A wall of foam: large bubbles stand in front, small ones follow. */
function front() {
  const node = new Node();
  const light = glow(330, '190,240,255', 0.9).place({ scale: [0.55, 1.5] });
  node.add(light.at(60, 0));
  for (let i = 0; i < 70; i++) {
    const behind = (i * 7.3) % 10;
    const size = 86 - behind * 7 + ((i * 37) % 24);
    const bow = ((i * 97) % 720) - 360;
    const x = behind * 24 + (bow / 360) ** 2 * 90 - 30;
    node.add(face(bubbleFace(), [size, size]).at(x, bow, { opacity: 235 - behind * 14 }));
  }
  for (const [x, y] of [
    [150, 120],
    [210, -40],
    [170, -190],
  ] as const) {
    node.add(fish('dolphin', 120, { pace: 1.8 }).at(x, y));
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
