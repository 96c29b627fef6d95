// What happens at a table when the connection is bad or the server sends nonsense.
import { beforeAll, expect, test } from 'vitest';
import { tracksFor } from '#core/fish/tracks/index';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { seaOf } from '#server/sea/sea';
import { comeBack, errors, type Game, placeOf, playGames, server, startGames, useServer } from './helpers/fourGames';

useServer({ balances: { [ITEM.gold]: 3_000_000 }, cannon: 2000, vip: 5 });

const EEL = 211;
const EEL_ID = 500_000_000;

let game: Game;
beforeAll(async () => void ([game] = (await startGames()) as [Game, ...Game[]]), 120_000);

async function sit(room: number) {
  const isThere = () => placeOf(game)?.table.roomType === room && game.fish() > 0;
  for (let i = 0; i < 60 && !isThere(); i++) await playGames([game], 1, () => comeBack(game, room));
  expect([placeOf(game)?.table.roomType, game.fish() > 0]).toEqual([room, true]);
}

test('a packet with numbers that are none, or a chair that no table has, changes nothing', async () => {
  await sit(3);
  const session = server.world.sessionOf(game.player())!;
  const { chairId } = placeOf(game)!.seat;
  const dropItem = [{ itmeId: ITEM.gold, count: Number.NaN }];
  const tr = { ...game.player().treasure(), score: Number.NaN };
  session.push(ClientCmd.GAMESERVER_PROPDROP, { charid: chairId, propDrop: [{ mainid: 1, dropItem }], tr });
  session.push(ClientCmd.GAMESERVER_FISHFIREOTHER, { charid: 2147483647, bulletId: 1 });
  await playGames([game], 5);
  expect(game.shown(chairId)).toBe(game.player().gold);
  expect(errors.splice(0).flat().map(String).join()).toContain('cannot be NaN');
});

test('a table without a connection falls silent, and a player who was going to another table finds fish there', async () => {
  await sit(3);
  const sea = seaOf(placeOf(game)!.table, server.world);
  sea.host(EEL_ID, { iFishType: EEL, bornTime: Date.now() - 8000, iTrackOrScriptID: tracksFor(EEL)[0]! }, {});
  server.world.options.luck = 1;
  while (sea.find(EEL_ID, 0)) await playGames([game], 0.25, () => game.shootAt(EEL_ID));
  server.world.options.luck = 0;
  await playGames([game], 10, () => {
    game.touches.down(1, { x: 500, y: 400 }); // a finger aims the skill
    game.touches.up(1);
  });
  game.offerRoom(4);
  await playGames([game], 1);
  expect(game.views()).toEqual(['GuideNewRoom']);
  game.cutLine();
  await playGames([game], 20);
  expect(game.views()).toEqual(['TipsLayer_1']); // the player only reads that the connection was lost

  for (const after of [0.25, 0.5, 0.75, 1]) {
    await sit(3);
    game.goTo(4);
    await playGames([game], after);
    game.cutLine();
    await playGames([game], 5);
    await sit(4);
  }
});
