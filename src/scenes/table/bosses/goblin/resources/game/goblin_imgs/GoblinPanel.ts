// The goblin's prize pool: a badge as small as the buttons above it. A tap tells its rules.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { amount, face, group, pill, pressable } from '#ui';
import { plateFace } from '#ui/surfaces';
import { headOf, named } from '#ui/table';
import { GoblinAwardPool } from '../../../GoblinAwardPool';

const SIZE = [104, 66] as const;
/** The line with the number, at the lower edge. */
const LINE = [SIZE[0], 26] as const;
/** The goblin's face stands on the plate of a button. */
const PLATE = 56;

export default prefab(GoblinAwardPool, (pool) => {
  const awardLabel = amount(0, 18, { style: 'gold', maxWidth: 92 }).at(0, -20);
  const ground = pill(LINE, { fill: 'rgba(14,52,20,.86)', line: '#ffd764', lineWidth: 1.5, radius: 13 }).at(0, -20);
  const plate = group([PLATE, PLATE], face(plateFace(PLATE))).at(0, 9);
  const badge = group(SIZE, plate, headOf('goblin', 58).at(0, 13), ground, awardLabel);
  pressable(badge, () => pool.showIntroduce());
  return { node: new Node().add(named(badge, 'goblin_title', { left: SIZE[0] / 2 })), awardLabel };
});
