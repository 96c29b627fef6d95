// The thunder bear, and the cards with his points.
import { beforeAll, expect, test } from 'vitest';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { portionsOf, starsFor } from '#scenes/table/bosses/thunderBear/portions';
import type { ThunderBearAward } from '#scenes/table/bosses/thunderBear/ThunderBearAward';
import type { Prize } from '#scenes/table/effects/Prize';
import { openGame, openServices, play } from '../helpers/gameScene';

beforeAll(openServices);

test("the thunder bear's cards add up to any prize, and none of them is empty", () => {
  for (const points of [5, 10, 60, 70, 75, 160, 700, 12340, 99990]) {
    const portions = portionsOf(points);
    expect(portions.reduce((sum, one) => sum + one)).toBe(points);
    expect(portions).toHaveLength(Math.min(7, Math.max(1, Math.floor(points / 10))));
    expect(Math.min(...portions)).toBeGreaterThan(0);
    expect(portions).toEqual([...portions].sort((a, b) => a - b));
  }
});

test('the best card comes last, and each card shows as many stars as it holds shares of the prize', () => {
  const starsOf = (points: number) => portionsOf(points).map((portion) => starsFor(portion, points));
  for (let i = 0; i < 200; i++) expect(starsOf(28749)).toEqual([1, 2, 3, 4, 5, 6, 7]);
  expect(new Set(starsOf(70)).size).toBe(1); // seven equal cards
});

test('whoever still taps as he did at the bear sees all cards closed for a second; then a tap turns them', async () => {
  await openGame(14);
  const create = (await resources.load<() => ThunderBearAward>('game/ice/thunderBear_play'))!;
  const game = stage.scene!.put(create());
  void game.play({ fish: { fishStateItem: { addIntegral: 700 } } } as Prize);
  const open = () => game.runNodes.filter((card) => card.find('card/front')!.active).length;
  const tapFor = async (seconds: number) => {
    for (let i = 0; i < seconds * 5; i++) {
      game.tapped();
      await play(0.2);
    }
  };
  await tapFor(1.4);
  expect(open()).toBe(0);
  await tapFor(1);
  expect(open()).toBeGreaterThan(0);
});
