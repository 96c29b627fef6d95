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
  const embers = moving(rays(150, 14, '#fffbe0 #ffc23d #ff4a1a', 1), spin(1.2));
  const heat = new Node().add(glow(190, '255,110,30', 1), embers).place({ opacity: 0 });
  const tip = moving(glow(62, '255,226,130', 0.9), pulse(1.25, 0.16)).at(0, SIZE * 0.45, { opacity: 0 });
  const body = new Node().add(drill(SIZE), tip);
  return { node: new Node().add(halo, light, heat, body), body, heat, tip };
});
