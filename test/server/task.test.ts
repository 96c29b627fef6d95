// The rules of the server for tasks: what counts for them and since when, and that each reward is paid once.
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TaskType } from '#core/base/tasks';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Player } from '#server/core/player';
import { TASKS } from '#server/tables/tasks';
import { Guest, openWorld } from '../helpers/gameServer';

const { WEB_TASK_STATUS, WEB_TASK_REWARDS, WEB_TASK_GROW_COMPLETE, PUSH_TASK_REWARDS_STATUS } = ClientCmd;
const { GAME_TASK_ACCEPT, GAME_TASK_STATUS, GAME_TASK_RECEIVE } = ClientCmd;
const { GAME_OFFER_TASK_ACCEPT, GAME_OFFER_TASK_STATUS, GAME_OFFER_TASK_RANK, GAME_OFFER_TASK_RECEIVE } = ClientCmd;
const { USER_CHANGE_GUIDE, USER_GUIDE_TASK } = ClientCmd;
const SECOND = 1000;
const HOUR = 3600_000;

beforeEach(() => void vi.useFakeTimers({ toFake: ['setInterval', 'setTimeout'] }));
afterEach(() => void vi.useRealTimers());

function open(options = {}) {
  const { world, clock } = openWorld(options);
  const anna = new Guest(world, 'anna');
  anna.comeIn();
  anna.heard.length = 0;
  return {
    world,
    anna,
    pass(ms: number) {
      for (let left = ms; left > 0; left -= SECOND) {
        clock.now += Math.min(left, SECOND);
        vi.advanceTimersByTime(Math.min(left, SECOND));
      }
    },
    /** Time passes while the player is away. */
    sleep: (ms: number) => void (clock.now += ms),
  };
}

const states = (guest: Guest, moduleId = 'MR') =>
  Object.fromEntries(
    guest
      .ask(WEB_TASK_STATUS, { moduleId })
      .webTaskStatus.map(({ taskId, curVal, status }) => [taskId, { curVal, status }]),
  );
const claim = (guest: Guest, taskId: string) => guest.ask(WEB_TASK_REWARDS, { taskId });
const refused = (guest: Guest, taskId: string) => guest.refused(WEB_TASK_REWARDS, { taskId });
const catches = (player: Player, times: number, fishType = 82, multiple = 5) => {
  for (let i = 0; i < times; i++) player.did('caught', { room: 1, fishType, multiple, score: multiple });
};

test('seven days: every morning all daily tasks begin anew, and what was not taken the evening before still waits', () => {
  const { anna, sleep } = open();
  for (let day = 1; day <= 7; day++) {
    const morning = states(anna);
    const begun = Object.entries(morning).filter(([id, { curVal, status }]) => /\d$/.test(id) && (curVal || status));
    // the two hundred fish of yesterday evening
    expect(begun).toEqual(day === 1 ? [] : [['MR_10010', { curVal: 200, status: 1 }]]);
    expect(Object.keys(morning)).toEqual(TASKS.map(({ id }) => id).filter((id) => id.startsWith('MR')));
    if (day > 1) {
      expect(claim(anna, 'MR_10010').rewards).toMatchObject([{ id: 100001, count: 1000 }]);
      // yesterday's points don't open today's chests
      expect(states(anna)).toMatchObject({ MR_10010: { curVal: 0, status: 0 }, MR_10018: { curVal: 0, status: 0 } });
    }
    anna.player.did('drewLottery', { stage: 2 });
    catches(anna.player, 200);
    expect(claim(anna, 'MR_10009').rewards).toMatchObject([{ id: 100001, count: 1000 }]);
    expect(refused(anna, 'MR_10018')).toBe('task_notYet');
    expect(states(anna)).toMatchObject({ MR_10009: { status: -1 }, MR_10010: { status: 1 } });
    sleep(24 * HOUR);
  }
  expect(states(anna, 'CZ')).toMatchObject({
    CZ_10001: { curVal: 1400, status: 1 },
    CZ_10039: { curVal: 7, status: 1 },
  });
});

test('a reward is paid once, not early, not by another, and also when midnight has just struck', () => {
  const { world, anna, sleep } = open();
  const ben = new Guest(world, 'ben');
  expect([refused(anna, 'MR_10010'), refused(anna, 'MR_10018')]).toEqual(['task_notYet', 'task_notYet']);
  for (const id of ['', 'XS_10001', 'CZ_10199', 'HG_10001', '__proto__', 'MR_99999']) {
    expect(refused(anna, id)).toBe('common_serverError');
  }
  catches(anna.player, 2000);
  const { gold } = anna.player;
  claim(anna, 'MR_10010');
  expect([anna.player.gold - gold, refused(anna, 'MR_10010'), refused(ben, 'MR_10010')]).toEqual([
    1000,
    'task_taken',
    'task_notYet',
  ]);
  sleep(24 * HOUR); // the window was still open from yesterday
  claim(anna, 'MR_10011');
  expect([anna.player.gold - gold, refused(anna, 'MR_10011')]).toEqual([11_000, 'task_notYet']);
  expect(refused(anna, 'MR_10018')).toBe('task_notYet'); // the points of yesterday don't count for today's chest
  catches(anna.player, 2000);
  for (const id of ['MR_10010', 'MR_10011']) claim(anna, id);
  expect(claim(anna, 'MR_10018').rewards).toMatchObject([{ id: 100001, count: 2000 }]);
});

test('a growth task leads to the next of its chain, its points open chests, and some rewards wait for a cannon', () => {
  const { anna } = open();
  catches(anna.player, 10_000);
  expect(refused(anna, 'CZ_10002')).toBe('common_serverError'); // the tasks of a chain have to be claimed in order
  for (const id of ['CZ_10001', 'CZ_10002', 'CZ_10003', 'CZ_10004']) claim(anna, id);
  const now = states(anna, 'CZ');
  expect([now.CZ_10004, now.CZ_10005]).toEqual([undefined, { curVal: 10_000, status: 2 }]);
  expect(now.CZ_10198!.curVal).toBe(40);
  expect(refused(anna, 'CZ_10005')).toBe('task_locked');
  anna.player.saved.unlockedCannon = 500;
  claim(anna, 'CZ_10005');
  expect(anna.ask(WEB_TASK_GROW_COMPLETE, null).groupCompleteInfo[0]).toMatchObject({ groupId: 'CZ_10199', curVal: 5 });
});

test('each finished task is told once, growth tasks one after the other', () => {
  const { anna, pass } = open();
  anna.player.saved.unlockedCannon = 50;
  catches(anna.player, 200, 16, 300);
  pass(15 * SECOND);
  catches(anna.player, 1);
  pass(2 * SECOND);
  const told = anna
    .heardOf(PUSH_TASK_REWARDS_STATUS)
    .map(({ webTaskStatus }) => webTaskStatus.map((one) => one.taskId));
  expect(told[0]!.filter((id) => id.startsWith('MR'))).toEqual(['MR_10010', 'MR_10016', 'MR_10017']);
  expect(told.map((ids) => ids.filter((id) => id.startsWith('CZ')).length)).toEqual([1, 1]);
  expect(new Set(told.flat()).size).toBe(told.flat().length);
});

test('only matches in the Grand Prix count for its tasks', () => {
  const { anna } = open();
  for (const room of [9, 10, 11])
    anna.player.did('finishedContest', { room, rank: 1, score: room === 10 ? 500 : 3000 });
  const [rounds, best] = [TaskType.contests, TaskType.contestScore].map(
    (type) => TASKS.find(({ id, tasktype }) => tasktype === type && id.startsWith('MR'))!.id,
  );
  expect(states(anna)).toMatchObject({ [rounds!]: { curVal: 1 }, [best!]: { curVal: 500, status: 0 } });
});

test('the time that a player is online counts for his tasks', () => {
  const { anna, pass } = open();
  pass(HOUR / 2);
  expect(states(anna).MR_10013).toEqual({ curVal: 0.5, status: 0 });
  pass(HOUR / 2);
  expect(states(anna).MR_10013).toEqual({ curVal: 1, status: 1 });
});

test('at the table one task follows the other, goes along to the next table, and is paid once', () => {
  const { anna, pass } = open();
  pass(10 * SECOND);
  expect(anna.heardOf(GAME_TASK_ACCEPT)).toEqual([]); // during the tour, there are no other tasks
  anna.ask(USER_CHANGE_GUIDE, { guideType: 1, guideInfo: '-1' });
  pass(4 * SECOND);
  const [task] = anna.heardOf(GAME_TASK_ACCEPT);
  expect(task).toMatchObject({ notice: '捕获{0}条鱼', totalVal: 10, ShowType: 1 });
  const taskFishId = task!.taskId;
  catches(anna.player, 9);
  expect(anna.refused(GAME_TASK_RECEIVE, { taskFishId })).toBe('task_notYet');
  anna.ask(ClientCmd.GAME_SIT_DOWN, {});
  expect(anna.heardOf(GAME_TASK_ACCEPT).at(-1)!.taskId).toBe(taskFishId);
  catches(anna.player, 1);
  expect(anna.heardOf(GAME_TASK_STATUS).at(-1)).toMatchObject({ taskId: taskFishId, count: 10, status: 1 });
  const { gold } = anna.player;
  // the second time, since the answer was lost
  for (let time = 0; time < 2; time++) expect(anna.ask(GAME_TASK_RECEIVE, { taskFishId }).taskId).toBe(taskFishId);
  expect([anna.player.gold - gold, anna.refused(GAME_TASK_RECEIVE, { taskFishId: 'ZD_9' })]).toEqual([
    300,
    'task_taken',
  ]);

  pass(4 * SECOND);
  expect(anna.heardOf(GAME_TASK_ACCEPT).at(-1)).toMatchObject({ totalVal: 2, ShowType: 2 });
  anna.ask(ClientCmd.GAMESERVER_UNLOCK_CANNON, {});
  pass(4 * SECOND);
  expect(anna.heardOf(GAME_TASK_STATUS).at(-1)).toMatchObject({ status: 1 });

  // what he is after has a name, since it is announced without its picture
  anna.ask(GAME_TASK_RECEIVE, { taskFishId: anna.heardOf(GAME_TASK_ACCEPT).at(-1)!.taskId });
  pass(4 * SECOND);
  expect(anna.heardOf(GAME_TASK_ACCEPT).at(-1)!.notice).toMatch(/^捕获[\u4e00-\u9fff]+×\{0\}$/);
});

test.each([50, 10_000])(
  'the gold of tasks goes by the shots that a player fires: with the cannon %i, not by what he could',
  (multiple) => {
    const { world, pass } = open({ toured: true, cannon: 10_000, balances: { [ITEM.gold]: 1e9 } });
    const anna = new Guest(world, 'rich', 4);
    anna.seat.multiple = multiple;
    let [won, fired] = [0, 0];
    for (let task = 0; task < 20; task++) {
      pass(4 * SECOND);
      const { taskId, totalVal, awards } = anna.heardOf(GAME_TASK_ACCEPT).at(-1)!;
      for (let shot = 0; shot < totalVal * 8; shot++) {
        pass(SECOND / 5);
        const { gold } = anna.player;
        anna.ask(ClientCmd.GAMESERVER_FISHFIRE, { bulletId: shot });
        fired += gold - anna.player.gold;
      }
      const { task: kept } = anna.player.saved.features.tableTask as { task: { count: number; number: number } };
      kept.count = kept.number;
      anna.ask(GAME_TASK_RECEIVE, { taskFishId: taskId });
      won += awards.find(({ id }) => id === ITEM.gold)?.count ?? 0;
    }
    expect(won / fired).toBeGreaterThan(0.03);
    expect(won / fired).toBeLessThan(0.3);
  },
);

test.each([1, 2])('in contest %i, too, tasks follow each other', (matchType) => {
  const { anna, pass, sleep } = open({ balances: { 100001: 1e7 } });
  sleep(4 * HOUR); // until noon in China, when the contest is open
  anna.ask(USER_CHANGE_GUIDE, { guideType: 1, guideInfo: '-1' });
  anna.session.serverId = anna.ask(ClientCmd.GAME_SING_UP, { matchType }).serverId;
  anna.ask(ClientCmd.GAME_SIT_DOWN, {});
  for (const count of [1, 2, 3, 4, 5, 6]) {
    pass(4 * SECOND);
    const told = anna.heardOf(GAME_TASK_ACCEPT);
    expect(new Set(told.map(({ taskId }) => taskId)).size).toBe(count);
    const { task } = anna.player.saved.features.tableTask as { task: { count: number; number: number } };
    task.count = task.number;
    anna.ask(GAME_TASK_RECEIVE, { taskFishId: told.at(-1)!.taskId });
  }
});

test('a lesson is paid once, tells how far he is as often as he asks, and lets his other task wait', () => {
  const { anna, pass } = open();
  const lesson = (guideTaskId: string) => anna.ask(USER_GUIDE_TASK, { guideTaskId, guideInfo: '6' }).result;
  const tasks = () => anna.heardOf(GAME_TASK_ACCEPT).map(({ taskId }) => taskId);
  const guideTo = (guideInfo: string) => anna.ask(USER_CHANGE_GUIDE, { guideType: 1, guideInfo });
  for (const guideTaskId of ['', 'CZ_10001', '__proto__']) {
    expect(anna.refused(USER_GUIDE_TASK, { guideTaskId, guideInfo: '' })).toBe('common_serverError');
  }
  guideTo('22');
  pass(4 * SECOND);
  catches(anna.player, 4);
  guideTo('6');
  anna.ask(ClientCmd.GAME_SIT_DOWN, {});
  expect([lesson('XS_10001'), tasks()]).toEqual(['1', ['ZD_1', 'XS_10001']]);
  catches(anna.player, 2);
  expect(lesson('XS_10001')).toBe('1');
  expect(anna.heardOf(GAME_TASK_STATUS).at(-1)).toMatchObject({ taskId: 'XS_10001', count: 2, status: 0 });
  catches(anna.player, 1);
  anna.ask(GAME_TASK_RECEIVE, { taskFishId: 'XS_10001' });
  expect([lesson('XS_10001'), anna.refused(GAME_TASK_RECEIVE, { taskFishId: 'XS_10002' })]).toEqual([
    '2',
    'task_taken',
  ]);
  guideTo('22');
  pass(4 * SECOND);
  expect(anna.heardOf(GAME_TASK_STATUS).at(-1)).toMatchObject({ taskId: 'ZD_1', count: 4 });
});

test('the first at the table who has all fish of a bounty wins it, and everybody is told', () => {
  const { world, anna, pass } = open({ toured: true });
  const ben = new Guest(world, 'ben');
  pass(151 * SECOND);
  const [bounty] = ben.heardOf(GAME_OFFER_TASK_ACCEPT);
  expect(bounty!.offerTaskFishItems).toHaveLength(3);
  const [{ diamond }, before] = [anna.player, ben.player.diamond];
  for (const { fishType, fishCount } of bounty!.offerTaskFishItems) {
    catches(ben.player, fishCount - 1, fishType);
    catches(anna.player, fishCount + 1, fishType);
  }
  expect(
    anna
      .heardOf(GAME_OFFER_TASK_STATUS)
      .at(-1)!
      .OfferTaskStatusItem.every((one) => one.count === one.totalVal),
  ).toBe(true);
  expect(ben.heardOf(GAME_OFFER_TASK_RECEIVE)).toMatchObject([{ chairId: anna.seat.chairId }]);
  expect([anna.player.diamond - diamond, ben.player.diamond - before]).toEqual([20, 0]);
  expect(states(anna, 'CZ').CZ_10055).toEqual({ curVal: 1, status: 1 });
});

test('after a bounty it is quiet for a while, also for who gets up and sits down at a new table', () => {
  const { anna, pass } = open({ toured: true });
  pass(151 * SECOND);
  const bounties = () => anna.heardOf(GAME_OFFER_TASK_ACCEPT);
  for (const { fishType, fishCount } of bounties()[0]!.offerTaskFishItems) catches(anna.player, fishCount, fishType);
  pass(SECOND);
  anna.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  anna.ask(ClientCmd.GAME_SIT_DOWN, {});
  pass(400 * SECOND);
  expect(bounties()).toHaveLength(1);
  pass(30 * SECOND);
  expect(bounties()).toHaveLength(2);
});

test('a player who loses his connection during a bounty goes on where he was', () => {
  const { world, anna, pass } = open({ toured: true });
  const ben = new Guest(world, 'ben');
  pass(151 * SECOND);
  const { fishType, fishCount } = ben.heardOf(GAME_OFFER_TASK_ACCEPT)[0]!.offerTaskFishItems[0]!;
  catches(anna.player, fishCount, fishType);
  anna.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  catches(ben.player, 1, fishType);
  const ranks = () =>
    ben
      .heardOf(GAME_OFFER_TASK_RANK)
      .at(-1)!
      .offerTaskRankItems.map(({ chairId }) => chairId);
  expect(ranks()).toEqual([ben.seat.chairId]);
  anna.ask(ClientCmd.GAME_SIT_DOWN, {});
  expect(anna.heardOf(GAME_OFFER_TASK_STATUS).at(-1)!.OfferTaskStatusItem[0]!.count).toBe(fishCount);
  expect(ranks()).toEqual([anna.seat.chairId, ben.seat.chairId]);
});

test('a newcomer hears of no bounty before his last lesson, and then he hunts with the others', () => {
  const { world, anna, pass } = open();
  const bounties = (guest: Guest) => guest.heardOf(GAME_OFFER_TASK_ACCEPT).length;
  const guideTo = (guest: Guest, guideInfo: string) => guest.ask(USER_CHANGE_GUIDE, { guideType: 1, guideInfo });
  guideTo(anna, '3');
  pass(200 * SECOND);
  expect(bounties(anna)).toBe(0);
  const ben = new Guest(world, 'ben');
  guideTo(ben, '22');
  pass(31 * SECOND);
  expect([bounties(anna), bounties(ben)]).toEqual([0, 1]);
  guideTo(anna, '22');
  pass(2 * SECOND);
  expect([bounties(anna), bounties(ben)]).toEqual([1, 1]);
});
