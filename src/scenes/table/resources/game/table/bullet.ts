// A bullet with its three heads; `Bullet` shows as many as the cannon fires.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Bullet } from '#scenes/table/shots/Bullet';
import { bullet } from '#ui/table';

export default prefab(Bullet, () => {
  const bulletList = [bullet(), bullet(), bullet()];
  return { node: new Node().add(...bulletList).place({ name: 'bullet' }), bulletList };
});
