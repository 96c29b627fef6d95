// The points shop: what the server lets a player have, and what its window makes of it.
import { beforeAll, expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { TipsLayer } from '#core/popups/TipsLayer';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { probedViews } from '#engine/probe';
import { stage } from '#engine/stage';
import { IntegralShopConversion } from '#features/exchange/points/IntegralShopConversion';
import { IntegralShopPrefab } from '#features/exchange/points/IntegralShopPrefab';
import { listedFor, pointsGoodsFor } from '#features/exchange/points/pointsGoods';
import { POINTS_SHOP } from '#server/features/exchange/pointsRows';
import { itemRow } from '#server/tables/items';
import { pointsForVip } from '#server/tables/vip';
import { tap } from './engine/stage';
import { openGame, openServices, playTable } from './helpers/gameScene';
import { Guest, openWorld } from './helpers/gameServer';
import { calls, line, webAnswer } from './helpers/outside';

const { INTEGRAL_MALL_INFO: INFO, INTEGRAL_MALL_BUYGOODS: BUY } = ClientCmd;
// goods
const GOLD_WARHEAD = 3;
const PLATINUM_WARHEAD = 4;

function arrive(points: number, vip = 0) {
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna', 14);
  const { saved } = anna.player;
  saved.items = { [ITEM.points]: points };
  saved.payAmountSum = saved.payPointSum = pointsForVip(vip);
  return { anna, saved, clock };
}

test('all that points buy is in the catalogue of items, and has a price', () => {
  expect(POINTS_SHOP.filter(({ item, price }) => !itemRow(item) || !(price > 0))).toEqual([]);
});

test('points also buy a phone credit card, but only warheads at the table', () => {
  const { anna, saved } = arrive(6000);
  const { goods } = anna.ask(INFO, null);
  const card = goods.find(({ itemId }) => itemId === ITEM.creditCard)!;
  expect(listedFor(goods, 0).length).toBe(goods.length - 1);
  anna.ask(BUY, { goodsId: card.goodsId, num: 1 });
  expect(saved.items).toMatchObject({ [ITEM.points]: 0, [ITEM.creditCard]: 1 });
});

test('points buy so many a day, by VIP level, and more tomorrow', () => {
  const { anna, saved, clock } = arrive(9000, 3);
  expect(anna.ask(BUY, { goodsId: GOLD_WARHEAD, num: 2 })).toMatchObject({ success: true, goods: { boughtTimes: 2 } });
  expect(anna.ask(BUY, { goodsId: GOLD_WARHEAD, num: 1 }).goods!.boughtTimes).toBe(3);
  expect([saved.items, anna.refused(BUY, { goodsId: GOLD_WARHEAD, num: 1 })]).toEqual([
    { [ITEM.points]: 6000, [ITEM.goldWarhead]: 3 },
    'IntegralShop_errBuy',
  ]);
  clock.now += 24 * 3600_000;
  expect(anna.refused(BUY, { goodsId: GOLD_WARHEAD, num: 1 })).toBeUndefined();
});

test.each([
  ['more than he can pay', 999, GOLD_WARHEAD, 1, 'IntegralShopIntegral_Insufficient'],
  ['more than he may have', 9000, GOLD_WARHEAD, 2, 'IntegralShop_errBuy'],
  ['what his VIP level does not open', 9000, PLATINUM_WARHEAD, 1, 'pointShop_vipOpen'],
  ['none', 9000, GOLD_WARHEAD, 0, 'common_serverError'],
  ['less than none', 9000, GOLD_WARHEAD, -5, 'common_serverError'],
  ['what there is not', 9000, 99, 1, 'common_serverError'],
])('%s: refused, and nothing changes hands', (_, points, goodsId, num, words) => {
  const { anna, saved } = arrive(points);
  expect([anna.refused(BUY, { goodsId, num }), saved.items]).toEqual([words, { [ITEM.points]: points }]);
});

test('the window counts what is left at the own VIP level, and shows it first', () => {
  const { goods } = arrive(0).anna.ask(INFO, null);
  const limited = { ...goods[0]!, buyLimit: '0-1,3-2,5-3', boughtTimes: 1 };
  const look = (vip: number, more = {}) =>
    listedFor([{ ...limited, ...more }], vip).map((one) => [one.leftTimes, one.opensAt]);
  expect([look(3), look(4), look(0), look(0, { boughtTimes: 4 })]).toEqual([[[1, 5]], [[0, 5]], [[0, 3]], [[0, 3]]]);
  expect([look(3, { show: -1 }), look(3, { show: 4 }), look(4, { show: 4 }).length]).toEqual([[], [], 1]);
  const [first, second] = [limited, { ...limited, order: 9, boughtTimes: 0 }];
  expect(listedFor([first, second], 0).map(({ order }) => order)).toEqual([9, 1]);
});

// ── the window ──

beforeAll(openServices);

test('taps in a row buy once, and what has been bought flies to the warheads', async () => {
  const { goods } = arrive(0).anna.ask(INFO, null);
  await openGame(14);
  const own = (points: number) => PlayerData.decode({ score: 5, toolsChange: [{ id: ITEM.points, count: points }] });
  own(400);
  tap(stage.scene!.findBelow('btn_integralShop')!);
  await playTable(0.5);
  await webAnswer(INFO, { goods: [] });
  line().tell(ClientCmd.REDPOINT_ONLINE_SYNC, { redpoints: [] }); // midnight: what is left of each is whole again
  await playTable(0.5);
  await webAnswer(INFO, { goods });
  await playTable(0.5);
  tap(stage.scene!.getBelow(IntegralShopPrefab)!.btn_gold);
  await playTable(0.5);
  const dialog = stage.scene!.getBelow(IntegralShopConversion)!;
  for (let i = 0; i < 2; i++) tap(dialog.sumBtn);
  expect([dialog.curCostNum.text, dialog.sureBtn.interactable]).toEqual(['600', false]); // seen, but not to be had
  own(1000);
  tap(dialog.maxBtn);
  expect([dialog.curNum.text, dialog.curCostNum.text]).toEqual(['×5', '1000']);
  for (let i = 0; i < 3; i++) tap(dialog.sureBtn);
  await playTable(0.1);
  expect(calls.filter(({ url }) => url.includes(`/${BUY}`)).length).toBe(1);
  await webAnswer(BUY, { success: true, goods: goods[0] });
  await playTable(0.5);
  tap(stage.scene!.getBelow(TipsLayer)!.btnSure);
  await playTable(0.5);
  expect(probedViews.names()).toEqual([]);
  expect(stage.scene!.findBelow('bag_20000')).toBeTruthy();
  await playTable(2);
  expect(stage.scene!.findBelow('bag_20000')).toBeFalsy();
});

test('who redeems a phone credit card reads that it is in his bag, not among the warheads', async () => {
  const { goods } = arrive(0).anna.ask(INFO, null);
  const card = goods.find(({ itemId }) => itemId === ITEM.creditCard)!;
  await openGame(14);
  PlayerData.decode({ score: 5, toolsChange: [{ id: ITEM.points, count: card.price }] });
  PopLayerManager.popView(ViewConstantVals.IntegralShopConversion, pointsGoodsFor(card, 0));
  await playTable(0.5);
  tap(stage.scene!.getBelow(IntegralShopConversion)!.sureBtn);
  await webAnswer(BUY, { success: true, goods: card });
  await playTable(0.5);
  expect(stage.scene!.getBelow(TipsLayer)!.label_content.text).toBe('兑换成功！可在背包中查看！');
});
