// The first steps of the tour, which lead the newcomer to his starting gifts.

import { FINISHED } from '#core/player/guide';
import { PlayerData } from '#core/player/PlayerData';
import { type GuideStep, guideEventTrigger } from '../guide/guideEvents';

/** The step after the gifts. Players who have come that far need no help with the chest. */
const AT_THE_TABLE = 3;

/** Shows a step that points at what the newcomer has to touch, if he is still at the beginning of the tour. */
export function showFirstStep(step: GuideStep) {
  const current = PlayerData.getGuideId();
  if (current !== FINISHED && current <= AT_THE_TABLE) guideEventTrigger(step);
}
