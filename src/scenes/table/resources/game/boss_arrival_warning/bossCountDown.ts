// The notice that a world boss comes, and the clock that counts down to his arrival.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { HEIGHT, WIDTH } from '#engine/stage';
import { BossCountDown } from '#scenes/table/effects/BossCountDown';
import { amount, group, pill, text } from '#ui';

const SIZE = [430, 54] as const;
/** Distance from the upper edge, so that a bounty or the bar of another boss has room above. */
const BELOW = 122;
/** The clock hangs below the purse at the upper left, beside the buttons. */
const CLOCK = { size: [148, 50], x: 154, below: 97 } as const;
/** Middle and width of its words and of the time below them, beside the boss. */
const BESIDE = { x: 22, maxWidth: 92 } as const;

export default prefab(BossCountDown, () => {
  const wordSprite = text('', 22, { style: 'white', maxWidth: 260 }).at(-60, 0);
  const countDownLabel = amount('', 30).at(146, 0);
  const ground = pill(SIZE, { fill: 'rgba(120,10,30,.86)', line: '#ffd764', radius: 26 });
  const board = group(SIZE, ground, wordSprite, countDownLabel).at(0, HEIGHT / 2 - BELOW);
  const clockWords = text('boss_arrivesIn', 20, { style: 'white', maxWidth: BESIDE.maxWidth }).at(BESIDE.x, 11);
  const clockLabel = amount('', 24).at(BESIDE.x, -11);
  const clock = group(
    CLOCK.size,
    pill(CLOCK.size, { fill: 'rgba(120,10,30,.86)', line: '#ffd764', radius: 19 }),
    clockWords,
    clockLabel,
  );
  clock.at(CLOCK.x - WIDTH / 2, HEIGHT / 2 - CLOCK.below, { active: false });
  return { node: new Node().add(board, clock), board, wordSprite, countDownLabel, clock, clockLabel };
});
