// The water closes over a world boss that leaves: rings of foam become smaller, and a light remains.
import type { Track } from '#engine/clips';
import { sineIn, sineInOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { bubbleStream, dusk, glow, moving } from '#ui';
import { landingRing } from '#ui/table';

/** Seconds until the water is calm again. */
const LASTS = 1.9;
/** For each ring of foam, the seconds after which it begins to close. */
const RINGS = [0, 0.18, 0.36, 0.54];

const closing = (after: number): Track => ({
  scale: [
    [after, 2.4],
    [after + 1, 0.1, sineIn],
  ],
  opacity: [
    [after, 0],
    [after + 0.25, 1],
    [after + 0.9, 1],
    [after + 1, 0],
  ],
});

export default plainPrefab(() => {
  const rings = RINGS.map((_, i) => landingRing(560, '190,240,255').place({ name: `ring${i}`, opacity: 0 }));
  const bubbles = [-130, 0, 130].map((x) => bubbleStream().at(x, -200, { scale: 1.5 }));
  const tracks: Record<string, Track> = {
    dark: {
      opacity: [
        [0, 0],
        [0.3, 1],
        [LASTS - 0.4, 1],
        [LASTS, 0],
      ],
    },
    light: {
      scale: [
        [1.2, 0.2],
        [1.5, 1.6, sineInOut],
        [LASTS, 0.1, sineIn],
      ],
      opacity: [
        [1.2, 0],
        [1.5, 1],
      ],
    },
    ...Object.fromEntries(RINGS.map((after, i) => [`ring${i}`, closing(after)])),
  };
  const light = glow(240, '220,250,255', 1).place({ name: 'light', opacity: 0 });
  const node = new Node().add(dusk(1500, 900).place({ name: 'dark' }), ...bubbles, ...rings, light);
  return moving(node, tracks, { loop: false });
});
