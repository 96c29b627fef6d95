// The thief, and the five coins of his prize.
import { beforeAll, expect, test } from 'vitest';
import { ClientCmd } from '#core/proto/ClientCmd';
import { distance } from '#engine/geometry';
import { stage } from '#engine/stage';
import { FishThiefAward, totals } from '#scenes/table/bosses/thief/FishThiefAward';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { catchBoss, thousandPrizes } from '../helpers/bossCatch';
import { OTHER, OWN, openGame, openServices, play } from '../helpers/gameScene';
import { line } from '../helpers/outside';

beforeAll(openServices);

test("the thief's coins add up to his prize", () => {
  for (const { fishDeadMultiple: total, speMuls = [] } of thousandPrizes(805, 13)) {
    expect([speMuls.length, totals(speMuls).at(-1)]).toEqual([5, total]);
    expect(speMuls[0]?.color).not.toBe(1); // the one that doubles: there would be nothing to double
  }
});

test('the coin that doubles only counts for the coins before it', () => {
  const coins = (double: number) => [10, 20, 30, 40, 50].map((mul, i) => ({ mul, color: i === double ? 1 : 2 }));
  expect([-1, 0, 2, 4].map((double) => totals(coins(double)))).toEqual([
    [10, 30, 60, 100, 150],
    [10, 30, 60, 100, 150],
    [10, 30, 90, 130, 180],
    [10, 30, 60, 100, 250],
  ]);
});

test('a coin that doubles shows a number of its own first, then its ×2 doubles that and those of the coins before it', async () => {
  await openGame(13, [805]);
  const speMuls = [10, 20, 30, 40, 50].map((mul, i) => ({ mul, color: i === 2 ? 1 : 2 }));
  const catchFishItem = { mainId: 1, subId: 0, fishType: 805 };
  const state = { catchFishItem, scoreType: 1, fishScore: 300, fishDeadMultiple: 180, speMuls };
  line().tell(ClientCmd.GAMESERVER_CATCH_FISH, {
    bulletId: 1,
    chairId: OWN,
    magicStone: 1300,
    gameServerFishFishState: [state],
  });
  await play(4);
  const game = stage.scene!.getBelow(FishThiefAward)!;
  const { coins, sumLabel } = game;
  const shown = () => [...coins.map(({ label }) => label.active && label.text), sumLabel.text];
  const open = async (i: number, seconds: number) => {
    game.openCard(coins[i]!);
    await play(seconds);
  };
  await open(4, 1.5);
  await open(0, 1.5);
  await open(2, 1.4);
  expect(shown()).toEqual(['×20', false, '×15', false, '×10', '×45']);
  await play(4);
  expect(shown()).toEqual(['×40', false, '×30', false, '×20', '×90']);
});

test('whom a neighbour has caught flies off where he is, and not into the crowd, which stays deep until then', async () => {
  await openGame(13, [805]);
  const [node] = FishLayer.instance.fishArray;
  node!.get(FishTrack)!.enabled = false; // he stays where he is put
  node!.at(500, 300);
  catchBoss(805, 13, OTHER);
  const far: number[] = [];
  const pool = stage.scene!.findBelow('lead')!.children[0]!;
  for (let i = 0; i < 40 && node!.live; i++) {
    far.push(distance(node!, { x: 500, y: 300 }));
    expect(pool.opacity).toBe(255);
    await play(0.05);
  }
  expect(node!.live).toBe(false);
  expect(Math.max(...far)).toBeLessThan(60);
});
