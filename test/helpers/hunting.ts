// Brings a fish to a table, and has a player shoot at it until it is caught.
import { AT_SEATS, WORLD_BOSSES } from '../../server/sea/plan';
import { seaOf } from '../../server/sea/sea';
import { worldBossOf } from '../../server/sea/worldBoss';
import { PIRANHA } from '../../server/tables/skills';
import { tracksFor } from '../../src/core/fish/tracks';
import { comeBack, type Game, placeOf, server } from './fourGames';

/** What a player does, frame by frame. */
export type Script = Generator<void, void, void>;

let lastId = 500_000_000;

/** It comes to the player's table, past its entrance. Gives its id. */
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
  if (!sea.hasPiranha) host(PIRANHA); // they come in its company only
  return sea.bring({ iFishType: fishType, position: seat.chairId * 10 });
}

/** Frames in which whoever has been brought is on the screen, unless a greater one has just sent all others away. */
const COMES = 20;

/** Shots that hit nothing else, until one catches it. */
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
    comeBack(game); // who has won against the last one may lie over the sea
    game.shootAt(mainId);
  }
  world.options.luck = 0;
}
