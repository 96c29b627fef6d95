// The drill in flight.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { glow, moving, pulse, rays, spin } from '#ui';
import { drill } from '#ui/table';
import { BulletFishFire } from '../../../../BulletFishFire';

const SIZE = 190;

export default prefab(BulletFishFire, () => {
  // a light of its own, since many fish are as golden as the drill; it covers the water, which is too bright to light up
  const light = moving(rays(135, 14, '#ffffff #9fe0ff #3a8aff', 0.9), spin(2));
  const halo = glow(190, '255,255,255', 1);
  halo.glowing = false;
  const cold = new Node().add(halo, light, drill(SIZE));
  const alarm = moving(glow(130, '255,60,30', 1), pulse(1.5, 0.3));
  const hot = new Node().add(alarm, drill(SIZE, true)).place({ active: false });
  return { node: new Node().add(cold, hot), cold, hot };
});
