// The count-down from three before a match, which `GameScene` lets begin when it is over (`MATCH_BEGINS`).
import { Animation, type Track } from '#engine/clips';
import { backOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { amount } from '#ui';

/** Seconds for each digit. */
const EACH = 0.66;

const shown = (from: number): Track => ({
  scale: [
    [from, 2.4],
    [from + 0.25, 1, backOut],
    [from + EACH, 0.8],
  ],
  opacity: [
    [0, 0],
    [from, 0],
    [from + 0.1, 1],
    [from + EACH - 0.15, 1],
    [from + EACH, 0],
  ],
});

export default plainPrefab(() => {
  const digits = ['3', '2', '1'];
  const node = new Node().add(...digits.map((digit) => amount(digit, 170).place({ name: digit })));
  const tracks = Object.fromEntries(digits.map((digit, i) => [digit, shown(i * EACH)]));
  return node.addComponent(new Animation({ count: { length: digits.length * EACH, tracks } }));
});
