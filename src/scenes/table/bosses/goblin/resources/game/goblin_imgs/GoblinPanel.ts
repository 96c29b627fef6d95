// The goblin's prize pool, in the upper part of the table.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { HEIGHT } from '#engine/stage';
import { amount, button, glow, group, moving, pill, pulse, text } from '#ui';
import { headOf } from '#ui/table';
import { GoblinAwardPool } from '../../../GoblinAwardPool';

const SIZE = [326, 64] as const;
/** The lower edge of the bounties, which are above the pool; from the upper edge of the screen. */
const BOUNTIES_END = 92;
/** Distance of the pool's middle from the upper edge of the screen. */
const BELOW_EDGE = BOUNTIES_END + 6 + SIZE[1] / 2;

export default prefab(GoblinAwardPool, (pool) => {
  const awardLabel = amount(0, 34, { style: 'gold', maxWidth: 200 }).at(14, -10);
  const ground = pill(SIZE, { fill: 'rgba(14,52,20,.86)', line: '#ffd764', lineWidth: 3, radius: 24 });
  const goblin = moving(headOf('goblin', 80), pulse(1.07, 1.4)).at(-132, 0);
  const questionMark = button('green', '?', () => pool.showIntroduce(), [32, 32, 22]).at(138, 0, {
    name: 'questionMark',
  });
  const title = text('goblin_title', 15, { style: 'white', maxWidth: 190 }).at(14, 17);
  const panel = group(SIZE, ground, glow(60, '255,200,70', 0.6).at(-132, 0), goblin, title, awardLabel, questionMark);
  return { node: new Node().add(panel.at(0, HEIGHT / 2 - BELOW_EDGE)), awardLabel };
});
