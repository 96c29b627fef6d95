// Steps of the guide that explain the bag's windows, each shown once.

import { PlayerData } from '#core/player/PlayerData';
import { moduleEventClose, moduleEventTrigger } from '../guide/guideEvents';

/** Shows a step. `then` runs when the player has followed it. */
export function teach(id: number, then?: () => void) {
  if (!PlayerData.checkModuleGuideById(id)) return;
  const goFunc = () => {
    moduleEventClose(id);
    then?.();
  };
  moduleEventTrigger({ id, goFunc });
}
