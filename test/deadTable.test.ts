// A line that is cut at a table takes the seat with it: nothing there speaks to the server any more, and the next table is whole.
import { expect, test } from 'vitest';
import { GOLD } from '../server/player';
import { seaOf } from '../server/sea/sea';
import { FishConfig } from '../src/fish/FishConfig';
import { tracksFor } from '../src/fish/tracks';
import { comeBack, type Game, pass, placeOf, server, startGames, useServer } from './fourGames';

useServer({ balances: { [GOLD]: 3_000_000 }, cannon: 2000, vip: 5 });

const EEL = FishConfig.fishType.electricity;
const EEL_ID = 500_000_000;

test('a dead table falls silent, and whoever was on his way to another one finds fish there', {
  timeout: 300_000,
}, async () => {
  const games = await startGames();
  const [game] = games as [Game, ...Game[]];
  const sit = async (room: number) => {
    const isThere = () => placeOf(game)?.table.roomType === room && game.fish() > 0;
    for (let i = 0; i < 60 && !isThere(); i++) await pass([game], 1, () => comeBack(game, room));
    expect([placeOf(game)?.table.roomType, game.fish() > 0]).toEqual([room, true]);
  };

  await sit(3);
  const sea = seaOf(placeOf(game)!.table, server.world);
  sea.host(EEL_ID, { iFishType: EEL, bornTime: Date.now() - 8000, iTrackOrScriptID: tracksFor(EEL)[0]! }, {});
  server.world.options.luck = 1;
  while (sea.find(EEL_ID, 0)) await pass([game], 0.25, () => game.shootAt(EEL_ID));
  server.world.options.luck = 0;
  await pass([game], 10, () => {
    game.touches.down(1, { x: 500, y: 400 }); // aims its lightning
    game.touches.up(1);
  });
  game.offerRoom(4);
  await pass([game], 1);
  expect(game.views()).toEqual(['GuideNewRoom']);
  game.cutLine();
  await pass([game], 20);
  expect(game.views()).toEqual(['TipsLayer_1']); // that the line was cut, and nothing else

  for (const after of [0.25, 0.5, 0.75, 1]) {
    await sit(3);
    game.goTo(4);
    await pass([game], after);
    game.cutLine();
    await pass([game], 5);
    await sit(4);
  }
});
