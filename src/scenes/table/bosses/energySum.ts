// The sum that a boss of the energy room pays to the player: the largest banner, with the boss's figure.
import type { Prize } from '../effects/Prize';
import { showSuperWin } from '../effects/SuperWinAnim';
import { type CaughtFish, madeOf } from '../sea/caught';
import { gladFigure } from './greatFigure';

interface Look {
  /** Seconds for which the sum is shown. */
  readonly stays: number;
  /** How the sum was made. */
  readonly formula?: (fish: CaughtFish) => string;
}

/** For `sum` of a game. */
export const energySum =
  ({ stays, formula = madeOf }: Look) =>
  ({ hub, stage, fish }: Prize) =>
    showSuperWin(hub, stage, stays, fish.fishScore, {
      figure: gladFigure(fish.fishType),
      formula: formula(fish),
      times: fish.fishDeadMultiple,
    });
