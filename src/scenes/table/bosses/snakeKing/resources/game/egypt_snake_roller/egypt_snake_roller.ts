// The snake king's double wheel. He rears up beside it.

import { sineInOut } from '#engine/ease';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { curtain } from '#scenes/table/bosses/curtain';
import { wheelHeart } from '#scenes/table/bosses/wheelHeart';
import { fountain } from '#scenes/table/effects/winnings';
import { floating, moving, rays, spin, text } from '#ui';
import { character, wheel } from '#ui/table';
import { SnakeKingRoller } from '../../../SnakeKingRoller';

const RADIUS = 224;
/** With this scale, the wheel fills the screen from top to bottom. */
const WHEEL_SCALE = 1.2;
/** The wheel is on the right of the screen's middle. */
const WHEEL_X = 140;
/** The king is on the left of the wheel. */
const KING_X = -290;

export default prefab(SnakeKingRoller, (roller) => {
  const dusk = curtain();
  dusk.on('touchend', () => roller.tap());
  const light = moving(rays(700, 20, '#fff2a0 #ffc23d #ff7a3a #8a3df0', 0.75), spin(20));
  const gold = fountain();
  const king = moving(character('snakeKingClose', 390), {
    ...floating(14, 2.4),
    angle: [
      [0, -4],
      [1.2, 5, sineInOut],
      [2.4, -4, sineInOut],
    ],
  });
  const place = new Node().place({ scale: WHEEL_SCALE });
  const { node: heart, label: hubLabel } = wheelHeart();
  heart.active = false;
  const startLabel = text('boss_startWheel', 34, { style: 'gold', maxWidth: 118 });
  const node = new Node().add(dusk, light.at(WHEEL_X, 0), gold.node.at(WHEEL_X, 0));
  const build = (outer: readonly string[], inner: readonly string[]) => {
    const rings = wheel(RADIUS, [outer, inner]);
    rings.hub.add(heart, startLabel);
    return rings;
  };
  return {
    node: node.add(place.at(WHEEL_X, -6), king.at(KING_X, -10)),
    place,
    heart,
    hubLabel,
    startLabel,
    gold,
    build,
  };
});
