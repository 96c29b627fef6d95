// Players gain experience, rise by levels, and get a pack with each.
import { ClientCmd } from '#core/proto/ClientCmd';
import { LevelUpSourceType } from '#core/proto/enums';
import { changes, type Items, itemList } from '../tables/amounts';
import { levelAwards, levelGifts, levelOf } from '../tables/levels';
import type { Player } from './player';
import type { World } from './world';

/** Adds experience. Each level reached gives what its pack holds; the player is told at once. */
export function gainExp(player: Player, amount: number, world: World, sourceType = LevelUpSourceType.Normal_FishDie) {
  const before = levelOf(player.saved.exp).curLevel;
  player.saved.exp += amount;
  const level = levelOf(player.saved.exp);
  const session = world.sessionOf(player);
  session?.push(ClientCmd.GAME_SERVER_LEVEL_EXP_REFRSH, level);
  if (level.curLevel === before) return;

  const reached = Array.from({ length: level.curLevel - before }, (_, i) => before + 1 + i);
  const gains = changes(reached.flatMap(levelAwards));
  // all packs up to this level are opened at once, those included that were inside another
  for (const pack of levelGifts(level.curLevel)) gains[pack] = -player.count(pack);
  const awards: Items = Object.entries(gains)
    .map(([id, count]) => [Number(id), count] as const)
    .filter(([, count]) => count > 0);
  const tr = player.trade(gains);
  session?.push(ClientCmd.GAME_SERVER_LEVEL_UP, {
    userid: player.id,
    newLevel: level.curLevel,
    sourceType,
    awards: itemList(awards),
    gold: player.gold,
    tr,
  });
  // the others see it on his card
  const { table, seat } = session?.place ?? {};
  table?.tell(ClientCmd.GAME_SERVER_LEVEL_UP, { userid: player.id, newLevel: level.curLevel, sourceType }, seat);
}
