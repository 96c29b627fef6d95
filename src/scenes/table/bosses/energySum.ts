// The sum that a boss of the energy room pays to the player: the largest banner, with the boss's figure.
import type { PictureName } from '#ui';
import { character } from '#ui/table';
import type { Prize } from '../effects/Prize';
import { showSuperWin } from '../effects/SuperWinAnim';
import { type CaughtFish, madeOf } from '../sea/caught';

interface Look {
  readonly figure: PictureName;
  /** Seconds for which the sum is shown. */
  readonly stays: number;
  /** How the sum was made. */
  readonly formula?: (fish: CaughtFish) => string;
}

/** For `sum` of a game. */
export const energySum =
  ({ figure, stays, formula = madeOf }: Look) =>
  ({ hub, stage, fish }: Prize) =>
    showSuperWin(hub, stage, stays, fish.fishScore, {
      figure: character(figure, 250),
      formula: formula(fish),
      times: fish.fishDeadMultiple,
    });
