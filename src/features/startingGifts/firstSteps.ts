// The tour begins with the starting gifts.

import { PlayerData } from '../../core/player/PlayerData';
import { type GuideStep, guideEventTrigger } from '../guide/guideEvents';

const OVER = -1;
/** The step that follows the gifts; whoever is further on needs no pointing at them. */
const AT_THE_TABLE = 3;

/** Points at what is to be touched, if the player is still at the beginning of the tour. */
export function showFirstStep(step: GuideStep) {
  const current = PlayerData.getGuideId();
  if (current !== OVER && current <= AT_THE_TABLE) guideEventTrigger(step);
}
