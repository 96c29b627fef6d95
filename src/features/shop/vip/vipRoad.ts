// How much is missing to the player's next VIP level.
import { TOP_LEVEL } from '#core/items/Vip';
import { VipManager } from '#core/items/VipManager';
import { PlayerData } from '#core/player/PlayerData';

export interface VipRoad {
  readonly level: number;
  /** How much the player has, how much the next level takes, and how much is missing. */
  readonly have: number;
  readonly need: number;
  readonly missing: number;
}

/**
 * Undefined at the highest level. Either points or money is enough for a level, so this tells the one of which less is missing.
 */
export function vipRoad(): VipRoad | undefined {
  const level = PlayerData.getVipLevel();
  if (level >= TOP_LEVEL) return undefined;
  const ways = [
    [PlayerData.getPayPointSum(), VipManager.getVipPoints(level + 1)],
    [PlayerData.getPayAmountSum(), VipManager.getVipExp(level + 1)],
  ] as const;
  const [have, need] = ways.reduce((best, way) => (way[1] - way[0] < best[1] - best[0] ? way : best));
  return { level, have, need, missing: Math.max(0, need - have) };
}
