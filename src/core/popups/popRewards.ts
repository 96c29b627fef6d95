// Shows what the player has received.

import { bus } from '#engine/events';
import { stage } from '#engine/stage';
import { ConstantVals } from '../base/ConstantVals';
import { PopLayerManager } from './PopLayerManager';
import { amountsOf, type CongratulationsData } from './rewards';
import { turns } from './turns';
import { ViewConstantVals } from './ViewConstantVals';

export interface RewardLook {
  /** What a task brings besides items, told on a page of its own. */
  task?: string;
  /** Every count counts twice. */
  double?: boolean;
  /** The balances show the amounts already. */
  released?: boolean;
  /** "Exchanged" instead of "received". */
  exchanged?: boolean;
}

/** Shows what the player has received. Balances show it once he has seen it; then `sure` runs. */
export function popCongratulationsLayer(
  items: readonly { id: number; count: number }[],
  sure?: (() => void) | null,
  { task, double, released, exchanged }: RewardLook = {},
) {
  if (stage.sceneName === ConstantVals.LOGINSCENENAME) return; // he has logged out, and nobody else is to read of it
  const awards = items.map(({ id, count }) => [id, count] as const);
  const data: CongratulationsData = [awards, sure, task, double, released, exchanged];
  const show = () => {
    if (!released) bus.emit(ConstantVals.RESERVE_ITEM_ADD, amountsOf(data));
    PopLayerManager.popView(ViewConstantVals.CongratulationsLayer, data);
  };
  if (stage.sceneName === 'Load') turns.open(show);
  else show();
}
