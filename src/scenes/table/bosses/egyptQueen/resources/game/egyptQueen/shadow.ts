// The desert queen's shadow. It stands before the light above her name, opens its eyes, and comes nearer in her sandstorm.
import { ANNOUNCED } from '#core/fish/coming';
import { backOut, sineIn, sineInOut, sineOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { glow, icon, moving, rays, spin } from '#ui';
import { SHADOW } from '../../../FishEgyptQueen';

const SIZE = 400;
/** Her pupils, from the middle of the picture. */
const EYES = [
  [-44, 76],
  [8, 76],
] as const;

/** Its size above her name. */
const FAR = 0.66;
/** So much higher than the middle of the sea it stands there. */
const ABOVE_NAME = 84;

export default plainPrefab(() => {
  const shadow = icon('egyptQueen', SIZE);
  shadow.tint = SHADOW;
  const eyes = new Node().add(...EYES.map(([x, y]) => glow(26, '150,255,230', 1).at(x, y))).place({ name: 'eyes' });
  const light = moving(rays(SIZE, 16, '#fff2a0 #ffc23d #ff7a3a', 0.9), spin(14));
  const figure = new Node().add(light, shadow, eyes).place({ name: 'figure' });
  const tracks = {
    figure: {
      scale: [
        [0, 0.4],
        [0.5, FAR, sineOut],
        [ANNOUNCED, FAR],
        [ANNOUNCED + 1.9, 0.95, sineInOut],
        [ANNOUNCED + 2.4, 1],
      ],
      y: [
        [0, ABOVE_NAME],
        [ANNOUNCED, ABOVE_NAME],
        [ANNOUNCED + 1.9, 0, sineInOut],
      ],
      opacity: [
        [0, 0],
        [0.35, 1, sineOut],
        [ANNOUNCED + 2, 1],
        [ANNOUNCED + 2.4, 0, sineIn],
      ],
    },
    eyes: {
      scaleY: [
        [0.7, 0],
        [0.95, 1, backOut],
      ],
    },
  } as const;
  return moving(new Node().add(figure), tracks, { loop: false });
});
