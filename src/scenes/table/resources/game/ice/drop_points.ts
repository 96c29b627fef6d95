// The icon of a flying point. For an item that was bought with points, `IceEffect` changes its picture.
import { Animation } from '#engine/clips';
import { backOut, sineInOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { clip, glow, glowing, group, icon, moving, sparkle } from '#ui';

const SIZE = [58, 58] as const;

export default plainPrefab(() => {
  const star = icon('star', SIZE[0]).place({ name: 'bag_20000' });
  const glitter = moving(sparkle(13).at(14, 14), glowing(0.7));
  const node = group(SIZE, glow(42, '255,224,130', 0.8), star, glitter).place({ name: 'drop_points' });
  const swaying = {
    angle: [
      [0, -14],
      [0.6, 14, sineInOut],
      [1.2, -14, sineInOut],
    ],
  } as const;
  const leaping = {
    scale: [
      [0, 0.2],
      [0.25, 1.25, backOut],
      [0.45, 1],
    ],
    angle: [
      [0, -200],
      [0.5, 0],
    ],
  } as const;
  node.addComponent(
    new Animation({
      sway: clip(swaying, { loop: true }),
      leap: clip(leaping),
      dropped: clip({
        scale: [
          [0, 0.4],
          [0.2, 1.3, backOut],
          [0.4, 1],
        ],
      }),
    }),
  );
  return new Node().add(node);
});
