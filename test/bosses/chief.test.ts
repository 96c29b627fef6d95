// The chief: the gallery with his prizes, and his own sea.
import { beforeAll, expect, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { fireStops } from '#core/popups/fireStops';
import { bus } from '#engine/events';
import { stage } from '#engine/stage';
import { ChiefAward } from '#scenes/table/bosses/chief/ChiefAward';
import { piecesOf } from '#scenes/table/bosses/chief/chiefPrizes';
import { BossCountDownBar } from '#scenes/table/effects/BossCountDownBar';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { catchWith } from '../helpers/bossCatch';
import { OWN, openGame, openServices, playTable } from '../helpers/gameScene';

const GOLD = 100001;
const WARHEAD = 100007;

beforeAll(openServices);

test('the gallery shows at most seven pieces, which are together what was won', () => {
  for (const [things, gold] of [
    [[], 2500],
    [[{ id: WARHEAD, count: 1 }], 1500],
    [[{ id: WARHEAD, count: 9 }], 8_000_000],
    [[5, 6, 7, 8, 93, 94].map((id) => ({ id: 100000 + id, count: 3 })), 2000],
  ] as const) {
    const pieces = piecesOf(things, gold);
    expect(pieces.length).toBeLessThanOrEqual(7);
    expect(pieces.every(({ count }) => count > 0)).toBe(true);
    const sum = (item: number) => pieces.reduce((all, { id, count }) => all + (id === item ? count : 0), 0);
    expect([sum(GOLD), ...things.map(({ id }) => sum(id))]).toEqual([gold, ...things.map(({ count }) => count)]);
  }
});

test('the strip stops with the prizes in the columns that were hit, in their order', async () => {
  await openGame(15, [809]);
  catchWith(809, OWN, [{ id: WARHEAD, count: 1 }]);
  await playTable(5);
  const game = stage.scene!.getBelow(ChiefAward)!;
  for (const column of [5, 2]) game.fire(column);
  await playTable(18);
  const shown = [5, 2].map((column) => {
    const { node, count, highlight } = game.nodeList[column]!;
    return [Math.round(node.x), count.text, highlight.active];
  });
  expect(shown).toEqual([
    [200, '1', true],
    [-100, '300', true],
  ]);
});

test('the chief brings his sea and takes it along when he leaves alive', async () => {
  await openGame(15, [809]);
  const codes: number[] = [];
  bus.on(ConstantVals.CHANGE_GAME_BG, (code: number) => void codes.push(code), codes);
  const [chief] = FishLayer.instance.fishArray;
  chief!.get(Fish)!.showLockCircle(true);
  FishLayer.instance.fishEnd(chief!);
  expect(chief!.get(Fish)!.isLocked).toBe(false); // his leaving can be seen for a while
  await playTable(3);
  bus.offTarget(codes);
  expect([codes, !!stage.scene!.getBelow(BossCountDownBar), FishLayer.instance.fishArray.length]).toEqual([
    [-5],
    false,
    0,
  ]);
  expect([FishLayer.instance.isPlayBossBgm, fireStops.any]).toEqual([false, false]);
});
