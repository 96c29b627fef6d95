// The queen falls to pieces: stones break off from top to bottom, in clouds of sand.
import { sineIn } from '#engine/ease';
import { call, delay, fadeIn, leave, moveBy, parallel, rotateBy, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { icon } from '#ui';
import { explosion } from '#ui/table';

const STONES = 26;
const CLOUDS = 6;
/** Stones break off up to so far from her middle: to each side, and up and down. */
const REACH = { x: 85, y: 100 };

export function crumble({ parent, x, y, zIndex: z }: Node, seconds: number) {
  /** At random, from -reach to reach. */
  const any = (reach: number) => (platform.random() * 2 - 1) * reach;
  /** Calls `make` for each piece, beginning at the top: with its height, and the seconds until it breaks off. */
  const each = (count: number, make: (up: number, waits: number) => void) => {
    for (let i = 0; i < count; i++) make(REACH.y * (1 - (2 * i) / (count - 1)), (seconds * i) / count);
  };
  each(STONES, (up, waits) => {
    const stone = parent!.put(icon('rock', 22 + platform.random() * 34));
    stone.at(x + any(REACH.x), y + up + any(30), { z: z + 1, opacity: 0 });
    const falls = parallel(moveBy(0.9, any(90), -420, sineIn), rotateBy(0.9, any(400)));
    stone.run(sequence(delay(waits * (0.7 + platform.random() * 0.5)), fadeIn(0.04), falls, leave()));
  });
  each(CLOUDS, (up, waits) => {
    const cloud = call(() => parent!.put(explosion(80, 'sand')).at(x + any(REACH.x * 0.5), y + up, { z: z + 2 }));
    parent!.run(sequence(delay(waits), cloud));
  });
}
