// A warhead that has been fired: it flies upwards, before its own fire.
import { Node } from '../../../../engine/node';
import { prefab } from '../../../../engine/prefab';
import { glow, icon, moving, pulse } from '../../../../ui';
import { NormalBullet } from '../../../shots/Missile';
import { uprightWarhead } from './bombMarks';

export default prefab(NormalBullet, () => {
  const warhead = uprightWarhead(84);
  const fire = moving(icon('fire', 62).at(0, -48, { angle: 180 }), pulse(1.3, 0.12));
  return { node: new Node().add(glow(70, '255,150,50', 0.9).at(0, -44), fire, warhead), warhead };
});
