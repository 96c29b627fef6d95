// The chief: the gallery with his prizes, and his own sea.
import { beforeAll, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import { stage } from '#engine/stage';
import { ChiefAward } from '#scenes/table/bosses/chief/ChiefAward';
import { piecesOf } from '#scenes/table/bosses/chief/chiefPrizes';
import { APART } from '#scenes/table/bosses/chief/PrizeReel';
import { loadWorths } from '#scenes/table/bosses/warheadShow';
import { Badge } from '#scenes/table/effects/Badge';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { BOMB_TABLE } from '#server/tables/warheads';
import { wordsOf } from '#ui';
import { catchWith } from '../helpers/bossCatch';
import { OTHER, OWN, openGame, openServices, play } from '../helpers/gameScene';
import { called, line } from '../helpers/outside';

const GOLD = 100001;
const WARHEAD = 100007;

beforeAll(async () => {
  await openServices();
  const asked = loadWorths();
  const tableText = JSON.stringify(BOMB_TABLE);
  await called('loadConfForVersion').reply(JSON.stringify({ tableName: 'bomb.csv', tableText }));
  await asked;
});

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

test('a column that is hit is never empty, and stops at the prize, while the others go on', async () => {
  await openGame(15, [809]);
  catchWith(809, OWN, [{ id: WARHEAD, count: 1 }]);
  await play(5);
  const game = stage.scene!.getBelow(ChiefAward)!;
  const shown = () => game.nodeList.map(({ reel }) => reel.won());
  game.fire(3);
  const inWindow = () => game.nodeList[3]!.reel.cells.some(({ node }) => node.opacity && Math.abs(node.y) <= APART / 2);
  for (let i = 0; i < 10; i++) {
    expect(inWindow()).toBe(true);
    await play(0.1);
  }
  const hit = shown()[3]!;
  expect([hit.count.text, hit.worth.text]).toEqual(['×1', '5万']);
  expect([hit.node.y, game.nodeList[3]!.highlight.active]).toEqual([0, true]);
  const places = () => shown().map(({ node }) => node.y);
  const before = places();
  await play(0.05);
  expect(places().map((y, i) => y === before[i])).toEqual([false, false, false, true, false, false, false]);
});

test('a column that is hit before it runs stops at the prize, too', async () => {
  await openGame(15, [809]);
  catchWith(809, OWN, [{ id: WARHEAD, count: 1 }]);
  for (let i = 0; i < 50 && !stage.scene!.getBelow(ChiefAward); i++) await play(0.1);
  const { reel } = stage.scene!.getBelow(ChiefAward)!.nodeList[6]!;
  void reel.stopAt({ id: WARHEAD, count: 77 });
  await play(1);
  expect(reel.won().count.text).toBe('×77');
});

test('the finished row can be read, however hastily the player has tapped', async () => {
  await openGame(15, [809]);
  catchWith(809, OWN, [{ id: WARHEAD, count: 1 }]);
  await play(5);
  const game = stage.scene!.getBelow(ChiefAward)!;
  const over = vi.spyOn(game as unknown as { over(): void }, 'over');
  const tapOn = async (seconds: number) => {
    for (let i = 0; i < seconds * 10; i++) {
      for (let column = 0; column < 7; column++) game.fire(column);
      await play(0.1);
    }
  };
  await tapOn(1);
  expect(over).not.toHaveBeenCalled();
  await tapOn(0.8);
  expect(over).toHaveBeenCalled();
});

test('a neighbour reads how many warheads the chief has paid beside his gold', async () => {
  await openGame(15, [809]);
  catchWith(809, OTHER, [{ id: WARHEAD, count: 4 }]);
  await play(5);
  line().tell(ClientCmd.SYNC_TREASURETHIEF_MUL, { chairId: OTHER, fishId: '1_0' }); // he has played
  await play(0.5);
  expect(stage.scene!.getBelow(Badge)!.beside.text).toBe(wordsOf('warheads_won', [4]));
});

test('the chief brings his sea and takes it along when he leaves alive', async () => {
  await openGame(15, [809]);
  const codes: number[] = [];
  bus.on(ConstantVals.CHANGE_GAME_BG, (code: number) => void codes.push(code), codes);
  const [chief] = FishLayer.instance.fishArray;
  FishLayer.instance.fishEnd(chief!);
  await play(3);
  bus.offTarget(codes);
  expect([codes, !!stage.scene!.findBelow('countDown809'), FishLayer.instance.fishArray.length]).toEqual([
    [-5],
    false,
    0,
  ]);
  expect([FishLayer.instance.isPlayBossBgm, fireStops.any]).toEqual([false, false]);
});
