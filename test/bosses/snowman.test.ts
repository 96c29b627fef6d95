// The snowman: his prize game with gems, and what happens when he gets away.
import { beforeAll, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { turns } from '#core/popups/turns';
import { Button } from '#engine/button';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { drawGems, promisedPoints } from '#scenes/table/bosses/snowman/gemPicks';
import type { SnowManLottery } from '#scenes/table/bosses/snowman/SnowManLottery';
import type { Prize } from '#scenes/table/effects/Prize';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { wordsOf } from '#ui';
import { seededRandom } from '#ui/paint';
import { openGame, openServices, play } from '../helpers/gameScene';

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

test('who turns his coins in haste sees each gem in a place of its own; who pauses is not kept waiting', async () => {
  await openGame(14);
  const create = (await resources.load<() => SnowManLottery>('game/tribe_ice/snowman_play/UI'))!;
  const filled = ({ grooves }: SnowManLottery) =>
    grooves.map((places) => places.filter((place: Node) => place.find('gem')!.active).length);
  const draw = async (tapEvery: number) => {
    const game = stage.scene!.put(create());
    let isOver = false;
    void game.play({ fish: { fishStateItem: { addIntegral: 700 } } } as Prize).then(() => (isOver = true));
    let seconds = 0;
    for (let next = 0; !isOver && seconds < 60; seconds += 0.1) {
      if (seconds >= next) {
        for (const coin of game.coinNodes) void game.onTouchCoin(coin);
        next += tapEvery;
      }
      await play(0.1);
    }
    const counts = filled(game);
    game.node.destroy();
    return { counts, seconds };
  };
  const hasty = await draw(0.1);
  expect(Math.max(...hasty.counts)).toBe(3);
  expect(hasty.seconds).toBeLessThan(10);
  const paused = await draw(99);
  expect(Math.max(...paused.counts)).toBe(3);
  expect(paused.seconds).toBeLessThan(25);
});

test('who still reads the rules as the first coin turns has time for the next one; only then does the draw go on without him, and says so until he taps', async () => {
  await openGame(14);
  const random = vi.spyOn(platform, 'random').mockReturnValue(0.99); // the longest draw
  const create = (await resources.load<() => SnowManLottery>('game/tribe_ice/snowman_play/UI'))!;
  const game = stage.scene!.put(create());
  void game.play({ fish: { fishStateItem: { addIntegral: 700 } } } as Prize);
  random.mockRestore();
  const { countDownLabel: label, coinNodes: coins } = game;
  const turned = () => coins.filter((coin) => !coin.get(Button)!.interactable).length;
  /** Seconds until the game turns the next coin, and what the label said by then. */
  const next = async () => {
    const before = turned();
    let said = '';
    let seconds = 0;
    for (; turned() === before && seconds < 20; seconds += 0.1) {
      if (label.active) said = label.text;
      await play(0.1);
    }
    return [Math.round(seconds), said];
  };
  const counted = wordsOf('boss_autoPick', [1]);
  const goesOn = wordsOf('boss_autoPicking');
  expect([await next(), await next(), await next()]).toEqual([
    [6, counted],
    [3, counted],
    [2, goesOn],
  ]);
  await play(0.6); // the coin has turned
  void game.onTouchCoin(coins.at(-1)!);
  expect([turned(), await next()]).toEqual([4, [3, counted]]);
  game.node.destroy();
});

test('when the snowman leaves, his bar and his music end; a player who sits down late can hit him at once', async () => {
  await openGame(14, [807]);
  const boss = FishLayer.instance.getFishByMainID(1, 0)!.get(Fish)!;
  expect(boss.checkAttack()).toBe(true);
  const bars = () => stage.scene!.findBelow('countDownBg');
  expect(bars()).toBeTruthy();
  const changes: number[] = [];
  bus.on(ConstantVals.CHANGE_GAME_BG, (code: number) => changes.push(code), changes);
  const effects = stage.scene!.findBelow('effectLayer')!;
  const isAlone = () => effects.children.every(({ name }) => /^effectNode/.test(name));
  FishLayer.instance.fishEnd(boss.node);
  expect(boss.checkAttack()).toBe(false);
  await play(1);
  expect([isAlone(), turns.isStaged()]).toEqual([false, false]); // it is told, but who pays nothing darkens no sea
  await play(7);
  bus.offTarget(changes);
  expect([boss.isValid, bars(), FishLayer.instance.isPlayBossBgm, isAlone()]).toEqual([false, undefined, false, true]);
  expect(changes).toEqual([-4]);
});
