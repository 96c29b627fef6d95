// The sum that a boss of the energy room pays to the player: the largest banner, with the boss's figure.

import type { Prize } from '../effects/Prize';
import { showSuperWin } from '../effects/SuperWinAnim';

/** For `sum` of a game. */
export const energySum =
  (...[kind, look]: [kind: Parameters<typeof showSuperWin>[2], look: Parameters<typeof showSuperWin>[3]]) =>
  ({ hub, fish }: Prize) =>
    showSuperWin(hub, fish.fishScore, kind, look);
