// A player as everybody may see him.
import { levelOf } from '../tables/levels';
import { vipLevelOf } from '../tables/vip';
import type { Player } from './player';

/**
 * Copies a player's gold and works out his levels at the moment of the call, so a result kept for
 * later does not follow his gains or losses.
 */
export const userOf = (player: Player) => ({
  userId: player.id,
  nickName: player.name,
  userScore: player.gold,
  topScore: player.saved.topScore,
  vipLevel: vipLevelOf(player),
  faceIcon: player.saved.faceIcon,
  level: { level: levelOf(player.saved.exp).curLevel },
});
