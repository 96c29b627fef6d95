// A player whose table has loaded only after the end of the match reads the result, and isn't left there without bullets.
import { beforeAll, expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { GameTypeId } from '#core/player/room';
import type { Feature } from '#server/core/feature';
import { errors, type Game, playGames, server, startGames, useServer } from './helpers/fourGames';

const LASTS = 60;
useServer({ balances: { [ITEM.gold]: 3_000_000, [ITEM.diamond]: 100 }, cannon: 2000, contest: LASTS, robots: true });

let game: Game;
beforeAll(async () => void ([game] = (await startGames(['the first device'])) as [Game]), 120_000);

const contest = () => server.world.sessionOf(game.player())?.place?.table.contest;

test.each([
  ['contest', 'ArenaBigResultLayer', () => game.goTo(GameTypeId.bigAwardArena)],
  ['match of eight', 'ArenaEightResultLayer', () => void game.awaitMatch()],
])('the result of a %s waits for its table', { timeout: 300_000 }, async (_, result, enter) => {
  await playGames([game], 5, ({ press }) => press('close'));
  expect(game.scene()).toBe('Hall');
  const features = server.world.features as Feature[];
  features.push({ seated: () => game.hide(true) }); // this player's page is hidden until the match is over
  enter();
  for (let seconds = 0; seconds < 60 && !contest(); seconds++) await playGames([game], 1);
  features.pop();
  await playGames([game], LASTS + 10);
  game.hide(false);
  await playGames([game], 15);
  expect([game.scene(), game.views()]).toEqual(['Game', [result]]);
  for (const button of ['hallBtn', 'quitBtn']) game.press(button);
  await playGames([game], 5);
  expect([game.scene(), errors]).toEqual(['Hall', []]);
});
