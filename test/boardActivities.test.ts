// The activities of the board: what they count and for how long, and how their pages show it.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { SECOND } from '#core/base/days';
import { ITEM } from '#core/items/ids';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { senders } from '#core/net/requests';
import { account } from '#core/player/account';
import { receiveData } from '#core/player/incoming';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { FBMessage } from '#core/proto/FBMessage';
import { type AnswerFields, type Command, decodeAnswer, encodeAnswer } from '#core/proto/messages';
import { RedPointID } from '#core/proto/RedPointID';
import { bus } from '#engine/events';
import type { Prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import type { ActBase } from '#features/activities/ActBase';
import { daysLeft, timeDifferent } from '#features/activities/activityKinds';
import { ACTIVITY_MARKS } from '#features/activities/activityMarks';
import { Guest, holdTimers, openWorld } from './helpers/gameServer';
import { holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

const { ACTIVITY_LIST, ACTIVITY_ONLY_INFO: INFO, ACTIVITY_ONLY_REWARD: CLAIM, REDPOINT_REFRESH } = ClientCmd;
const DAY = 24 * 3600_000;
// ids of activities
const WEEKLY = 110;
const DAILY = 111;
const PAID_TODAY = 113;

test('winnings count for the activities of the day and of the week; each prize is paid once, and then they begin anew', () => {
  holdTimers();
  const { world, clock } = openWorld(); // a Wednesday
  const anna = new Guest(world, 'anna');
  const win = (score: number) => anna.player.did('caught', { room: 1, fishType: 1, multiple: 2, score });
  const statuses = (activityId: number) => anna.ask(INFO, { activityId }).ctivityBaseInfo.map(({ status }) => status);
  win(300_000);
  win(300_000);
  expect([statuses(DAILY), statuses(WEEKLY)]).toEqual([
    [1, 1, 0],
    [1, 0, 0],
  ]);
  vi.advanceTimersByTime(SECOND);
  const lit = anna.heardOf(REDPOINT_REFRESH).flatMap(({ redpoint }) => (redpoint?.show ? redpoint.id : []));
  expect(lit).toContain(RedPointID.RP_ACT_DAILY_SCORE);

  const before = anna.player.count(ITEM.gold);
  const claim = { activityId: DAILY, stage: 1 };
  expect([anna.refused(CLAIM, claim), anna.refused(CLAIM, claim)]).toEqual([undefined, 'activity_claimed']);
  expect(anna.player.count(ITEM.gold) - before).toBe(3000);
  clock.now += DAY;
  expect([statuses(DAILY), statuses(WEEKLY)]).toEqual([
    [0, 0, 0],
    [1, 0, 0],
  ]);
  const { beginTime, endTime } = anna.ask(INFO, { activityId: WEEKLY });
  expect([beginTime <= clock.now, (endTime + 1 - beginTime) / DAY]).toEqual([true, 7]);
  clock.now = endTime + 1;
  expect(statuses(WEEKLY)).toEqual([0, 0, 0]);
});

test('a prize that nobody has claimed when the day or the week ends comes by mail, once', () => {
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna');
  anna.player.did('paid', { yuan: 60, product: 'JB_01' });
  anna.ask(CLAIM, { activityId: PAID_TODAY, stage: 1 });
  const letters = () => {
    const { item } = anna.ask(ClientCmd.USER_EMAIL_INFO, null);
    return item.map(({ content }) => JSON.parse(content)).filter(({ title }) => title === '未领取的奖励');
  };
  expect(letters()).toEqual([]);
  for (const { userEmailId } of anna.ask(ClientCmd.USER_EMAIL_INFO, null).item)
    anna.ask(ClientCmd.READ_USER_EMAIL, { userEmailId });
  clock.now += DAY;
  anna.comeIn();
  const [{ txt, accessory }, ...others] = letters();
  expect([txt, accessory, others]).toEqual([expect.stringContaining('每日充值'), '100001,60000;100002,30', []]);
  expect(anna.heardOf(ClientCmd.REDPOINT_ONLINE_SYNC).at(-1)!.redpoints).toContainEqual(
    expect.objectContaining({ id: RedPointID.RP_Email, show: true }),
  );
  clock.now += 10 * DAY;
  anna.comeIn();
  expect(letters()).toMatchObject([{ txt: expect.stringContaining('每周充值') }, { txt }]);
});

test.each([
  [101, RedPointID.RP_BUG_Activity, 100],
  [102, RedPointID.RP_GZH_Activity, 5],
])('the mark on the tab of activity %s is lit while there is something to claim', (activityId, mark, catches) => {
  holdTimers();
  const anna = new Guest(openWorld().world, 'anna');
  const marks = () => {
    vi.advanceTimersByTime(SECOND);
    return anna.heardOf(REDPOINT_REFRESH).flatMap(({ redpoint }) => (redpoint?.id === mark ? redpoint.show : []));
  };
  for (let i = 0; i < catches; i++) anna.player.did('caught', { room: 1, fishType: 1, multiple: 120, score: 1 });
  expect([ACTIVITY_MARKS[activityId], marks()]).toEqual([mark, [true]]);
  anna.ask(CLAIM, { activityId, stage: 1 });
  expect(marks()).toEqual([true, false]);
});

test('the list names each activity', () => {
  const { LoginQueryActivity: list } = new Guest(openWorld().world, 'anna').ask(ACTIVITY_LIST, null);
  expect(list.map(({ activityType }) => activityType)).toEqual(
    expect.arrayContaining([101, 102, 103, 104, 110, 111, 112, 113]),
  );
  expect(list.filter(({ buttonName }) => !buttonName)).toEqual([]);
});

test('dates have two digits, and the last day counts until it is over', () => {
  expect(timeDifferent(+new Date(2026, 2, 5), +new Date(2026, 2, 12))).toBe('03月05日 - 03月12日');
  expect([1, 25, 55].map((hours) => daysLeft(hours * 3600_000))).toEqual([1, 1, 2]);
});

// ── the page ──

const stage = (taskId: number, status: number, curVal = 40) => ({
  taskId,
  status,
  curVal,
  totalVal: 100,
  text: `stage ${taskId}`,
  awards: [{ id: ITEM.gold, count: 5000 }],
});
let stages: ReturnType<typeof stage>[] = [];
const asked: unknown[] = [];

beforeAll(() => {
  holdOutside();
  HandleMsgPack.getHandleMsgPack().init(receiveData);
  senders.web = (cmd, fields, answered) => {
    asked.push([cmd, fields]);
    const answer = cmd === INFO ? { ctivityBaseInfo: stages } : { activityId: 103, rewards: [] };
    void Promise.resolve().then(() => answered?.(decodeAnswer(cmd, encodeAnswer(cmd, answer as never)) as never));
  };
});
let content: Awaited<ReturnType<typeof openScene>>;
beforeEach(async () => {
  content = await openScene();
  asked.length = 0;
});

async function openPage(type: number) {
  const create = await resources.load<Prefab<ActBase>>(`hall/activity/act${type}/ActNode${type}`);
  const page = create!();
  page.actCurId = type;
  content.put(page);
  await playScene(0.3);
  const cells = [...page.few.items, ...page.many.items].filter(({ node }) => node.active);
  return { page, cells };
}

test('stages with a prize to claim come first, and progress never exceeds its goal', async () => {
  stages = [stage(1, 0), stage(2, 1, 150), stage(3, -1, 100), stage(4, 1, 100)];
  const { cells } = await openPage(103);
  expect(cells.map(({ desLabel, proLabel }) => `${desLabel.text} ${proLabel.text}`)).toEqual([
    'stage 2 100/100',
    'stage 4 100/100',
    'stage 1 40/100',
    'stage 3 100/100',
  ]);
  asked.length = 0;
  cells[0]!.getListener();
  await playScene(0.1);
  expect(asked).toEqual([
    [CLAIM, { activityId: 103, stage: 2 }],
    [INFO, { activityId: 103 }],
  ]);
});

test('an open page is refreshed at midnight, after a purchase, and when the server has a prize that it does not show', async () => {
  stages = [stage(1, 0)];
  const { page } = await openPage(101);
  const asksAt = async <C extends Command>(code: C, news?: AnswerFields<C>) => {
    asked.length = 0;
    HandleMsgPack.getHandleMsgPack().pushMsg({ code, bytes: encodeAnswer(code, news) } as FBMessage);
    HandleMsgPack.getHandleMsgPack().fire();
    await playScene(0.1);
    return asked.length;
  };
  const lit = (id: RedPointID) => asksAt(REDPOINT_REFRESH, { id, redpoint: { id, show: true } });
  expect([await asksAt(ClientCmd.REDPOINT_ONLINE_SYNC), await asksAt(ClientCmd.HALL_MALL_PAY_SUCCESS)]).toEqual([1, 1]);
  stages = [stage(1, 1)];
  expect([await lit(RedPointID.RP_GZH_Activity), await lit(RedPointID.RP_BUG_Activity)]).toEqual([0, 1]);
  expect(page.few.items[0]!.stage?.status).toBe(1);
  // the server lights the mark with each answer: if the page asked again, it would never stop
  expect(await lit(RedPointID.RP_BUG_Activity)).toBe(0);
});

test('without anything to claim, the badge goes out; the third stage of the contest leads to a table', async () => {
  const id = RedPointID.RP_SLBX_Activity;
  account.redPoints.set(id, { id, show: true } as never);
  stages = [stage(3, 0)];
  const { cells } = await openPage(104);
  const start = vi.fn();
  bus.on(ConstantVals.QUICK_START_CLICK, start, cells);
  cells[0]!.jumpListener();
  expect([account.redPoints.get(id)?.show, start.mock.calls.length]).toEqual([false, 1]);
});
