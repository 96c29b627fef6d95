// The treasure furnace, and its prize game with a heap of things.
import { beforeAll, expect, test } from 'vitest';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import { stage } from '#engine/stage';
import { bandOf } from '#scenes/table/bosses/furnace/FurnaceLayer';
import { Badge } from '#scenes/table/effects/Badge';
import { catchBoss } from '../helpers/bossCatch';
import { OTHER, openGame, openServices, play } from '../helpers/gameScene';
import { line } from '../helpers/outside';

beforeAll(openServices);

test('no shot is wasted behind the furnace, which covers the sea', async () => {
  await openGame(2, [44]);
  catchBoss(44, 2);
  await play(3);
  expect(fireStops.any).toBe(true);
});

test('a neighbour who leaves during his game gets no badge: somebody else may sit there by then', async () => {
  await openGame(2, [44]);
  catchBoss(44, 2, OTHER);
  await play(4);
  line().tell(ClientCmd.GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
  for (let second = 0; second < 25; second++) {
    await play(1);
    expect(stage.scene!.getBelow(Badge)).toBeFalsy();
  }
});

test("the pictures of the furnace's prizes match their multiples", () => {
  expect([30, 31, 1200, 1201, 0].map(bandOf)).toEqual([0, 1, 8, 9, 9]);
});
