// What a seat shows about the bounty: the player's place, and the mark of the winner.
import { prefab } from '../../../../../engine/prefab';
import { glow, group, icon, moving, rays, spin, text } from '../../../../../ui';
import { PrizeMarks } from '../../../seats/PrizeMarks';

export default prefab(PrizeMarks, () => {
  const rankNode = text('', 30, { style: 'banner' }).at(0, 170, { active: false });
  const shine = moving(rays(70, 14), spin(9));
  const won = text('goldTask_won', 22, { style: 'gold', maxWidth: 150 }).at(0, -38);
  const goldOwnerNode = group([150, 110], shine, glow(52), icon('crown', 66).at(0, 8), won);
  return { node: group([0, 0], rankNode, goldOwnerNode.at(0, 170, { active: false })), rankNode, goldOwnerNode };
});
