// The sum that the thunder bear pays, with the bear above it.
import { Node } from '#engine/node';
import { glow, moving } from '#ui';
import { greatSum } from '../../effects/winnings';

/** Disappears after `lasts` seconds. `company` creates the bear and what surrounds it. */
export const feast = (lasts: number, company: () => readonly Node[]) => ({
  node: moving(
    new Node(),
    {
      opacity: [
        [lasts - 0.3, 1],
        [lasts, 0],
      ],
    },
    { loop: false },
  ),
  feast(sum: number, seconds: number) {
    const above = new Node().add(glow(230, '150,215,255', 0.9), ...company()).at(0, 100);
    return greatSum(sum, { seconds, rolls: true, above });
  },
});
