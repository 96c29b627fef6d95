// The desert queen's shadow in her sandstorm: it comes nearer, and opens its eyes.
import { backOut, sineIn, sineInOut, sineOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { glow, icon, moving } from '#ui';
import { SHADOW } from '../../../FishEgyptQueen';

const SIZE = 400;
/** Her pupils, from the middle of the picture. */
const EYES = [
  [-44, 76],
  [8, 76],
] as const;

export default plainPrefab(() => {
  const shadow = icon('egyptQueen', SIZE);
  shadow.tint = SHADOW;
  const eyes = new Node().add(...EYES.map(([x, y]) => glow(26, '150,255,230', 1).at(x, y))).place({ name: 'eyes' });
  const figure = new Node().add(shadow, eyes).place({ name: 'figure' });
  const tracks = {
    figure: {
      scale: [
        [0.3, 0.5],
        [1.9, 0.95, sineOut],
        [2.4, 1],
      ],
      y: [
        [0.3, -70],
        [1.9, 0, sineOut],
      ],
      opacity: [
        [0.3, 0],
        [1.1, 0.85, sineInOut],
        [2, 0.85],
        [2.4, 0, sineIn],
      ],
    },
    eyes: {
      scaleY: [
        [1.1, 0],
        [1.35, 1, backOut],
      ],
    },
  } as const;
  return moving(new Node().add(figure), tracks, { loop: false });
});
