// The prize of a match of eight, which is shown in the hall before it flies into the bag.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { amount, dusk, moving, rays, spin } from '#ui';

export default plainPrefab(() => {
  const light = moving(rays(170, undefined, undefined, 0.7), spin(18));
  const icon = new Sprite(undefined, [120, 120]).place({ name: 'icon_01' });
  icon.put(amount('', 40).at(0, -82, { name: 'label' }));
  return new Node().add(dusk(1100, 460).place({ name: 'bg' }), light.at(0, 100), icon);
});
