// The treasure furnace, and its prize game with a heap of things.
import { beforeAll, expect, test } from 'vitest';
import { fireStops } from '#core/popups/fireStops';
import { bandOf } from '#scenes/table/bosses/furnace/FurnaceLayer';
import { catchBoss } from '../helpers/bossCatch';
import { openGame, openServices, playTable } from '../helpers/gameScene';

beforeAll(openServices);

test('no shot is wasted behind the furnace, which covers the sea', async () => {
  await openGame(2, [44]);
  catchBoss(44, 2);
  await playTable(3);
  expect(fireStops.any).toBe(true);
});

test("the pictures of the furnace's prizes match their multiples", () => {
  expect([30, 31, 1200, 1201, 0].map(bandOf)).toEqual([0, 1, 8, 9, 9]);
});
