// The board that counts down to the arrival of a world boss.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { HEIGHT } from '#engine/stage';
import { amount, group, pill, text } from '#ui';
import { BossCountDown } from '../../../BossCountDown';

const SIZE = [430, 54] as const;
/** Distance from the upper edge, so that a bounty has room above. */
const BELOW = 122;

export default prefab(BossCountDown, () => {
  const wordSprite = text('', 22, { style: 'white', maxWidth: 260 }).at(-60, 0);
  const countDownLabel = amount('', 30).at(146, 0);
  const ground = pill(SIZE, { fill: 'rgba(120,10,30,.86)', line: '#ffd764', radius: 26 });
  const board = group(SIZE, ground, wordSprite, countDownLabel).at(0, HEIGHT / 2 - BELOW);
  return { node: new Node().add(board), wordSprite, countDownLabel };
});
