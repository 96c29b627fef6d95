// The queen falls to pieces: stones break off from top to bottom, and sand blows away.
import { quadOut, sineIn } from '../../../../engine/ease';
import {
  delay,
  fadeIn,
  fadeOut,
  leave,
  moveBy,
  parallel,
  rotateBy,
  scaleTo,
  sequence,
} from '../../../../engine/motion';
import type { Node } from '../../../../engine/node';
import { platform } from '../../../../engine/platform';
import { glow, icon } from '../../../../ui';

const [STONES, CLOUDS] = [24, 18];
const SAND = '196,140,70';
/** Greatest distance from the middle at which stones break off. */
const [WIDE, HIGH] = [90, 110];

export function crumble({ parent, x, y, zIndex: z }: Node, seconds: number) {
  const any = (reach: number) => (platform.random() * 2 - 1) * reach;
  /** Calls `make` for each piece, beginning at the top. */
  const each = (count: number, make: (up: number, waits: number) => void) => {
    for (let i = 0; i < count; i++) make(HIGH * (1 - (2 * i) / (count - 1)), (seconds * i) / count);
  };
  each(CLOUDS, (up, waits) => {
    const cloud = parent!
      .put(glow(120, SAND, 0.95))
      .at(x + any(WIDE * 0.6), y + up, { z: z + 1, opacity: 0, scale: 0.4 });
    cloud.glowing = false;
    const blows = parallel(moveBy(0.9, -150 + any(50), 50 + any(30), quadOut), scaleTo(0.9, 1.5));
    cloud.run(sequence(delay(waits), parallel(blows, sequence(fadeIn(0.15), delay(0.2), fadeOut(0.55))), leave()));
  });
  each(STONES, (up, waits) => {
    const stone = parent!
      .put(icon('rock', 26 + platform.random() * 34))
      .at(x + any(WIDE), y + up, { z: z + 1, opacity: 0 });
    const falls = parallel(moveBy(0.9, any(70), -380, sineIn), rotateBy(0.9, any(400)));
    stone.run(sequence(delay(waits), fadeIn(0.04), falls, leave()));
  });
}
