// Steps of the guide through the bag's windows: each is shown once.

import { PlayerData } from '../../core/player/PlayerData';
import { moduleEventClose, moduleEventTrigger } from '../guide/guideEvents';

/** `then` runs when the player has followed the step. */
export function teach(id: number, then?: () => void) {
  if (!PlayerData.checkModuleGuideById(id)) return;
  const goFunc = () => {
    moduleEventClose(id);
    then?.();
  };
  moduleEventTrigger({ id, goFunc });
}
