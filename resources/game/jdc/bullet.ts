import { Node } from '../../../src/engine/node';
import { prefab } from '../../../src/engine/prefab';
import { Bullet } from '../../../src/table/shots/Bullet';
import { bullet } from '../../../src/ui/table';

export default prefab(Bullet, () => {
  const bulletList = [bullet(), bullet(), bullet()];
  return { node: new Node().add(...bulletList).place({ name: 'bullet' }), bulletList };
});
