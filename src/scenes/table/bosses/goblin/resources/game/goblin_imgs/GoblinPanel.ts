// The goblin's prize pool, in a narrow line at the upper edge of the table.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { HEIGHT } from '#engine/stage';
import { amount, button, glow, group, moving, pill, pulse, text } from '#ui';
import { headOf } from '#ui/table';
import { GoblinAwardPool } from '../../../GoblinAwardPool';

const SIZE = [364, 40] as const;
/** The lower edge of the bounties, which are above the pool; from the upper edge of the screen. */
const BOUNTIES_END = 92;
/** Between them and the pool: a finger that means the question mark does not touch the bounty. */
const APART = 14;
/** Distance of the pool's middle from the upper edge of the screen. */
const BELOW_EDGE = BOUNTIES_END + APART + SIZE[1] / 2;

export default prefab(GoblinAwardPool, (pool) => {
  const awardLabel = amount(0, 25, { style: 'gold', maxWidth: 150 }).at(68, 0);
  const ground = pill(SIZE, { fill: 'rgba(14,52,20,.86)', line: '#ffd764', lineWidth: 2, radius: 20 });
  const goblin = moving(headOf('goblin', 56), pulse(1.07, 1.4)).at(-156, 0);
  const questionMark = button('green', '?', () => pool.showIntroduce(), [30, 30, 21]).at(162, 0, {
    name: 'questionMark',
  });
  const title = text('goblin_title', 19, { style: 'white', maxWidth: 116 }).at(-67, 0);
  const panel = group(SIZE, ground, glow(42, '255,200,70', 0.6).at(-156, 0), goblin, title, awardLabel, questionMark);
  return { node: new Node().add(panel.at(0, HEIGHT / 2 - BELOW_EDGE)), awardLabel };
});
