import { BgLayer } from '#core/popups/BgLayer';
import { prefab } from '#engine/prefab';
import { bubbleStream, group, veil } from '#ui';

export default prefab(BgLayer, () => {
  const bg = veil(0);
  const bubble1 = bubbleStream().place({ active: false });
  const bubble2 = bubbleStream().place({ active: false });
  return { node: group([0, 0], bg, bubble1, bubble2), bg, bubble1, bubble2 };
});
