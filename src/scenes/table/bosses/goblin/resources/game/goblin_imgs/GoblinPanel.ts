// The goblin's prize pool: a badge as small as the buttons above it. A tap tells its rules.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { SeeThrough } from '#scenes/table/effects/SeeThrough';
import { rimNumber } from '#scenes/table/panel/bubbles';
import { face, group, pressable } from '#ui';
import { plateFace } from '#ui/surfaces';
import { headOf, named } from '#ui/table';
import { GoblinAwardPool, poolInShort } from '../../../GoblinAwardPool';

/** As the plates of the other buttons. */
const PLATE = [56, 56] as const;

export default prefab(GoblinAwardPool, (pool) => {
  const { label, plate } = rimNumber('gold');
  const badge = group(PLATE, face(plateFace(PLATE[0])), headOf('goblin', 58).at(0, 4), plate);
  pressable(badge, () => pool.showIntroduce());
  badge.addComponent(new SeeThrough());
  return {
    node: new Node().add(named(badge, 'goblin_title', { left: PLATE[0] / 2 })),
    awardLabel: label,
    written: poolInShort,
  };
});
