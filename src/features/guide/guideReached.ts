import { FINISHED } from '#core/player/guide';
import { PlayerData } from '#core/player/PlayerData';

/** Whether the player has reached that step of the tour, or has finished it. */
export function guideReached(from: number) {
  const step = Number(PlayerData.getGuideData()?.id ?? 0);
  return step === FINISHED || step >= from;
}
