// The goblin, and the pool that his prize comes from.
import { beforeAll, expect, test } from 'vitest';
import { heldBack } from '#core/player/heldBack';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import { stage } from '#engine/stage';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { POOL_SHARE, partWon } from '#server/sea/goblinPool';
import { catchWith } from '../helpers/bossCatch';
import { OWN, openGame, openServices, playTable, shown } from '../helpers/gameScene';
import { line } from '../helpers/outside';

test("the goblin's pool pays its share, however full it is", () => {
  for (const pool of [110_000_000, 900_000_000]) {
    const [draws, dearest] = [2_000_000, 10_000];
    let won = 0;
    // each possible random number once, so that the rarest prizes count as they should
    for (let i = 0; i < draws; i++) won += (pool * partWon(pool, 40, i / draws)) / draws;
    expect(won / (40 * dearest)).toBeCloseTo(POOL_SHARE, 2);
  }
});

beforeAll(openServices);

test.each([
  ['nothing from his pool', [], 1300],
  ['a part of his pool', [{ id: 100001, count: 5000 }], 1300],
])('the goblin pays %s, and the pool is seen again', async (_, things, balance) => {
  await openGame(15, [209]);
  await playTable(1);
  expect(stage.scene!.findBelow('goblinPanel')?.active).toBe(false);
  catchWith(209, OWN, things);
  await playTable(14);
  expect([shown(), heldBack.amount(OWN, 100001), fireStops.any]).toEqual([balance, 0, false]);
  expect(stage.scene!.findBelow('goblinPanel')?.active).toBe(true);
  line().tell(ClientCmd.SYNC_GOBLIN_POOLSCORE, { poolScore: 123_456_789 });
  await playTable(4);
  const label = stage.scene!.findBelow('goblinPanel')!.findBelow('awardLabel') as unknown as { text: string };
  expect(label.text).toBe('1,2345,6789');
});

test('a goblin who comes while another one has his bar is not announced', async () => {
  const announced = () => !!stage.scene!.findBelow('smallBossArrival209');
  await openGame(15, [209]);
  expect(announced()).toBe(true);
  await playTable(6);
  const sea = FishLayer.instance;
  const [first] = sea.fishById.values();
  sea.handleFish({ ...first, iMainID: 2 } as never);
  await playTable(0.5);
  expect([sea.fishById.size, announced()]).toEqual([2, false]);
});
