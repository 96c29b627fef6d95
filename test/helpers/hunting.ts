// Brings a fish to a table, and lets a player shoot at it until he has caught it.

import { tracksFor } from '#core/fish/tracks/index';
import { AT_SEATS, WORLD_BOSSES } from '#server/sea/plan';
import { seaOf } from '#server/sea/sea';
import { worldBossOf } from '#server/sea/worldBoss';
import { PIRANHA } from '#server/tables/skills';
import { comeBack, type Game, placeOf, server } from './fourGames';

/** The actions of a player, one for each frame. */
export type Script = Generator<void, void, void>;

let lastId = 500_000_000;

/** Adds a fish to the player's table, as if it had come a few seconds ago, and returns its id. */
export function bring(fishType: number, game: Game) {
  const { table, seat } = placeOf(game)!;
  const sea = seaOf(table, server.world);
  if (WORLD_BOSSES.has(fishType)) {
    const boss = worldBossOf(server.world, table.roomType)!;
    Object.assign(boss, { comes: Date.now() - 8000, kept: { health: 1, shots: {} } });
    return (boss as unknown as { mainId: number }).mainId;
  }
  const host = (iFishType: number) => {
    sea.host(++lastId, { iFishType, bornTime: Date.now() - 8000, iTrackOrScriptID: tracksFor(iFishType)[0]! }, {});
    return lastId;
  };
  if (!AT_SEATS[fishType]) return host(fishType);
  if (!sea.hasPiranha) host(PIRANHA); // piranhas come only together with the great one
  return sea.bring({ iFishType: fishType, position: seat.chairId * 10 });
}

/**
 * The frames in which the fish has to appear. If it doesn't, because a boss has just driven all fish away, it is brought again.
 */
const COMES = 20;

/** Brings a fish, and fires at it until it is caught. Only these shots can catch anything. */
export function* hunt(fishType: number, game: Game): Script {
  const { world } = server;
  const sea = seaOf(placeOf(game)!.table, world);
  let mainId = bring(fishType, game);
  for (let frame = 1; !game.sees(mainId); frame++) {
    if (frame % COMES === 0) mainId = bring(fishType, game);
    yield;
  }
  for (; sea.find(mainId, 0); yield) {
    world.options.luck = 1;
    comeBack(game); // a pop-up about the last catch may lie over the sea
    game.shootAt(mainId);
  }
  world.options.luck = 0;
}
