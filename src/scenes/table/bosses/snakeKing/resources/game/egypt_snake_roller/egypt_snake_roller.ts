// The snake king's double wheel. He rises beside it.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { besideWheel } from '#scenes/table/bosses/besideWheel';
import { curtain } from '#scenes/table/bosses/curtain';
import { hurryHint } from '#scenes/table/bosses/hurry';
import { wheelHeart } from '#scenes/table/bosses/wheelHeart';
import { fountain } from '#scenes/table/effects/winnings';
import { moving, rays, spin } from '#ui';
import { wheel } from '#ui/table';
import { SnakeKingRoller } from '../../../SnakeKingRoller';
import { species } from '../../../species';

const RADIUS = 224;
/** With this scale, the wheel fills the screen from top to bottom. */
const WHEEL_SCALE = 1.2;
/** The wheel is on the right of the screen's middle. */
const WHEEL_X = 140;
/** Size of the king: his whole face is beside the wheel. */
const KING = 430;
/** He came from slightly above, in degrees: so the wheel hides his whole tail. */
const CAME = 186;

export default prefab(SnakeKingRoller, (roller) => {
  const dusk = curtain();
  dusk.on('touchend', () => roller.tap());
  const light = moving(rays(700, 20, '#fff2a0 #ffc23d #ff7a3a #8a3df0', 0.75), spin(20));
  const gold = fountain();
  const place = new Node().place({ scale: WHEEL_SCALE });
  const { node: heart, label: hubLabel } = wheelHeart();
  const hint = hurryHint();
  heart.active = hint.active = false;
  const node = new Node().add(dusk, light.at(WHEEL_X, 0), gold.node.at(WHEEL_X, 0));
  const build = (outer: readonly string[], inner: readonly string[]) => {
    const rings = wheel(RADIUS, [outer, inner]);
    rings.hub.add(heart);
    return rings;
  };
  return {
    node: node.add(besideWheel(species.type, KING, CAME), place.at(WHEEL_X, -6), hint),
    place,
    heart,
    hubLabel,
    hint,
    gold,
    build,
  };
});
