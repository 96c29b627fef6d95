// Animations for things that appear, stay for a moment and disappear by themselves.
import { Animation } from '#engine/clips';
import { backOut, sineIn, sineOut } from '#engine/ease';
import type { Item, Node } from '#engine/node';
import { moving } from '#ui';

/** Seconds in which it pops up. */
const APPEARS = 0.32;

/** Pops up and disappears; `seconds` in all. */
export const passing = <T extends Item>(item: T, seconds: number) =>
  moving(
    item,
    {
      scale: [
        [0, 0.2],
        [APPEARS, 1, backOut],
        [seconds - 0.25, 1],
        [seconds, 0.4],
      ],
      opacity: [
        [0, 0],
        [0.1, 1],
        [seconds - 0.25, 1],
        [seconds, 0],
      ],
    },
    { loop: false },
  );

/** What has popped up like that stays for as long again. */
export function staysOn(node: Node) {
  const clips = node.get(Animation);
  if (clips) clips.time = Math.min(clips.time, APPEARS);
}

/** Flies in from the right, stops long enough to be read, and flies out to the left. */
export const announcing = <T extends Item>(item: T, seconds: number) =>
  moving(
    item,
    {
      x: [
        [0, 900],
        [0.4, 20, sineOut],
        [seconds - 0.4, -20],
        [seconds, -900, sineIn],
      ],
    },
    { loop: false },
  );
