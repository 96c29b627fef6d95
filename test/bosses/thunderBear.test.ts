// The thunder bear, and the cards with his points.
import { beforeAll, expect, test } from 'vitest';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { portionsOf } from '#scenes/table/bosses/thunderBear/portions';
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
    expect(portions).toEqual([...portions].sort((a, b) => b - a));
  }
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
