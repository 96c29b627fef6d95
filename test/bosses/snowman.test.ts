// The snowman: his prize game with gems, and what happens when he gets away.
import { beforeAll, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import { platform } from '#engine/platform';
import { stage } from '#engine/stage';
import { drawGems, promisedPoints } from '#scenes/table/bosses/snowman/gemPicks';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { seededRandom } from '#ui/paint';
import { openGame, openServices, playTable } from '../helpers/gameScene';

beforeAll(openServices);

test('the colour that wins has its third gem with the last pick, pays what was won, and no other ever has three', () => {
  const random = vi.spyOn(platform, 'random').mockImplementation(seededRandom(3));
  const lengths = new Set<number>();
  for (let i = 0; i < 600; i++) {
    const winner = i % 3;
    const gems = drawGems(winner);
    const counts = [0, 1, 2].map((colour) => gems.filter((one) => one === colour).length);
    expect([gems.at(-1), counts[winner]]).toEqual([winner, 3]);
    expect(counts.filter((count) => count > 2)).toHaveLength(1);
    lengths.add(gems.length);
    const [red, blue, green] = promisedPoints(winner, 700);
    expect(promisedPoints(winner, 700)[winner]).toBe(700);
    expect(red! > blue! && blue! > green!).toBe(true);
  }
  random.mockRestore();
  expect([...lengths].sort()).toEqual([3, 4, 5, 6, 7]);
});

test('the snowman can be hit when he has landed; when he leaves, his bar and his music end', async () => {
  await openGame(14, [807]);
  const boss = FishLayer.instance.getFishByMainID(1, 0)!.get(Fish)!;
  expect(boss.checkAttack()).toBe(false);
  await playTable(4);
  expect(boss.checkAttack()).toBe(true);
  const bars = () => stage.scene!.findBelow('countDownBg');
  expect(bars()).toBeTruthy();
  const changes: number[] = [];
  bus.on(ConstantVals.CHANGE_GAME_BG, (code: number) => changes.push(code), changes);
  FishLayer.instance.fishEnd(boss.node);
  expect(boss.checkAttack()).toBe(false);
  await playTable(8);
  bus.offTarget(changes);
  const effects = stage.scene!.findBelow('effectLayer')!.children;
  const isAlone = effects.every(({ name }) => /^effectNode/.test(name));
  expect([boss.isValid, bars(), FishLayer.instance.isPlayBossBgm, isAlone]).toEqual([false, undefined, false, true]);
  expect(changes).toEqual([-4]);
});
