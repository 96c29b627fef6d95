// The snake king's double wheel; he lies around it and watches.
import { Node } from '../../../src/engine/node';
import { prefab } from '../../../src/engine/prefab';
import { curtain } from '../../../src/table/bosses/curtain';
import { SnakeKingRoller } from '../../../src/table/bosses/snakeKing/SnakeKingRoller';
import { floating, moving, rays, spin, text } from '../../../src/ui';
import { character, wheel } from '../../../src/ui/table';

const RADIUS = 222;

export default prefab(SnakeKingRoller, (roller) => {
  const dusk = curtain();
  dusk.on('touchend', () => roller.tap());
  const light = moving(rays(560, 20, '#fff2a0 #ffc23d #ff7a3a #8a3df0', 0.7), spin(20));
  const place = new Node();
  const hubLabel = text('', 32, { style: 'gold', maxWidth: 118 });
  const startLabel = text('boss_startWheel', 34, { style: 'gold', maxWidth: 118 });
  const king = moving(character('snakeKing', 230), floating(10, 2.4));
  const node = new Node().add(dusk, light.at(0, 42), king.at(-390, 30), place.at(0, 42));
  const build = (outer: readonly string[], inner: readonly string[]) => {
    const rings = wheel(RADIUS, [outer, inner]);
    rings.hub.add(hubLabel, startLabel);
    return rings;
  };
  return { node, place, hubLabel, startLabel, build };
});
