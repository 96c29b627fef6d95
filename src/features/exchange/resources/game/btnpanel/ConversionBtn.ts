import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { glow, glowing, markDot, moving, pulse } from '#ui';
import { ConversionBtn } from '../../../energy/ConversionBtn';

// Has no size of its own: it lies on the panel's button, which takes the touches.
export default prefab(ConversionBtn, () => {
  const mark = new Node().add(
    moving(glow(44, '255,140,235', 0.8), glowing(1.2)).at(0, 6),
    moving(markDot(), pulse(1.15, 0.9)).at(22, 24),
  );
  return { node: new Node().add(mark), mark };
});
