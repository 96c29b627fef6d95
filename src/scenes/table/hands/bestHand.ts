// The best hand that a player has caught, which this device remembers for each player by himself.
import { ConstantVals } from '../../../core/base/ConstantVals';
import { GameUtil } from '../../../core/player/GameUtil';
import { platform } from '../../../engine/platform';
import type { Card } from './hand';

export interface BestHand {
  /** The card id of `jinhua_conf`. */
  readonly typeID: number;
  readonly Integral: number;
  readonly Colors: readonly Card[];
}

const key = () => `${ConstantVals.SAVE_BOMBARD_GOLDEN_FLOWER_TYPE}_${GameUtil.instance.userInfo.userId}`;

/** Null before the first one. */
export function bestHand(): BestHand | null {
  try {
    return JSON.parse(platform.storage.getItem(key()) ?? 'null');
  } catch {
    return null;
  }
}

/** The later of two equals counts. */
export function recordCardColorAndType(hand: BestHand) {
  if ((bestHand()?.Integral ?? 0) <= hand.Integral) platform.storage.setItem(key(), JSON.stringify(hand));
}
