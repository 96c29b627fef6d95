// The snake king as he swims, with the two skins over his own.

import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { moving, pulse } from '#ui';
import { serpent, targetRing } from '#ui/table';
import { FishSnakeKing } from '../../../../FishSnakeKing';
import { species } from '../../../../species';

/** The skins from the outermost one to the king's own. */
const SKINS = ['snakeKingMoss', 'snakeKingJade', 'snakeKing'];

export default plainPrefab(() => {
  const { size, pace } = species.look;
  const skins = SKINS.map((skin) => serpent(skin, size, { pace }));
  const body = new Node().add(...skins).place({ name: 'fish' });
  body.setSize(size, size);
  const reticle = moving(targetRing(150), pulse(1.12, 0.8)).place({ name: 'lock_reticle_1', active: false });
  const node = new Node().add(body, reticle).place({ name: 'fish803_r13' });
  node.setSize(size, size);
  node.addComponent(Object.assign(new FishSnakeKing(), { skins }));
  return node;
});
