// The badge above the winner's seat with the thunder bear's gold.
import { Node } from '../../../../../../../engine/node';
import { prefab } from '../../../../../../../engine/prefab';
import { amount, face, glow, moving, rays, spin } from '../../../../../../../ui';
import { character } from '../../../../../../../ui/table';
import { discFace } from '../../../../../effects/badgePieces';
import { passing } from '../../../../../effects/passing';
import { ThunderTurntable } from '../../../ThunderTurntable';

export default prefab(ThunderTurntable, () => {
  const label = amount(0, 44, { style: 'bigWin', maxWidth: 260 }).at(0, -46);
  const light = moving(rays(138, 18, '#ffffff #9fe0ff #4f8dff', 0.85), spin(8));
  const node = new Node().add(glow(120, '150,220,255', 0.8), light, face(discFace('ice')));
  return { node: passing(new Node().add(node.add(character('thunderBear', 112).at(0, 12), label)), 2.8), label };
});
