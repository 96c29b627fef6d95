// What a seat shows about the bounty: the player's place, and the mark of the winner.
import { prefab } from '#engine/prefab';
import { PrizeMarks } from '#scenes/table/seats/PrizeMarks';
import { glow, group, icon, moving, pill, rays, spin, text } from '#ui';

/** Size of the sign with the player's place. */
const RANK = [166, 36] as const;

export default prefab(PrizeMarks, () => {
  const rankLabel = text('', 20, { style: 'gold', maxWidth: 120 });
  const ground = pill(RANK, { fill: 'rgba(110,26,34,.86)', line: '#ffd764', radius: 16 });
  const rankNode = group(RANK, ground, icon('pirateFlag', 30).at(-61, 0), rankLabel.at(16, 0));
  const shine = moving(rays(70, 14), spin(9));
  const won = text('goldTask_won', 22, { style: 'gold', maxWidth: 150 }).at(0, -38);
  const goldOwnerNode = group([150, 110], shine, glow(52), icon('crown', 66).at(0, 8), won);
  return {
    node: group([0, 0], rankNode.at(0, 170, { active: false }), goldOwnerNode.at(0, 170, { active: false })),
    rankNode,
    rankLabel,
    goldOwnerNode,
  };
});
