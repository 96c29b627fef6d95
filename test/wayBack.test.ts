// Whoever loses his connection at a table, or in a match that he has paid for, is shown the way back to it.
import { beforeAll, expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { comeBack, errors, type Game, placeOf, playGames, startGames, useServer } from './helpers/fourGames';

useServer({ balances: { [ITEM.gold]: 3_000_000, [ITEM.diamond]: 500 }, cannon: 2000, contest: 300, robots: true });

let anna: Game;
beforeAll(async () => void ([anna] = (await startGames(['her device'])) as [Game]), 120_000);

/** The line is cut, and she taps the button of each box that she has read. */
async function loseTheLine(seconds: number) {
  const { serverId } = placeOf(anna)!.table;
  const { diamond } = anna.player();
  anna.cutLine();
  await playGames([anna], seconds);
  anna.press('btnSure');
  await playGames([anna], 2);
  expect([anna.scene(), anna.views()]).toEqual(['Hall', ['TipsLayer_1']]);
  anna.press('btnSure');
  await playGames([anna], 5);
  expect([placeOf(anna)?.table.serverId, anna.player().diamond]).toEqual([serverId, diamond]);
}

test('a player whose seat is kept learns it in the hall, and is back with a tap', { timeout: 120_000 }, async () => {
  while (!placeOf(anna)) await playGames([anna], 1, () => comeBack(anna, 3));
  await playGames([anna], 3);
  await loseTheLine(5);
});

test('a match of eight takes its player back for nothing, also when his seat has gone', {
  timeout: 120_000,
}, async () => {
  void anna.awaitMatch();
  await playGames([anna], 45);
  await loseTheLine(5);
  await loseTheLine(62);
  expect(errors).toEqual([]);
});
