// Animations for things that appear, stay for a moment and disappear by themselves.
import { backOut, sineIn, sineOut } from '#engine/ease';
import type { Item } from '#engine/node';
import { moving } from '#ui';

/** Seconds that an announcement takes. */
export const ANNOUNCED = 2.6;

/** Pops up and disappears; `seconds` in all. */
export const passing = <T extends Item>(item: T, seconds: number) =>
  moving(
    item,
    {
      scale: [
        [0, 0.2],
        [0.32, 1, backOut],
        [seconds - 0.3, 1],
        [seconds, 0.1, sineIn],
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
