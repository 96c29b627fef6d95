// The sea of a table: three layers for fish, and the components that handle catches.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { HEIGHT, WIDTH } from '#engine/stage';
import { BombResults } from '#scenes/table/sea/BombResults';
import { CatchReplies } from '#scenes/table/sea/CatchReplies';
import { Drops } from '#scenes/table/sea/Drops';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { text } from '#ui';
import './bosses';

export default prefab(FishLayer, (sea) => {
  const [smallNode, bigNode, room1Node] = [new Node(), new Node(), new Node()];
  const hideLabel = text('', 20, { style: 'white' }).at(WIDTH / 2, HEIGHT / 2, { z: 300, active: false });
  const node = new Node().place({ name: 'fishLayer' }).add(room1Node, smallNode, bigNode, hideLabel);
  const catches = node.addComponent(new CatchReplies(sea));
  node.addComponent(new BombResults(sea, catches));
  node.addComponent(new Drops(sea));
  return { node, smallNode, bigNode, room1Node, hideLabel };
});
