import { PlayerData } from '../../core/player/PlayerData';

const OVER = -1;

/** Whether the tour has come to that step, or is over. */
export function guideReached(from: number) {
  const step = Number(PlayerData.getGuideData()?.id ?? 0);
  return step === OVER || step >= from;
}
