// The goblin's prize pool: a badge as small as the buttons above it. A tap tells its rules.
import { cutWan } from '#core/base/amounts';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { SeeThrough } from '#scenes/table/effects/SeeThrough';
import { rimNumber } from '#scenes/table/panel/bubbles';
import { face, group, pressable } from '#ui';
import { plateFace } from '#ui/surfaces';
import { headOf, named } from '#ui/table';
import { GoblinAwardPool } from '../../../GoblinAwardPool';

/** As the plates of the other buttons. */
const PLATE = [56, 56] as const;

/** Three digits fit below the face. They are rounded down: nobody finds less than he was promised. */
function written(pool: number) {
  const step = 10 ** Math.max(0, String(pool).length - 3);
  return String(cutWan(Math.floor(pool / step) * step));
}

export default prefab(GoblinAwardPool, (pool) => {
  const { label, plate } = rimNumber('gold');
  const badge = group(PLATE, face(plateFace(PLATE[0])), headOf('goblin', 58).at(0, 4), plate);
  pressable(badge, () => pool.showIntroduce());
  badge.addComponent(new SeeThrough());
  return {
    node: new Node().add(named(badge, 'goblin_title', { left: PLATE[0] / 2 })),
    awardLabel: label,
    written,
  };
});
