// The notice that a world boss comes, and the clock that counts down to his arrival.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { HEIGHT, WIDTH } from '#engine/stage';
import { BossCountDown } from '#scenes/table/effects/BossCountDown';
import { amount, group, pill, text } from '#ui';

const SIZE = [430, 54] as const;
/** Distance from the upper edge, so that a bounty or the bar of another boss has room above. */
const BELOW = 122;
/** The clock hangs from the upper edge, between the purse and the cannon at the left. */
const CLOCK = { size: [118, 38], x: 196, below: 24 } as const;

export default prefab(BossCountDown, () => {
  const wordSprite = text('', 22, { style: 'white', maxWidth: 260 }).at(-60, 0);
  const countDownLabel = amount('', 30).at(146, 0);
  const ground = pill(SIZE, { fill: 'rgba(120,10,30,.86)', line: '#ffd764', radius: 26 });
  const board = group(SIZE, ground, wordSprite, countDownLabel).at(0, HEIGHT / 2 - BELOW);
  const clockLabel = amount('', 24).at(18, 0);
  const clock = group(
    CLOCK.size,
    pill(CLOCK.size, { fill: 'rgba(120,10,30,.86)', line: '#ffd764', radius: 19 }),
    clockLabel,
  );
  clock.at(CLOCK.x - WIDTH / 2, HEIGHT / 2 - CLOCK.below, { active: false });
  return { node: new Node().add(board, clock), board, wordSprite, countDownLabel, clock, clockLabel };
});
