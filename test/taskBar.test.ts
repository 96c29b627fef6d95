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
import { Node } from '#engine/node';
import { HEIGHT, stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { BossCountDownBar } from '#scenes/table/effects/BossCountDownBar';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { BulletLayer } from '#scenes/table/shots/BulletLayer';
import { Announcement } from '#scenes/table/taskBar/Announcement';
import { wordsOf } from '#ui';
import { tap } from './engine/stage';
import { OTHER, OWN, openGame, openServices, play } from './helpers/gameScene';
import { clock, line } from './helpers/outside';
import { sent } from './helpers/table';

const { GAME_TASK_ACCEPT, GAME_TASK_STATUS, GAME_TASK_RECEIVE } = ClientCmd;
const { GAME_OFFER_TASK_ACCEPT, GAME_OFFER_TASK_STATUS, GAME_OFFER_TASK_RECEIVE } = ClientCmd;
const GOLD = 100001;
const DIAMOND = 100002;
/** A boss who simply swims through. */
const CRAB = 77;
/** A boss, and the bar that counts how long he stays. */
const PIRANHA = 3;
const PIRANHA_BAR = 'game/table/room4/piranhaCountDown';

beforeAll(openServices);
/** A player who has just sat down is told nothing yet. */
const settles = () => play(2);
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
  await play(3);
  status('a', 4);
  await play(0.3);
  expect([part('bar').active, words('desLabel'), words('numLabel')]).toEqual([true, '捕获10条鱼', '4/10']);
  tap(part('bar')); // the award can't be claimed yet
  expect(sent(GAME_TASK_RECEIVE)).toEqual([]);
  status('a', 10);
  await play(0.5);
  const counted = vi.spyOn(MySdk.ins, 'reportData');
  tap(part('bar'));
  tap(part('bar'));
  expect(sent(GAME_TASK_RECEIVE)).toMatchObject([{ taskFishId: 'a' }]);
  expect(counted).toHaveBeenCalledOnce();
  line().answer(GAME_TASK_RECEIVE, { taskId: 'a' });
  await play(0.5);
  expect([part('bar').active, held(GOLD)]).toEqual([false, 500]);
  await play(2);
  expect(held(GOLD)).toBe(0);
});

test('the full text of a task waits until whoever comes has made his entrance, and for what neighbours have caught, but not for ever', async () => {
  const isTold = () => part('desLabel').parent!.opacity > 0;
  turns.expectLeader(4);
  accept('a');
  await play(3);
  expect([part('bar').active, isTold()]).toEqual([true, false]);
  const { isStaged } = turns;
  turns.isStaged = () => true;
  await play(3);
  expect(isTold()).toBe(false);
  turns.isStaged = isStaged;
  await play(1);
  expect(isTold()).toBe(true);
  turns.keepCalm(60); // a neighbour has caught somebody, and plays for long
  await play(3);
  expect(isTold()).toBe(false);
  await play(6);
  expect(isTold()).toBe(true);
});

test('an award comes by itself after ten seconds, and the next task waits for that', async () => {
  accept('a');
  accept('b', '使用{0}个');
  status('a', 10);
  await play(3);
  expect(words('desLabel')).toBe('捕获10条鱼');
  await play(10);
  expect(sent(GAME_TASK_RECEIVE)).toMatchObject([{ taskFishId: 'a' }]);
  line().answer(GAME_TASK_RECEIVE, { taskId: 'a' });
  await play(3);
  expect([part('bar').active, words('desLabel')]).toEqual([true, '使用10个']);
});

test('a hand points at the award for a moment, and again after a while: it lies over fish', async () => {
  accept('a');
  await play(5);
  status('a', 10);
  const points: boolean[] = [];
  for (let seconds = 0; seconds < 9; seconds += 0.5) {
    await play(0.5);
    points.push(part('handNode').active);
  }
  const comes = points.filter((isThere, i) => isThere && !points[i - 1]).length;
  expect(comes).toBeGreaterThan(1);
  expect(points.filter(Boolean).length).toBeLessThanOrEqual(2 * comes);
});

test('the bar steps aside for bounties and bosses, and comes back when all of them have gone', async () => {
  accept('a');
  await play(3);
  bus.emit(ConstantVals.BOSS_APPEAR_TASK, '7');
  bus.emit(ConstantVals.START_GOLD_TASK);
  status('a', 10);
  bus.emit(ConstantVals.BOSS_DISAPPEAR_TASK, '7');
  await play(12);
  expect([part('bar').active, sent(GAME_TASK_RECEIVE)]).toEqual([false, []]);
  bus.emit(ConstantVals.STOP_GOLD_TASK);
  await play(10.5);
  expect([part('bar').active, sent(GAME_TASK_RECEIVE).length]).toEqual([true, 1]);
});

test('while a boss swims through, a bar says what he pays, and the task waits until he has gone', async () => {
  await openGame(4, [CRAB]);
  await settles();
  accept('a');
  await play(3);
  const bar = () => stage.scene!.getBelow(BossCountDownBar)?.countDownLabel.text;
  expect([bar(), part('bar').active]).toEqual([wordsOf('common_multiple', [500]), false]);
  const sea = FishLayer.instance;
  sea.fishEnd(sea.getFishByMainID(1, 0)!);
  await play(2);
  expect([bar(), part('bar').active]).toEqual([undefined, true]);
});

test.runIf(isKnown(PIRANHA))('the big piranha stays for minutes: an award can be claimed below its bar', async () => {
  await openGame(4, [PIRANHA]);
  await settles();
  accept('a');
  await play(3);
  const now = PlayerData.getServerTime();
  bus.emit('showSealCountDown', PIRANHA_BAR, 190, now, 190, '1_0');
  status('a', 10);
  await play(1);
  const [award, count] = [part('bar'), stage.scene!.getBelow(BossCountDownBar)!.countDownBg];
  expect(award.toWorld(0, 0).y).toBeLessThan(count.toWorld(0, -count.height / 2).y);
  tap(award);
  expect(sent(GAME_TASK_RECEIVE)).toMatchObject([{ taskFishId: 'a' }]);
});

test('the full text of a task waits for what a boss says', async () => {
  const isTold = () => part('desLabel').parent!.opacity > 0;
  accept('a');
  await play(2);
  const bubble = stage.scene!.put(new Node());
  const told = [isTold()];
  for (const isSaid of [true, false]) {
    bubble.active = isSaid;
    if (isSaid) bus.emit('titleComes', bubble);
    await play(0.8);
    told.push(isTold());
  }
  expect(told).toEqual([true, false, true]);
});

test('a contest has tasks, too: their bar hangs below its title until that has been read, and gives way to the chef', async () => {
  await openGame(9);
  await settles();
  accept('a');
  await play(3);
  const [bar, title] = [part('bar'), part('titleNode')];
  expect(bar.active).toBe(true);
  const top = () => bar.toWorld(0, bar.height / 2).y;
  expect(top()).toBeLessThan(title.toWorld(0, -title.height / 2).y);
  await play(5);
  expect([top() > HEIGHT - 10, title.toWorld(0, -title.height / 2).y >= HEIGHT]).toEqual([true, true]);
  bounty(60);
  await play(0.5);
  expect(bar.active).toBe(false);
  bus.emit(ConstantVals.STOP_CHEF_TASK);
  expect(bar.active).toBe(true);
});

test('a lesson of the tour does not wait for a bounty', async () => {
  accept('XS_10001');
  bus.emit(ConstantVals.START_GOLD_TASK);
  await play(3);
  expect(part('bar').active).toBe(true);
  status('XS_10001', 10);
  await play(0.5);
  tap(part('bar'));
  expect(sent(GAME_TASK_RECEIVE)).toMatchObject([{ taskFishId: 'XS_10001' }]);
  bus.emit(ConstantVals.STOP_GOLD_TASK);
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
  await play(0.5);
  line().tell(GAME_OFFER_TASK_STATUS, { OfferTaskStatusItem: [{ fishType: 82, count: 5, totalVal: 3 }] });
  await play(0.5);
  expect([part('panel').active, part('prey2').active]).toEqual([true, false]);
  line().tell(GAME_OFFER_TASK_STATUS, { OfferTaskStatusItem: [{ fishType: 12, count: 0, totalVal: 1 }] });
  await play(0.1);
  expect(['prey0', 'prey1'].map((name) => (part(name).findBelow('count') as Label).text)).toEqual(['3/3', '0/1']);
  line().tell(GAME_OFFER_TASK_RECEIVE, { chairId, addItem: [{ id: DIAMOND, count: 20 }] });
  await play(0.5);
  expect([part('panel').active, stops.mock.calls.length, held(DIAMOND)]).toEqual([false, 1, mine]);
  await play(6);
  expect(held(DIAMOND)).toBe(0);
  bus.off(ConstantVals.STOP_GOLD_TASK, stops);
});

test.each([
  ['the task', 'bar', () => accept('a'), 4],
  ['a bounty', 'panel', () => bounty(60), 1],
] as const)(
  'the panel of %s is hidden while a won weapon is at work, and comes back afterwards',
  async (_, name, begin, seconds) => {
    begin();
    await play(seconds);
    expect(part(name).active).toBe(true);
    const leaveScreen = turns.takeScreen(0);
    await play(0.6);
    expect(part(name).parent!.opacity).toBe(0);
    leaveScreen();
    await play(2);
    expect(part(name).parent!.opacity).toBe(255);
  },
);

test('a tap on the hidden bar of a task is a shot, and claims nothing', async () => {
  accept('a');
  await play(4);
  status('a', 10);
  await play(0.5);
  const leaveScreen = turns.takeScreen(0);
  await play(0.6);
  const { x, y, width, height } = part('bar').worldBox;
  const shots = vi.spyOn(BulletLayer.instance.input, 'touchStart');
  tap({ x: x + width / 2, y: y + height / 2 });
  expect([sent(GAME_TASK_RECEIVE), shots.mock.calls.length]).toEqual([[], 1]);
  leaveScreen();
  await play(2);
  tap(part('bar'));
  expect(sent(GAME_TASK_RECEIVE)).toHaveLength(1);
  line().answer(GAME_TASK_RECEIVE, { taskId: 'a' });
  await play(3);
});

test('a long bounty is counted in, beat by beat, and its end is heard as the hunt begins', async () => {
  const heard: [sound: string, seconds: number][] = [];
  const begin = clock.now;
  const spy = vi.spyOn(AudioManager.instance, 'playEffect').mockImplementation((sound) => {
    if (sound?.startsWith('sound/pirate')) heard.push([sound, Math.round((clock.now - begin) / 250) / 4]);
    return 0;
  });
  bounty(100);
  await play(6);
  spy.mockRestore();
  expect(heard).toEqual([
    ['sound/pirate_go', 0],
    ['sound/pirate_count', 2.5],
    ['sound/pirate_off', 4.5],
  ]);
  expect(part('panel').active).toBe(true);
});

test.each([
  ['that is still on is announced', false],
  ['that has been won meanwhile is not announced', true],
])('after a prize game of more than a minute, a bounty %s', async (_, isWon) => {
  let leave = () => {};
  void turns.take(() => new Promise<void>((over) => (leave = over)), { longest: 90 });
  bounty(180);
  await play(70);
  if (isWon) line().tell(GAME_OFFER_TASK_RECEIVE, { chairId: OTHER, addItem: [] });
  await play(0.1);
  const said = vi.spyOn(Announcement.prototype as unknown as { say(title: string): unknown }, 'say');
  leave();
  await play(3);
  expect(said.mock.calls.map(([title]) => title)).toEqual([isWon ? 'goldTask_won' : 'goldTask_title']);
  said.mockRestore();
});

test('a bounty that nobody wins ends with its time', async () => {
  bounty(5);
  await play(4);
  expect(part('panel').active).toBe(true);
  await play(2);
  expect(part('panel').active).toBe(false);
});
