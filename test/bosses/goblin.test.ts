// The goblin, and the pool that his prize comes from.
import { beforeAll, expect, test } from 'vitest';
import { heldBack } from '#core/player/heldBack';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import { stage } from '#engine/stage';
import { Badge } from '#scenes/table/effects/Badge';
import { fishWins } from '#scenes/table/sea/fishName';
import { POOL_SHARE, partWon } from '#server/sea/goblinPool';
import { catchWith } from '../helpers/bossCatch';
import { OTHER, OWN, openGame, openServices, play, shown } from '../helpers/gameScene';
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
])('the goblin pays %s, and his pool stays at the rim', async (_, things, balance) => {
  const isPoolSeen = () => stage.scene!.findBelow('goblinPanel')?.active;
  await openGame(15, [209]);
  await play(1);
  expect(isPoolSeen()).toBe(true);
  catchWith(209, OWN, things);
  await play(14);
  expect([shown(), heldBack.amount(OWN, 100001), fireStops.any]).toEqual([balance, 0, false]);
  expect(isPoolSeen()).toBe(true);
  line().tell(ClientCmd.SYNC_GOBLIN_POOLSCORE, { poolScore: 123_456_789 });
  await play(4);
  const label = stage.scene!.findBelow('goblinPanel')!.findBelow('awardLabel') as unknown as { text: string };
  expect(label.text).toBe('1.23亿');
  expect(fishWins(209)).toContain('1.23亿'); // he is announced with it
  line().tell(ClientCmd.SYNC_GOBLIN_POOLSCORE, { poolScore: 125_456_789 });
  await play(0.1);
  expect(label.text).toMatch(/^1.2[345]亿$/); // it goes on from there
});

test.each([
  [[], '300', '哥布林'],
  [[{ id: 100001, count: 5000 }], '5300', '哥布林 + 奖池奖金'],
])('a badge tells whom a neighbour has caught, and whether the pool has paid: %o', async (things, sum, whom) => {
  await openGame(15, [209]);
  await play(1);
  catchWith(209, OTHER, things);
  await play(3);
  const { label, beside } = stage.scene!.getBelow(Badge)!;
  expect([label.text, beside.text]).toEqual([sum, whom]);
});
