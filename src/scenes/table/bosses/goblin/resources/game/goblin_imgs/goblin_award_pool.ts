// The goblin's prize pool in the hall, on the card of his room.
import { prefab } from '#engine/prefab';
import { amount, group, pill, text } from '#ui';
import { headOf } from '#ui/table';
import { GoblinAwardPool } from '../../../GoblinAwardPool';

const SIZE = [286, 58] as const;

export default prefab(GoblinAwardPool, () => {
  const awardLabel = amount(0, 29, { style: 'gold', maxWidth: 196 }).at(24, -9);
  const ground = pill(SIZE, { fill: 'rgba(14,52,20,.92)', line: '#ffd764', lineWidth: 3, radius: 24 });
  const title = text('goblin_title', 19, { style: 'white', maxWidth: 190 }).at(24, 16);
  return { node: group(SIZE, ground, headOf('goblin', 76).at(-112, 2), title, awardLabel), awardLabel };
});
