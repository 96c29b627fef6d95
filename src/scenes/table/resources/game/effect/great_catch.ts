// Celebrates a large catch: light and confetti burst out behind the number, and disappear before they hide other fish.
import { backOut, quadOut, sineIn } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { glow, moving, rays } from '#ui';
import { shower } from '#ui/table';

/** Seconds until the light has gone. */
const LIGHT = 1.6;
/** Seconds until the last confetti has fallen. */
const PAPER = 2.8;
/** Pieces of confetti. */
const SHEETS = 26;

export default plainPrefab(() => {
  const paper = shower({ what: 'confetti', rate: 0, fountain: true });
  paper.burst(SHEETS);
  const light = new Node().add(glow(170, '255,190,70', 0.8), rays(200, 18, '#fff2a0 #ffc23d #ff7a3a', 0.8));
  return moving(
    new Node().add(light.place({ name: 'light' }), paper),
    {
      light: {
        scale: [
          [0, 0.2],
          [0.3, 1, backOut],
          [LIGHT - 0.4, 1.05],
          [LIGHT, 0.6, sineIn],
        ],
        angle: [
          [0, 0],
          [LIGHT, -70, quadOut],
        ],
        opacity: [
          [0, 0],
          [0.08, 1],
          [LIGHT - 0.4, 1],
          [LIGHT, 0],
        ],
      },
    },
    { loop: false, length: PAPER },
  );
});
