// The snake king as he swims, with the two skins over his own.

import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { reticle } from '#scenes/table/resources/game/table/asFish';
import { serpent } from '#ui/table';
import { FishSnakeKing } from '../../../../FishSnakeKing';
import { species } from '../../../../species';

/** The skins from the outermost one to the king's own. */
const SKINS = ['snakeKingMoss', 'snakeKingJade', 'snakeKing'];

export default plainPrefab(() => {
  const { size, pace } = species.look;
  const skins = SKINS.map((skin) => serpent(skin, size, { pace }));
  const body = new Node().add(...skins).place({ name: 'fish' });
  body.setSize(size, size);
  const node = new Node().add(body, reticle(150)).place({ name: 'fish803_r13' });
  node.setSize(size, size);
  node.addComponent(Object.assign(new FishSnakeKing(), { skins }));
  return node;
});
