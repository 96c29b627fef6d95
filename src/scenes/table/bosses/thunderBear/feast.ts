// The sum that the thunder bear pays, with the laughing bear above it.
import { Node } from '#engine/node';
import { glow, livingIn } from '#ui';
import { greatSum } from '../../effects/winnings';

/** `company` creates the bear and what surrounds it. */
export const feast =
  (company: () => readonly Node[]) => (sum: number, seconds: number, below?: string, times?: number) => {
    const bear = new Node().add(glow(230, '150,215,255', 0.9), ...company()).at(0, 100);
    livingIn(bear, (it) => it.triumph?.());
    return greatSum(sum, { seconds, figure: new Node().add(bear), below }, times);
  };
