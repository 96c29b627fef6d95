// A bullet with its three heads; `Bullet` shows as many as the cannon fires.

import { Node } from '../../../../../engine/node';
import { prefab } from '../../../../../engine/prefab';
import { bullet } from '../../../../../ui/table';
import { Bullet } from '../../../shots/Bullet';

export default prefab(Bullet, () => {
  const bulletList = [bullet(), bullet(), bullet()];
  return { node: new Node().add(...bulletList).place({ name: 'bullet' }), bulletList };
});
