// Where nets fly open, between the fish and the seats.
import { Node } from '../../../src/engine/node';
import { prefab } from '../../../src/engine/prefab';
import { HEIGHT, WIDTH } from '../../../src/engine/stage';
import { NetLayer } from '../../../src/game/jdc/effectLayer/NetLayer';

export default prefab(NetLayer, () => {
  const node = new Node().at(-WIDTH / 2, -HEIGHT / 2, { name: 'netLayer' });
  node.setAnchor(0, 0);
  node.setSize(WIDTH, HEIGHT);
  return { node };
});
