// The sea of a table with its three depths, and what watches over its catches.
import { Node } from '../../../src/engine/node';
import { prefab } from '../../../src/engine/prefab';
import { HEIGHT, WIDTH } from '../../../src/engine/stage';
import { BombResults } from '../../../src/table/sea/BombResults';
import { CatchReplies } from '../../../src/table/sea/CatchReplies';
import { Drops } from '../../../src/table/sea/Drops';
import { FishLayer } from '../../../src/table/sea/FishLayer';
import { text } from '../../../src/ui';
import './bosses';

/**
 * The component exists before its nodes: `sea` comes in as the argument, and the returned names
 * are the parts it is given.
 */
export default prefab(FishLayer, (sea) => {
  const [smallNode, bigNode, room1Node] = [new Node(), new Node(), new Node()];
  const hideLabel = text('', 20, { style: 'white' }).at(WIDTH / 2, HEIGHT / 2, { z: 300, active: false });
  // room1Node goes in first, then smallNode and bigNode, which is not the order in which they are
  // declared above.
  const node = new Node().place({ name: 'fishLayer' }).add(room1Node, smallNode, bigNode, hideLabel);
  // CatchReplies has to be created before BombResults, which takes the same instance so that both
  // work on one set of catches.
  const catches = node.addComponent(new CatchReplies(sea));
  node.addComponent(new BombResults(sea, catches));
  node.addComponent(new Drops(sea));
  return { node, smallNode, bigNode, room1Node, hideLabel };
});
