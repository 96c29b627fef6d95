// Signing in each day: the server pays each reward once, and the window shows what can be taken.
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ITEM } from '#core/items/ids';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { senders } from '#core/net/requests';
import { receiveData } from '#core/player/incoming';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { PrizeWheel } from '#core/popups/PrizeWheel';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { StateIdEnum } from '#core/proto/enums';
import { encodeAnswer } from '#core/proto/messages';
import { RedPointID } from '#core/proto/RedPointID';
import { resources } from '#engine/resources';
import type { Label } from '#engine/text/label';
import { VipTurnTableLayer } from '#features/shop/vip/VipTurnTableLayer';
import { VipTurntableTip } from '#features/shop/vip/VipTurntableTip';
import { NewSevenGiftLayer } from '#features/signIn/NewSevenGiftLayer';
import { SignTurnTableLayer } from '#features/signIn/SignTurnTableLayer';
import { monthlyProgress } from '#features/signIn/signIn';
import { greetingsOf } from '#server/core/notices';
import { Guest, openWorld } from './helpers/gameServer';
import { holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

const { SEVEN_SIGN_SHOW: SHOW, SEVEN_SIGN_RECV: CLAIM, SIGN_NEW_PLAYER: SPIN } = ClientCmd;
const DAY = 24 * 3600_000;

function arrive(payPointSum = 0) {
  const { world, clock } = openWorld();
  clock.now = Date.UTC(2027, 0, 4);
  const anna = new Guest(world, 'anna');
  anna.player.saved.payPointSum = payPointSum;
  const claim = (id: number, extId = -1) => {
    const before = { ...anna.player.saved.items };
    const refusal = anna.refused(CLAIM, { id, extId });
    const gained = [ITEM.gold, ITEM.freeze].map((item) => anna.player.count(item) - (before[item] ?? 0));
    return refusal ?? gained;
  };
  return { world, anna, clock, claim, state: () => anna.ask(SHOW, null) };
}

test('a day is paid once, a missed one waits, and the chests count the days of the month', () => {
  const { anna, clock, claim, state } = arrive();
  expect([claim(2), claim(101), claim(-1), claim(1), claim(1)]).toEqual([
    'activity_ahead',
    'activity_ahead',
    'activity_ahead',
    [5000, 0],
    'activity_claimed',
  ]);
  clock.now += 3 * DAY;
  expect([state().curDay, claim(2)]).toEqual([2, [0, 3]]);
  clock.now += DAY;
  expect([claim(3), claim(101), claim(101)]).toEqual([[10_000, 0], [10_000, 0], 'activity_claimed']);
  clock.now += 28 * DAY;
  expect(state()).toMatchObject({ curDay: 4, totalDay: 0, monthSign: [{ status: 0 }, {}, {}, {}] });
  expect(anna.ask(ClientCmd.USER_EMAIL_INFO, null).item).toHaveLength(1); // the welcome; no chest that was opened
});

test('who has signed in by a clock that was an hour ahead, on the next day already, does not do so twice', () => {
  const { anna, clock, claim } = arrive();
  clock.now += DAY;
  claim(1);
  Object.assign(anna.world, { now: () => clock.now }); // as after a new start
  clock.now -= DAY;
  expect(claim(2)).toBe('activity_ahead');
  clock.now += 2 * DAY;
  expect(claim(2)).toEqual([0, 3]);
});

test('a chest that is still closed when the month ends comes by mail', () => {
  const { anna, clock, claim, state } = arrive();
  for (const day of [1, 2, 3]) {
    expect(claim(day)).not.toBe('activity_ahead');
    clock.now += DAY;
  }
  clock.now += 28 * DAY;
  expect([state().monthSign[0]!.status, state().totalDay]).toEqual([0, 0]);
  const letters = anna.ask(ClientCmd.USER_EMAIL_INFO, null).item.map(({ content }) => JSON.parse(content));
  expect(letters.filter(({ txt }) => txt.includes('每月签到'))).toMatchObject([{ accessory: '100001,10000;100011,5' }]);
});

test('a week: each morning but the first greets with the next reward, and the tasks that ask for signing in count it', () => {
  const { world, anna, clock, state, claim } = arrive();
  anna.player.saved.created = clock.now;
  const task = (id: string) => {
    const { webTaskStatus } = anna.ask(ClientCmd.WEB_TASK_STATUS, { moduleId: id.slice(0, 2) });
    const { curVal, status } = webTaskStatus.find(({ taskId }) => taskId === id)!;
    return [curVal, status];
  };
  const greets = () =>
    greetingsOf(anna.player, world).some((one) => one.stateId === StateIdEnum.State_SevenDay_SignUp && one.showFlag);
  for (let day = 1; day <= 7; day++) {
    expect([greets(), state().curDay, task('MR_10001')]).toEqual([day > 1, day, [0, 0]]);
    claim(day);
    expect([greets(), task('MR_10001')]).toEqual([false, [1, 1]]);
    expect(anna.refused(ClientCmd.WEB_TASK_REWARDS, { taskId: 'MR_10001' })).toBeUndefined();
    expect([task('CZ_10121'), task('CZ_10131')]).toEqual([
      [day, day < 2 ? 0 : 1],
      [day, day < 3 ? 0 : 1],
    ]);
    clock.now += DAY;
  }
  expect(state().monthSign.map(({ status }) => status)).toEqual([1, 0, 0, 0]);
});

test('nobles get their gold and twice what is marked; nobody else can claim it', () => {
  expect(arrive().claim(1, 0)).toBe('activity_ahead');
  const { clock, claim, state } = arrive(500);
  expect([claim(1, 0), claim(-1, 0), state().wealStatus]).toEqual([[25_000, 0], 'activity_claimed', -1]);
  clock.now += DAY;
  expect([state().wealStatus, claim(2)]).toEqual([1, [0, 6]]);
});

test("a newcomer multiplies the next day's reward once, after he has signed in", () => {
  const { anna, clock, claim, state } = arrive();
  expect(anna.refused(SPIN, { id: 2 })).toBe('activity_ahead');
  claim(1);
  const { multiple, rewards } = anna.ask(SPIN, { id: 2 });
  expect([rewards, multiple > 1]).toMatchObject([[{ id: ITEM.freeze, count: 3 * multiple }], true]);
  expect([anna.refused(SPIN, { id: 2 }), state().sevenSign[1]!.status]).toEqual(['activity_claimed', 2]);
  clock.now += DAY;
  expect([claim(2), state().sevenSign[2]!.rewards[0]!.count]).toEqual([[0, 3 * multiple], 10_000]);
});

test('the chests stand at equal distances along the bar', () => {
  const at = [0, 1.5, 5, 15, 30, 31].map((days) => monthlyProgress(days, [3, 7, 15, 30]));
  expect(at).toEqual([0, 0.125, 0.375, 0.75, 1, 1]);
});

test('the wheel spins once a day, and pays nobles twice what its sector says', () => {
  const { anna, clock } = arrive(500);
  const { awards } = anna.ask(ClientCmd.USER_EVERY_SIGN, null);
  for (let day = 0; day < 3; day++) {
    const before = { ...anna.player.saved.items };
    const { id, count } = awards[anna.ask(ClientCmd.USER_EVERY_SIGN_RECV, null).awardsID - 1]!;
    expect(anna.player.count(id) - (before[id] ?? 0)).toBe(2 * count);
    expect(anna.refused(ClientCmd.USER_EVERY_SIGN_RECV, null)).toBe('sign_wheelSpun');
    clock.now += DAY;
  }
});

// ── the windows, with the real server behind it ──

let anna: Guest;
let clock: { now: number };
const asked: object[] = [];
beforeAll(async () => {
  holdOutside();
  vi.useFakeTimers({ toFake: ['setInterval'] });
  await resources.loadAll([views.SevenGiftLayer.path, views.SignTurnTableLayer.path]);
  HandleMsgPack.getHandleMsgPack().init(receiveData);
  senders.web = (cmd, fields, answered, failed) => {
    asked.push([cmd, fields]);
    void Promise.resolve().then(() => {
      if (anna.refused(cmd, fields as never)) return failed?.();
      return answered?.(lastAnswer as never);
    });
  };
});
let lastAnswer: unknown;
let content: Awaited<ReturnType<typeof openScene>>;
beforeEach(async () => {
  content = await openScene();
  asked.length = 0;
  ({ anna, clock } = arrive(500));
  const ask = anna.ask.bind(anna);
  anna.ask = ((cmd: never, fields: never) => (lastAnswer = ask(cmd, fields))) as never;
});

async function openWindow() {
  PopLayerManager.popView(views.SevenGiftLayer);
  await playScene(0.5);
  return content.getBelow(NewSevenGiftLayer)!;
}

test('one button takes all of today; then the spin stops at what was won', async () => {
  const window = await openWindow();
  expect([window.allSignBtn.interactable, window.vipAwardCountNode.text]).toEqual([true, '2万']);
  asked.length = 0;
  void window.clickAllSignBtn();
  await playScene(0.1);
  expect(asked).toEqual([[CLAIM, { id: 1, extId: 0 }]]);
  PopLayerManager.closeView(views.CongratulationsLayer, null, true);
  await playScene(0.2);
  const tomorrow = window.dayNodes[1]!;
  expect([window.graySignBtn.active, tomorrow.spinBtn.node.active]).toEqual([true, true]);
  tomorrow.onSpin!();
  await playScene(3);
  const { count } = (lastAnswer as { rewards: { count: number }[] }).rewards[0]!;
  expect([(tomorrow.amountLabel as Label).text, tomorrow.tomorrowNode.active]).toEqual([`x${count}`, true]);
});

test('a spin whose answer comes late shows what tomorrow brings, and hands out nothing today', async () => {
  anna.ask(CLAIM, { id: 1, extId: 0 });
  const window = await openWindow();
  const { web, recall } = senders;
  senders.recall = async () => {};
  senders.web = (_cmd, fields, answered, failed) => {
    senders.web = web;
    failed?.();
    answered?.(anna.ask(SPIN, fields as never) as never);
  };
  window.dayNodes[1]!.onSpin!();
  await playScene(3);
  senders.recall = recall;
  const { rewards } = anna.ask(SHOW, null).sevenSign[1]!;
  expect([PopLayerManager.isPopLayerExists(views.CongratulationsLayer), window.dayNodes[1]!.amountLabel.text]).toEqual([
    false,
    `x${rewards[0]!.count}`,
  ]);
});

test('midnight lights the badge, and the open window has a new day', async () => {
  anna.ask(CLAIM, { id: 1, extId: 0 });
  const window = await openWindow();
  expect(window.allSignBtn.interactable).toBe(false);
  clock.now += DAY;
  vi.advanceTimersByTime(1000);
  const [badges] = anna.heardOf(ClientCmd.REDPOINT_ONLINE_SYNC);
  expect(badges!.redpoints.find(({ id }) => id === RedPointID.RP_SEVEN_SIGN)!.show).toBe(true);
  const packets = HandleMsgPack.getHandleMsgPack();
  const bytes = encodeAnswer(ClientCmd.REDPOINT_ONLINE_SYNC, badges);
  packets.pushMsg({ code: ClientCmd.REDPOINT_ONLINE_SYNC, id: 0, channel: 0, bytes } as never);
  packets.fire();
  await playScene(0.2);
  expect(window.allSignBtn.interactable).toBe(true);
});

test('the wheel stops with what was won at its pointer, and two taps are one spin', async () => {
  PopLayerManager.popView(views.SignTurnTableLayer);
  await playScene(0.5);
  let window!: SignTurnTableLayer;
  content.walk((node) => void (window = node.get(SignTurnTableLayer) ?? window));
  asked.length = 0;
  window.startTurnAroundClick();
  window.startTurnAroundClick();
  await playScene(6.5);
  const sector = (lastAnswer as { awardsID: number }).awardsID - 1;
  expect(asked).toHaveLength(1);
  expect(Math.cos(((window.bgNode.angle - 36 * sector) * Math.PI) / 180)).toBeCloseTo(1);
});

test('after a spin whose answer comes late, the wheel for VIP players says how many are left', async () => {
  const { web, recall } = senders;
  await resources.loadAll([views.VipTurnTableLayer.path, views.VipTurnTableTipNode.path]);
  PopLayerManager.popView(views.VipTurnTableLayer);
  await playScene(0.5);
  let window!: VipTurnTableLayer;
  content.walk((node) => void (window = node.get(VipTurnTableLayer) ?? window));
  senders.recall = async () => {};
  senders.web = (_cmd, _fields, answered, failed) => {
    failed?.();
    answered?.({ awardsID: 1, remainCount: 4 } as never);
  };
  window.startTurnAroundClick();
  await playScene(0.5);
  content.getBelow(VipTurntableTip)!.sendTurnTableCommand();
  await playScene(0.5);
  Object.assign(senders, { web, recall });
  expect([window.leftCount.text, PopLayerManager.isPopLayerExists(views.CongratulationsLayer)]).toEqual(['4', true]);
});

test.each([
  ['every day', views.SignTurnTableLayer, ClientCmd.USER_EVERY_SIGN],
  ['for VIP players', views.VipTurnTableLayer, ClientCmd.VIP_LUCKY_WHEEL_SHOW],
])('the wheel %s asks at a tap for prizes that got lost on the way', async (_, view, cmd) => {
  const { web } = senders;
  senders.web = (_cmd, _fields, _answered, failed) => failed?.();
  await resources.load(view.path);
  PopLayerManager.popView(view);
  await playScene(0.5);
  senders.web = web;
  content.getBelow<PrizeWheel & { startTurnAroundClick(): void }>(PrizeWheel as never)!.startTurnAroundClick();
  await playScene(0.1);
  expect(asked.flat()).toContain(cmd);
});
