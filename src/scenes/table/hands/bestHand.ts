// Stores the best hand of cards that a player has caught, on this device and for each player separately.

import { StorageKeys } from '#core/base/StorageKeys';
import { PlayerData } from '#core/player/PlayerData';
import { platform } from '#engine/platform';
import type { Card } from './hand';

export interface BestHand {
  /** Id in the table `jinhua_conf`. */
  readonly typeID: number;
  readonly Integral: number;
  readonly Colors: readonly Card[];
}

const key = () => `${StorageKeys.SAVE_BOMBARD_GOLDEN_FLOWER_TYPE}_${PlayerData.userId}`;

/** Null if the player has none yet. */
export function bestHand(): BestHand | null {
  try {
    return JSON.parse(platform.storage.getItem(key()) ?? 'null');
  } catch {
    return null;
  }
}

/** Stores the hand if it is at least as good as the best one so far. */
export function recordCardColorAndType(hand: BestHand) {
  if ((bestHand()?.Integral ?? 0) <= hand.Integral) platform.storage.setItem(key(), JSON.stringify(hand));
}
