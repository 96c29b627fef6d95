// The bar over the sea with the player's task or the table's bounty: which of them is shown, and that each award reaches the
// balance.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { isKnown } from '#core/fish/looks';
import { MySdk } from '#core/phone/MySdk';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { touches } from '#engine/touch';
import { BossCountDownBar } from '#scenes/table/effects/BossCountDownBar';
import { Announcement } from '#scenes/table/taskBar/Announcement';
import { tap } from './engine/stage';
import { OTHER, OWN, openGame, openServices, playTable } from './helpers/gameScene';
import { clock, line } from './helpers/outside';
import { hasToured, sent } from './helpers/table';

const { GAME_TASK_ACCEPT, GAME_TASK_STATUS, GAME_TASK_RECEIVE } = ClientCmd;
const { GAME_OFFER_TASK_ACCEPT, GAME_OFFER_TASK_STATUS, GAME_OFFER_TASK_RECEIVE } = ClientCmd;
const GOLD = 100001;
const DIAMOND = 100002;
/** A boss, and the bar that counts how long he stays. */
const PIRANHA = 3;
const PIRANHA_BAR = 'game/table/room4/piranhaCountDown';

beforeAll(openServices);
/** A player who has just sat down is told nothing yet. */
const settles = () => playTable(2);
beforeEach(async () => {
  await openGame(1);
  await settles();
  line().sent.length = 0;
});

const area = () => stage.scene!.findBelow('task')!;
const part = (name: string) => area().findBelow(name)!;
const words = (name: string) => (part(name) as Label).text;
const held = (item: number) => heldBack.amount(OWN, item);

const accept = (taskId: string, notice = '捕获{0}条鱼') =>
  line().tell(GAME_TASK_ACCEPT, {
    taskId,
    ShowType: 1,
    notice,
    totalVal: 10,
    awards: [{ id: GOLD, count: 500 }],
  });
const status = (taskId: string, count: number) =>
  line().tell(GAME_TASK_STATUS, { taskId, count, status: count >= 10 ? 1 : 0 });

test('a task is announced, counted, claimed with a tap, and its award lands in the balance', async () => {
  accept('a');
  accept('a'); // told twice, it is one task
  await playTable(1);
  expect(part('bar').active).toBe(false);
  await playTable(2);
  status('a', 4);
  await playTable(0.3);
  expect([part('bar').active, words('desLabel'), words('numLabel')]).toEqual([true, '捕获10条鱼', '4/10']);
  tap(part('bar')); // the award can't be claimed yet
  expect(sent(GAME_TASK_RECEIVE)).toEqual([]);
  status('a', 10);
  await playTable(0.5);
  const counted = vi.spyOn(MySdk.ins, 'reportData');
  tap(part('bar'));
  tap(part('bar'));
  expect(sent(GAME_TASK_RECEIVE)).toMatchObject([{ taskFishId: 'a' }]);
  expect(counted).toHaveBeenCalledOnce();
  line().answer(GAME_TASK_RECEIVE, { taskId: 'a' });
  await playTable(0.5);
  expect([part('bar').active, held(GOLD)]).toEqual([false, 500]);
  await playTable(3);
  expect([part('bar').active, held(GOLD)]).toEqual([false, 0]);
});

test('a new task and an arriving prize fish are told at the same time, and neither covers the other', async () => {
  accept('a');
  bus.emit('playSmallBossArrival', 1, 320);
  await playTable(1);
  const boxOf = (node: Node) => ({ y: node.toWorld(0, 0).y, half: node.height / 2 });
  const [task, fish] = [
    stage.scene!.getBelow(Announcement)!.ground,
    stage.scene!.findBelow('smallBossArrival1')!.children[0]!,
  ].map(boxOf) as [ReturnType<typeof boxOf>, ReturnType<typeof boxOf>];
  expect(Math.abs(task.y - fish.y)).toBeGreaterThan(task.half + fish.half);
});

test('an award comes by itself after ten seconds, and the next task waits for that', async () => {
  accept('a');
  accept('b', '使用{0}个');
  status('a', 10);
  await playTable(3);
  expect(words('desLabel')).toBe('捕获10条鱼');
  await playTable(10);
  expect(sent(GAME_TASK_RECEIVE)).toMatchObject([{ taskFishId: 'a' }]);
  touches.down(1, part('bar').toWorld(0, 0)); // just as the bar leaves
  line().answer(GAME_TASK_RECEIVE, { taskId: 'a' });
  await playTable(0.5);
  touches.up(1);
  await playTable(2.5);
  expect([part('bar').active, words('desLabel')]).toEqual([true, '使用10个']);
  expect(part('desLabel').worldMatrix.d, 'it is as high as before').toBe(1);
});

test('while the sum of a prize is shown, nothing says that a task is done', async () => {
  accept('a');
  await playTable(3);
  const isSaid = () => !!stage.scene!.getBelow(Announcement)?.node.live;
  let end = () => {};
  void turns.take(() => new Promise<void>((over) => (end = over)), true);
  status('a', 10);
  await playTable(1);
  expect([part('lightNode').active, isSaid()]).toEqual([true, false]);
  end();
  await playTable(0.5);
  expect(isSaid()).toBe(true);
});

test('where the tour points at the bar, no second hand does', async () => {
  for (const [task, step] of [
    ['a', -1],
    ['XS_10001', 6],
  ] as const) {
    await openGame(1);
    await settles();
    PlayerData.setGuideData({ id: step });
    accept(task);
    await playTable(3);
    status(task, 10);
    await playTable(7);
    expect(part('handNode').active).toBe(task === 'a');
  }
  hasToured();
});

test('the bar steps aside for bounties and bosses, and comes back when all of them have gone', async () => {
  accept('a');
  await playTable(3);
  bus.emit(ConstantVals.BOSS_APPEAR_TASK, '7');
  bus.emit(ConstantVals.START_GOLD_TASK);
  status('a', 10);
  bus.emit(ConstantVals.BOSS_DISAPPEAR_TASK, '7');
  await playTable(12);
  expect([part('bar').active, sent(GAME_TASK_RECEIVE)]).toEqual([false, []]);
  bus.emit(ConstantVals.STOP_GOLD_TASK);
  await playTable(10.5);
  expect([part('bar').active, sent(GAME_TASK_RECEIVE).length]).toEqual([true, 1]);
});

test.runIf(isKnown(PIRANHA))('the big piranha stays for minutes: an award can be claimed below its bar', async () => {
  await openGame(4, [PIRANHA]);
  await settles();
  accept('a');
  await playTable(3);
  const now = PlayerData.getServerTime();
  bus.emit('showSealCountDown', PIRANHA_BAR, 190, now, 190, '1_0');
  status('a', 10);
  await playTable(1);
  const [award, count] = [part('bar'), stage.scene!.getBelow(BossCountDownBar)!.countDownBg];
  expect(award.toWorld(0, 0).y).toBeLessThan(count.toWorld(0, -count.height / 2).y);

  // the sea god is announced below both
  const warning = { fishType: 80, warnType: 1, warnPreTime: 60, warnTimeStamp: PlayerData.getServerTime() };
  line().tell(ClientCmd.BOSSFISH_OUT_PREWARN, warning);
  await playTable(1);
  const [board] = stage.scene!.findBelow('BossCountDown')!.children;
  expect(board!.toWorld(0, board!.height / 2).y).toBeLessThan(award.toWorld(0, -award.height / 2).y);
  tap(award);
  expect(sent(GAME_TASK_RECEIVE)).toMatchObject([{ taskFishId: 'a' }]);
});

test('a contest has tasks, too: their bar hangs below its title, and gives way to the chef', async () => {
  await openGame(9);
  await settles();
  accept('a');
  await playTable(3);
  const [bar, title] = [part('bar'), part('titleNode')];
  expect(bar.active).toBe(true);
  expect(bar.toWorld(0, bar.height / 2).y).toBeLessThan(title.toWorld(0, -title.height / 2).y);
  bounty(60);
  await playTable(0.5);
  expect(bar.active).toBe(false);
  bus.emit(ConstantVals.STOP_CHEF_TASK);
  expect(bar.active).toBe(true);
});

const bounty = (seconds: number) =>
  line().tell(GAME_OFFER_TASK_ACCEPT, {
    offerTaskFishItems: [
      { fishType: 82, fishCount: 3 },
      { fishType: 12, fishCount: 1 },
    ],
    time: PlayerData.getServerTime() + seconds * 1000,
  });

test.each([
  ['the own seat wins', OWN, 20],
  ['somebody else wins', OTHER, 0],
])('a bounty counts the fish, and ends when %s', async (_, chairId, mine) => {
  const stops = vi.fn();
  bus.on(ConstantVals.STOP_GOLD_TASK, stops);
  bounty(60);
  await playTable(0.5);
  line().tell(GAME_OFFER_TASK_STATUS, { OfferTaskStatusItem: [{ fishType: 82, count: 5, totalVal: 3 }] });
  await playTable(0.5);
  expect([part('panel').active, part('prey2').active]).toEqual([true, false]);
  line().tell(GAME_OFFER_TASK_STATUS, { OfferTaskStatusItem: [{ fishType: 12, count: 0, totalVal: 1 }] });
  await playTable(0.1);
  expect(['prey0', 'prey1'].map((name) => (part(name).findBelow('count') as Label).text)).toEqual(['3/3', '0/1']);
  line().tell(GAME_OFFER_TASK_RECEIVE, { chairId, addItem: [{ id: DIAMOND, count: 20 }] });
  await playTable(0.5);
  expect([part('panel').active, stops.mock.calls.length, held(DIAMOND)]).toEqual([false, 1, mine]);
  await playTable(6);
  expect(held(DIAMOND)).toBe(0);
  bus.off(ConstantVals.STOP_GOLD_TASK, stops);
});

test('a long bounty is counted in, beat by beat, and its end is heard as the hunt begins', async () => {
  const heard: [sound: string, seconds: number][] = [];
  const begin = clock.now;
  const spy = vi.spyOn(AudioManager.instance, 'playEffect').mockImplementation((sound) => {
    if (sound?.startsWith('sound/pirate')) heard.push([sound, Math.round((clock.now - begin) / 250) / 4]);
    return 0;
  });
  bounty(100);
  await playTable(6);
  spy.mockRestore();
  expect(heard).toEqual([
    ['sound/pirate_go', 0],
    ['sound/pirate_count', 2.5],
    ['sound/pirate_off', 4.5],
  ]);
  expect(part('panel').active).toBe(true);
});

test('a bounty that nobody wins ends with its time', async () => {
  bounty(5);
  await playTable(4);
  expect(part('panel').active).toBe(true);
  await playTable(3);
  expect(part('panel').active).toBe(false);
});
