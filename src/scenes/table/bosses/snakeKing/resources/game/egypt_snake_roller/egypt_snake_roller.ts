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
/** The wheel fills the screen from top to bottom; its middle, and that of the king. */
const LARGER = 1.2;
const MIDDLE = 140;
const KING = -290;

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
  const place = new Node().place({ scale: LARGER });
  const { node: heart, label: hubLabel } = wheelHeart();
  heart.active = false;
  const startLabel = text('boss_startWheel', 34, { style: 'gold', maxWidth: 118 });
  const node = new Node().add(dusk, light.at(MIDDLE, 0), gold.node.at(MIDDLE, 0));
  const build = (outer: readonly string[], inner: readonly string[]) => {
    const rings = wheel(RADIUS, [outer, inner]);
    rings.hub.add(heart, startLabel);
    return rings;
  };
  return { node: node.add(place.at(MIDDLE, -6), king.at(KING, -10)), place, heart, hubLabel, startLabel, gold, build };
});
