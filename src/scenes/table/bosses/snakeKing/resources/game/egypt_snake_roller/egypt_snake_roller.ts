// The snake king's double wheel. He rises beside it.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { besideWheel } from '#scenes/table/bosses/besideWheel';
import { curtain } from '#scenes/table/bosses/curtain';
import { MIDDLE, RADIUS, wheelRule } from '#scenes/table/bosses/doubleWheel';
import { wheelHeart } from '#scenes/table/bosses/wheelHeart';
import { fountain } from '#scenes/table/effects/winnings';
import { button, group, moving, pulse, rays, spin } from '#ui';
import { wheel } from '#ui/table';
import { SnakeKingRoller } from '../../../SnakeKingRoller';
import { species } from '../../../species';

/** Size of the king: his whole face is beside the wheel. */
const KING = 430;
/** He came from slightly above, in degrees: so the wheel hides the end of him. */
const CAME = 186;
/** Beyond the middle of the wheel nothing is seen of him: the tip of his tail would come and go below it. So far aside he is. */
const HALF = 1400;

export default prefab(SnakeKingRoller, (game) => {
  const startBtn = button('yellow', 'boss_startWheel', () => game.startBtnClick(), [140, 70, 34]);
  const { node: heart, label: hubLabel } = wheelHeart();
  const hub = new Node().add(
    new Node().add(heart.place({ active: false })).place({ scale: 1.2 }),
    moving(new Node().add(startBtn), pulse(1.08, 0.7)),
  );
  const light = moving(rays(700, 20, '#fff2a0 #ffc23d #ff7a3a #8a3df0', 0.75), spin(20));
  const { plate, label } = wheelRule('rgba(60,10,70,.92)');
  const gold = fountain();
  const place = new Node();
  const node = new Node().add(curtain(), light.at(...MIDDLE), gold.at(...MIDDLE));
  const build = (outer: readonly number[], inner: readonly number[]) => {
    const rings = wheel(RADIUS, [outer, inner]);
    rings.hub.add(hub);
    return rings;
  };
  const king = besideWheel(species.type, KING, CAME);
  const middle = MIDDLE[0] - HALF / 2;
  const half = group([HALF, HALF], new Node().add(king).at(-middle, 0)).at(middle, 0);
  half.clips = true;
  const blows = new Node();
  node.add(half, place.at(...MIDDLE), blows, plate);
  return { node, king, blows, place, startBtn, heart, hubLabel, label, gold, build };
});
