// How far the player is on his way to the next VIP level.
import { TOP_LEVEL } from '../../../core/items/Vip';
import { VipManager } from '../../../core/items/VipManager';
import { PlayerData } from '../../../core/player/PlayerData';

export interface VipRoad {
  readonly level: number;
  /** What counts, what the next level takes, and what is still missing. */
  readonly have: number;
  readonly need: number;
  readonly missing: number;
}

/** Nothing at the top. Points and money both open a level: what counts is the one that has less left to go. */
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
