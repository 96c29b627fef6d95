// The daily gifts: what the server gives and sells from one day to the next, and how their window sorts them.
import { expect, test, vi } from 'vitest';
import * as tables from '#core/base/tables';
import { ITEM } from '#core/items/ids';
import { senders } from '#core/net/requests';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { StateIdEnum } from '#core/proto/enums';
import { RedPointID } from '#core/proto/RedPointID';
import { resources } from '#engine/resources';
import { DailyGiftLayer } from '#features/giftPacks/daily/DailyGiftLayer';
import { type DayGiftTable, dayGiftsOf, firstOf } from '#features/giftPacks/daily/dayGifts';
import { marksOf } from '#server/core/notices';
import { DAY_GIFT_TABLE } from '#server/features/giftPacks/dayGiftTable';
import { Guest, openWorld } from './helpers/gameServer';
import { holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

const { CHARGE_DAYGIFT_INFO_REQ: INFO, CHARGE_DAYGIFT_FREEAWARD_GET: TAKE } = ClientCmd;
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

function arrive() {
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna');
  const buy = (product: string) => {
    const before = anna.player.gold;
    world.pages.standInStore!(new URLSearchParams({ product }), world, anna.player, 'zh');
    return anna.player.gold - before;
  };
  const pack = (task: number) => anna.ask(INFO, null).tasks.find(({ id }) => id === task)!;
  const isCalled = () =>
    marksOf(anna.player, world).some(({ id, show }) => id === RedPointID.RP_DAYGIFT_UPLEVEL && show);
  return { anna, clock, buy, pack, isCalled };
}

test('the free gift comes three times a day, ten minutes apart, and anew after midnight', () => {
  const { anna, clock, pack } = arrive();
  const take = () => anna.refused(TAKE, null);
  const before = anna.player.gold;
  expect([take(), take()]).toEqual([undefined, 'dailyGift_early']);
  clock.now += 10 * MINUTE - 1;
  expect(take()).toBe('dailyGift_early');
  clock.now++;
  expect(take()).toBeUndefined();
  clock.now += 10 * MINUTE;
  expect([take(), take(), pack(1).leftTime]).toEqual([undefined, 'dailyGift_limit', 0]);
  expect(anna.player.gold - before).toBe(9000);
  clock.now += DAY;
  expect([pack(1).leftTime, take()]).toEqual([3, undefined]);
});

test('the free gift greets nobody on his first day, and later until the first of the day is taken', () => {
  const { anna, clock } = arrive();
  const greets = () =>
    anna
      .ask(ClientCmd.ONLINE_SYNC_USERSTATES, null)
      .state.find(({ stateId }) => stateId === StateIdEnum.State_DailyGift)!.showFlag;
  const first = greets();
  clock.now += DAY;
  const second = greets();
  anna.ask(TAKE, null);
  expect([first, second, greets()]).toEqual([false, true, false]);
});

test('a pack gives more each day in a row, once a day, and calls for the next; a missed day begins anew', () => {
  const { clock, buy, pack, isCalled } = arrive();
  const days = [0, 1, 2, 3, 5].map((day, i, all) => {
    clock.now += (day - (all[i - 1] ?? 0)) * DAY;
    const { leftTime, level } = pack(2);
    const calls = isCalled();
    return [calls, leftTime, level, buy('MR_01'), buy('MR_01'), isCalled(), pack(2).leftTime, pack(2).level];
  });
  expect(days).toEqual([
    [false, 1, 0, 120_000, 0, false, 0, 1],
    [true, 1, 1, 160_000, 0, false, 0, 2],
    [true, 1, 2, 240_000, 0, false, 0, 3],
    [true, 1, 2, 240_000, 0, false, 0, 3],
    [false, 1, 0, 120_000, 0, false, 0, 1],
  ]);
});

const table = DAY_GIFT_TABLE as DayGiftTable;
const task = (id: number, leftTime: number, level = 0, freeTime = 0) => ({
  id,
  type: id === 1 ? 0 : 1,
  leftTime,
  level,
  freeTime,
});

test.each<[string, tasks: object[], jump: boolean, order: number[], first: number]>([
  ['the free gift', [task(1, 3), task(2, 1)], false, [1, 2], 1],
  ['a row that has begun', [task(1, 3), task(2, 1), task(3, 1, 1)], false, [3, 1, 2], 3],
  ['what is left when the first has been sold', [task(1, 2, 0, 99), task(2, 0, 1), task(3, 1)], false, [2, 3, 1], 3],
  ['what is free, for those who come for it', [task(2, 0, 1), task(1, 1)], true, [2, 1], 1],
  ['a sold pack, when nothing is left', [task(1, 0), task(2, 0, 3)], false, [2, 1], 2],
  ['nothing that the tables lack', [task(9, 1, 1), task(2, 1)], false, [2], 2],
])('the window opens with %s', (_, tasks, jump, order, first) => {
  const gifts = dayGiftsOf({ tasks } as never, table, 50);
  expect([gifts.map(({ id }) => id), firstOf(gifts, 50, jump)?.id]).toEqual([order, first]);
});

test('a pack shows its three days beside what the mall gives for the same money', () => {
  const [pack] = dayGiftsOf({ tasks: [task(2, 1)] } as never, table, 0);
  const gold = pack!.showItem.filter(({ itemId }) => itemId === ITEM.gold);
  expect(gold.map(({ day, price, disPrice }) => [day, price, disPrice])).toEqual([
    [0, 120_000, 60_000],
    [1, 160_000, 60_000],
    [2, 240_000, 60_000],
  ]);
});

test('who has taken the free gift, and looks at the packs before the new list is there, has no red mark', async () => {
  holdOutside();
  vi.spyOn(tables, 'getJsonByFileName').mockResolvedValue(DAY_GIFT_TABLE);
  const scene = await openScene();
  await resources.load(ViewConstantVals.DailyGiftLayer.path);
  senders.web = (cmd, _fields, answered) => void (cmd === TAKE && answered?.({ awards: [] } as never));
  PopLayerManager.popView(ViewConstantVals.DailyGiftLayer, { data: { tasks: [task(1, 3), task(2, 1)] } as never });
  await playScene(1);
  const isLit = () => PlayerData.getRedDataById(RedPointID.RP_DAYGIFT_FREE)?.show;
  const before = isLit();
  const it = scene.getBelow(DailyGiftLayer)!;
  it.btnListener();
  PlayerData.refreshRedPoint({ redpoint: { id: RedPointID.RP_DAYGIFT_FREE, show: false } }); // as the server says
  await playScene(1);
  it.choose(2);
  expect([before, isLit()]).toEqual([true, false]);
});

test('a free gift that has been taken is not offered once more, also when the answer came late', async () => {
  holdOutside();
  vi.spyOn(tables, 'getJsonByFileName').mockResolvedValue(DAY_GIFT_TABLE);
  const scene = await openScene();
  await resources.loadAll([ViewConstantVals.DailyGiftLayer.path, ViewConstantVals.CongratulationsLayer.path]);
  let left = 3;
  let arrive = () => {};
  senders.recall = async () => {};
  senders.web = (cmd, _fields, answered, failed) => {
    if (cmd === INFO) answered?.({ tasks: [task(1, left)] } as never);
    if (cmd !== TAKE) return;
    failed?.();
    arrive = () => answered?.({ awards: [] } as never);
  };
  PopLayerManager.popView(ViewConstantVals.DailyGiftLayer, { data: { tasks: [task(1, left)] } as never });
  await playScene(1);
  const it = scene.getBelow(DailyGiftLayer)!;
  it.btnListener();
  await playScene(1);
  left = 2;
  arrive();
  await playScene(1);
  expect(it.getNodeLabel.text).toBe('2');
});
