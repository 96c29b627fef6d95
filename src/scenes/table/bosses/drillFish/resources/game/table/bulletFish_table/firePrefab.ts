// The drill in flight.
import { Node } from '../../../../../../../../engine/node';
import { prefab } from '../../../../../../../../engine/prefab';
import { glow, moving, pulse } from '../../../../../../../../ui';
import { drill } from '../../../../../../../../ui/table';
import { BulletFishFire } from '../../../../BulletFishFire';

const SIZE = 190;

export default prefab(BulletFishFire, () => {
  const cold = drill(SIZE);
  const alarm = moving(glow(130, '255,60,30', 1), pulse(1.5, 0.3));
  const hot = new Node().add(alarm, drill(SIZE, true)).place({ active: false });
  return { node: new Node().add(cold, hot), cold, hot };
});
