import { BgLayer } from '../../src/core/popups/BgLayer';
import { prefab } from '../../src/engine/prefab';
import { bubbleStream, group, veil } from '../../src/ui';

export default prefab(BgLayer, () => {
  const bg = veil(0);
  const bubble1 = bubbleStream().place({ z: 10, active: false });
  const bubble2 = bubbleStream().place({ z: 10, active: false });
  return { node: group([0, 0], bg, bubble1, bubble2), bg, bubble1, bubble2 };
});
