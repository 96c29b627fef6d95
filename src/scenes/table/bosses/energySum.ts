// The sum that a boss of the energy room pays to the player: the largest banner, with the boss's figure.

import type { Prize } from '../effects/Prize';
import { type Greatness, type Payer, showSuperWin } from '../effects/SuperWinAnim';

/** For `sum` of a game. It is shown for so many seconds. */
export const energySum =
  (payer: Payer, kind: Greatness, stays: number) =>
  ({ hub, stage, fish }: Prize) =>
    showSuperWin(hub, stage, stays, fish.fishScore, kind, payer);
