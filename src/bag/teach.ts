// Steps of the guide through the bag's windows: each is shown once.
import { moduleEventClose, moduleEventTrigger } from '../guide/guideEvents';
import { PlayerData } from '../player/PlayerData';

/** `then` runs when the player has followed the step. */
export function teach(id: number, then?: () => void) {
  if (!PlayerData.checkModuleGuideById(id)) return;
  const goFunc = () => {
    moduleEventClose(id);
    then?.();
  };
  moduleEventTrigger({ id, goFunc });
}
