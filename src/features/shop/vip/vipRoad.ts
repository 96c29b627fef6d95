// How much is missing to the player's next VIP level.
import { TOP_LEVEL } from '#core/items/Vip';
import { VipManager } from '#core/items/VipManager';
import { PlayerData } from '#core/player/PlayerData';

export interface VipRoad {
  readonly level: number;
  /** How many recharge points the player has, how many the next level takes, and how many are missing. */
  readonly have: number;
  readonly need: number;
  readonly missing: number;
}

/** Undefined at the highest level. */
export function vipRoad(): VipRoad | undefined {
  const level = PlayerData.getVipLevel();
  if (level >= TOP_LEVEL) return undefined;
  const [have, need] = [PlayerData.getPayPointSum(), VipManager.getVipPoints(level + 1)];
  return { level, have, need, missing: need - have };
}
