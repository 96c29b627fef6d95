// The lamp in flight, with a trail of stars.
import { Node } from '#engine/node';
import { Particles } from '#engine/particles';
import { plainPrefab } from '#engine/prefab';
import { glow, icon } from '#ui';
import { sparkleFace } from '#ui/surfaces';

export default plainPrefab(() => {
  const tail = new Node();
  tail.addComponent(
    new Particles({
      pictures: [sparkleFace('#fff3b0')],
      rate: 60,
      life: [0.3, 0.7],
      x: [-14, 14],
      y: [-14, 14],
      speedX: [-60, 60],
      speedY: [-60, 60],
      scale: [0.3, 0.9],
      spin: [-200, 200],
    }),
  );
  return new Node().add(glow(90, '255,200,90'), tail, icon('lamp', 84));
});
