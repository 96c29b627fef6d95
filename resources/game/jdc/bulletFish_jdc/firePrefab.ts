// The drill in flight.
import { Node } from '../../../../src/engine/node';
import { prefab } from '../../../../src/engine/prefab';
import { BulletFishFire } from '../../../../src/table/bosses/drillFish/BulletFishFire';
import { glow, moving, pulse } from '../../../../src/ui';
import { drill } from '../../../../src/ui/table';

const SIZE = 190;

export default prefab(BulletFishFire, () => {
  const cold = drill(SIZE);
  const alarm = moving(glow(130, '255,60,30', 1), pulse(1.5, 0.3));
  const hot = new Node().add(alarm, drill(SIZE, true)).place({ active: false });
  return { node: new Node().add(cold, hot), cold, hot };
});
