// The snake king's double wheel. He is coiled around it and looks over its upper edge.

import { Node } from '../../../../../../../engine/node';
import { prefab } from '../../../../../../../engine/prefab';
import { floating, moving, rays, spin, text } from '../../../../../../../ui';
import { character, wheel } from '../../../../../../../ui/table';
import { fountain } from '../../../../../effects/winnings';
import { curtain } from '../../../../curtain';
import { wheelHeart } from '../../../../wheelHeart';
import { SnakeKingRoller } from '../../../SnakeKingRoller';

const RADIUS = 224;
const MIDDLE = -76;

export default prefab(SnakeKingRoller, (roller) => {
  const dusk = curtain();
  dusk.on('touchend', () => roller.tap());
  const light = moving(rays(700, 20, '#fff2a0 #ffc23d #ff7a3a #8a3df0', 0.75), spin(20));
  const gold = fountain();
  const king = moving(character('snakeKingClose', 290), floating(6, 2.4));
  const place = new Node();
  const { node: heart, label: hubLabel } = wheelHeart();
  heart.active = false;
  const startLabel = text('boss_startWheel', 34, { style: 'gold', maxWidth: 118 });
  const node = new Node().add(dusk, light.at(0, MIDDLE), gold.node.at(0, MIDDLE), king.at(-20, 150));
  const build = (outer: readonly string[], inner: readonly string[]) => {
    const rings = wheel(RADIUS, [outer, inner]);
    rings.hub.add(heart, startLabel);
    return rings;
  };
  return { node: node.add(place.at(0, MIDDLE)), place, heart, hubLabel, startLabel, gold, build };
});
