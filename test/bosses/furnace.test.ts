// The treasure furnace, and its prize game with a heap of things.
import { beforeAll, expect, test, vi } from 'vitest';
import { formatNum } from '#core/base/amounts';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { touches } from '#engine/touch';
import { FurnaceBigWin } from '#scenes/table/bosses/furnace/FurnaceBigWin';
import { bandOf, FurnaceLayer } from '#scenes/table/bosses/furnace/FurnaceLayer';
import { Badge } from '#scenes/table/effects/Badge';
import { Spotlight } from '#scenes/table/sea/Spotlight';
import { catchBoss, sumOf } from '../helpers/bossCatch';
import { OTHER, openGame, openServices, play } from '../helpers/gameScene';
import { line } from '../helpers/outside';

beforeAll(openServices);

test('no shot is wasted behind the furnace, which covers the sea', async () => {
  await openGame(2, [44]);
  catchBoss(44, 2);
  await play(3);
  expect(fireStops.any).toBe(true);
});

test('the counter counts each prize as it lands, and none that still flies', async () => {
  await openGame(2, [44]);
  const { fishDeadSubMuls: prizes = [] } = catchBoss(44, 2);
  await play(2);
  const game = stage.scene!.getBelow(FurnaceLayer)!;
  const flashes = vi.spyOn(game, 'burst');
  const counted = () => Number.parseInt(game.totalTime.text, 10);
  for (let landed = 0; landed < prizes.length; landed = flashes.mock.calls.length) {
    expect(counted()).toBeLessThanOrEqual(sumOf(prizes.slice(0, landed)));
    await play(0.05);
  }
  await play(0.4);
  expect(counted()).toBe(sumOf(prizes));
});

test('whoever still shoots sees the whole sum before his taps close the window; a single tap ends its counting', async () => {
  /** Seconds for which the sum counts, and stands, if the player taps in these tenths of a second of its window. */
  const seen = async (taps: (tenth: number) => boolean) => {
    await openGame(2, [44]);
    const { fishScore } = catchBoss(44, 2);
    const sum = () => stage.scene!.getBelow(FurnaceBigWin)?.node.findBelow('sum') as Label | undefined;
    const seconds = { counts: 0, stands: 0 };
    for (let tenth = -1; tenth < 0 || sum(); tenth += sum() ? 1 : 0) {
      if (sum()) seconds[sum()!.text === formatNum(fishScore) ? 'stands' : 'counts'] += 0.1;
      if (taps(tenth)) touches.down(1, { x: 300, y: 300 });
      touches.up(1);
      await play(0.1);
    }
    return seconds;
  };
  const [calm, shooting, impatient] = [await seen(() => false), await seen(() => true), await seen((i) => i === 5)];
  expect(shooting.counts).toBeCloseTo(calm.counts, 0);
  expect(shooting.stands).toBeGreaterThan(1);
  expect(shooting.stands).toBeLessThan(calm.stands);
  expect(impatient.counts).toBeLessThan(0.8);
  expect(impatient.stands).toBeCloseTo(calm.stands, 0);
});

test("a neighbour's badge says for how much he plays while the furnace dies, and then adds up his prizes", async () => {
  await openGame(2, [44]);
  const { fishDeadSubMuls: prizes = [] } = catchBoss(44, 2, OTHER);
  const badge = () => stage.scene!.getBelow(Badge)!;
  await play(1.5);
  const most = Number(badge().label.text.replace(/\D/g, ''));
  expect(most).toBeGreaterThan(sumOf(prizes)); // gold, and not times his shot
  const counted = new Set<number>();
  for (let tenth = 0; tenth < 5 * (prizes.length + 6); tenth++) {
    counted.add(Number.parseInt(badge().label.text, 10));
    await play(0.1);
  }
  expect([...counted]).toContain(sumOf(prizes));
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

test('what a neighbour plays steps back while a boss is announced, and is there again afterwards', async () => {
  await openGame(2, [44]);
  catchBoss(44, 2, OTHER);
  await play(3);
  const shown = () => stage.scene!.getBelow(Badge)!.node.parent!.opacity;
  expect(shown()).toBe(255);
  Spotlight.instance!.darken(0.5);
  await play(0.2);
  expect(shown()).toBe(0);
  await play(0.5);
  expect(shown()).toBe(255);
});

test("the pictures of the furnace's prizes match their multiples", () => {
  expect([30, 31, 1200, 1201, 0].map(bandOf)).toEqual([0, 1, 8, 9, 9]);
});
