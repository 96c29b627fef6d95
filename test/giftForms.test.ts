// The order forms of the exchange shop: mistakes are told before anything is sent, and each order is sent once.

import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { HttpUtil } from '#core/line/HttpUtil';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { senders } from '#core/net/requests';
import { receiveData } from '#core/player/incoming';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { FBMessage } from '#core/proto/FBMessage';
import { encodeAnswer } from '#core/proto/messages';
import { Button } from '#engine/button';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { touches } from '#engine/touch';
import { GiftShopExchangeAddress } from '#features/exchange/giftShop/GiftShopExchangeAddress';
import { GiftShopExchangeCard } from '#features/exchange/giftShop/GiftShopExchangeCard';
import { GiftShopExchangeItem } from '#features/exchange/giftShop/GiftShopExchangeItem';
import { GiftShopLayer } from '#features/exchange/giftShop/GiftShopLayer';
import { GiftShopPhoneBind } from '#features/exchange/giftShop/GiftShopPhoneBind';
import { nameOf } from '#features/exchange/giftShop/provinces';
import { InputPhoneNumLayer } from '#features/exchange/phoneBill/InputPhoneNumLayer';
import { GIFT_MALL_TABLE } from '#server/features/exchange/giftMall';
import { tap } from './engine/stage';
import { calls, clock, holdOutside } from './helpers/outside';
import { openScene, playScene, switchOff } from './helpers/scene';

// goods
const GOLD = 1001;
const TOP_UP = 1102;
const HOUSEHOLD = 1104;
const BINDING = 8;
const sent = vi.fn();

beforeAll(() => {
  holdOutside();
  HandleMsgPack.getHandleMsgPack().init(receiveData);
  senders.web = (...request) => void sent(...request); // sent, but not answered yet
});

async function open(goodsIndex: number, tickets: number, boughtTimes = 0, asksForBinding = false) {
  sent.mockClear();
  const place = await openScene();
  if (!asksForBinding) switchOff(BINDING);
  PlayerData.initItem({ score: 0, item: [{ toolsId: 100003, count: tickets }] });
  await resources.load(ViewConstantVals.GiftShopExchangeLayer.path);
  const data = { goodsIndex, boughtNum: 0, boughtTimes };
  PopLayerManager.popView(ViewConstantVals.GiftShopExchangeLayer, { data, json: GIFT_MALL_TABLE } as never);
  await playScene(0.5);
  return place.findBelow('formNode')!.children[0]!;
}

test('a tap beside the names closes the list of provinces, and a drag does not', async () => {
  const form = (await open(HOUSEHOLD, 2000)).get(GiftShopExchangeAddress)!;
  form.showProvince();
  await playScene(0.1);
  const { x, y, height } = form.pickerPane.node.worldBox;
  const gap = { x: x + 4, y: y + height / 2 };
  touches.down(1, gap);
  touches.move(1, { ...gap, y: gap.y + 50 });
  touches.up(1, { ...gap, y: gap.y + 50 });
  expect(form.picker.active).toBe(true);
  tap(gap);
  expect(form.picker.active).toBe(false);
});

test('an order for a parcel is sent once, and its address is written as the server reads it', async () => {
  const form = (await open(HOUSEHOLD, 2000)).get(GiftShopExchangeAddress)!;
  void form.pay();
  form.nameBox.type('张/三'); // "/" can't be part of a name, since it separates the parts of an address
  form.phoneBox.type('138a0000 0000');
  void form.pay();
  expect(sent).not.toHaveBeenCalled();
  Object.assign(form, { province: { zh: '浙江', latin: '', cities: [] }, city: { zh: '杭州', latin: '' } });
  form.streetBox.type('西湖路1号');
  form.phoneBox.type('13800000000');
  void form.pay();
  void form.pay();
  expect(sent.mock.calls.map(([cmd, fields]) => [cmd, fields])).toEqual([
    [ClientCmd.GIFTMALL_BUY_GOODS, { goodsIndex: HOUSEHOLD, num: 1, address: '张三/13800000000/浙江/杭州西湖路1号' }],
  ]);
});

test('whoever is bound to no address reads that when he orders, and is led there', async () => {
  switchOff();
  const form = (await open(TOP_UP, 2000, 0, true)).get(GiftShopExchangeCard)!;
  await resources.load(ViewConstantVals.BindPhoneNumLayer.path);
  form.phoneBox.type('13800000000');
  void form.pay();
  await playScene(0.5);
  stage.scene!.findBelow('btnSure')!.get(Button)!.click();
  await playScene(0.5);
  expect([sent.mock.calls, PopLayerManager.isPopLayerExists(ViewConstantVals.BindPhoneNumLayer)]).toEqual([[], true]);
});

test.each([true, false])('phone credit is on its way only if the server has accepted the order: %s', async (isPaid) => {
  const place = await openScene();
  sent.mockClear();
  await resources.loadAll([ViewConstantVals.InputPhoneNumLayer.path, ViewConstantVals.TipsLayer_1.path]);
  PopLayerManager.popView(ViewConstantVals.InputPhoneNumLayer);
  await playScene(0.5);
  const form = place.getBelow(InputPhoneNumLayer)!;
  for (const box of [form.phoneNumInput, form.repeatInput]) box.type('13800001234');
  form.sureBtnClick();
  await playScene(0.5);
  place.findBelow('btnSure')!.get(Button)!.click();
  await playScene(0.5);
  expect([sent.mock.calls.length, PopLayerManager.topView()]).toEqual([1, undefined]);
  const [[, , answered]] = sent.mock.calls as unknown as [[number, object, (answer: object | null) => void]];
  answered(isPaid ? {} : null);
  await playScene(0.5);
  const said = (place.findBelow('label_content') as Label | null)?.text ?? '';
  expect(said.includes('13800001234')).toBe(isPaid);
});

test('who looks for the code in his mail can ask for another one a minute later', async () => {
  await openScene();
  await resources.load(ViewConstantVals.GiftShopPhoneBind.path);
  const order = { goodsIndex: TOP_UP, num: 1, phoneNumber: '13800000000' };
  const place = PopLayerManager.popView(ViewConstantVals.GiftShopPhoneBind, order)!;
  await playScene(0.5);
  const { getBtn, waitLabel } = place.getBelow(GiftShopPhoneBind)!;
  getBtn.click();
  expect([getBtn.node.active, waitLabel.text]).toEqual([false, '60']);
  clock.now += 30_000; // no frames run meanwhile
  await playScene(1);
  expect(waitLabel.text).toBe('30');
  clock.now += 31_000;
  await playScene(1);
  expect([getBtn.node.active, waitLabel.active]).toEqual([true, false]);
});

test('at midnight, the page for points asks what is left of each', async () => {
  await openScene();
  PlayerData.setModuleData('-1'); // the first visit shows what tickets buy
  await resources.load(ViewConstantVals.GiftShopLayer.path);
  PopLayerManager.popView(ViewConstantVals.GiftShopLayer, { json: {} });
  await playScene(0.5);
  sent.mockClear();
  const bytes = encodeAnswer(ClientCmd.REDPOINT_ONLINE_SYNC, { redpoints: [] });
  HandleMsgPack.getHandleMsgPack().pushMsg({ code: ClientCmd.REDPOINT_ONLINE_SYNC, bytes } as FBMessage);
  HandleMsgPack.getHandleMsgPack().fire();
  await playScene(0.5);
  expect(sent.mock.calls.map(([cmd]) => cmd)).toContain(ClientCmd.INTEGRAL_MALL_INFO);
});

test('of two lists of the shop’s goods, the later one stays, whichever arrives last', async () => {
  const { web } = senders;
  onTestFinished(() => void (senders.web = web));
  HttpUtil.init();
  await openScene();
  await resources.load(ViewConstantVals.GiftShopLayer.path);
  PopLayerManager.popView(ViewConstantVals.GiftShopLayer, { json: GIFT_MALL_TABLE });
  await playScene(5.5); // it asks again every five seconds
  const [former, later] = calls.filter(({ url }) => url.includes(`/${ClientCmd.GIFTMALL_REQ_JQ_STOREINFO}`));
  const list = (...goods: number[]) =>
    encodeAnswer(ClientCmd.GIFTMALL_REQ_JQ_STOREINFO, { goods: goods.map((goodsIndex) => ({ goodsIndex })) });
  await later!.reply(list(GOLD) as Uint8Array<ArrayBuffer>);
  await clock.pass(10);
  await former!.reply(list() as Uint8Array<ArrayBuffer>);
  await clock.pass(10);
  expect(stage.scene!.getBelow(GiftShopLayer)!.hotPage.shelf.children).toHaveLength(1);
});

test("a player can't choose more goods than he can pay", async () => {
  const form = (await open(GOLD, 120)).get(GiftShopExchangeItem)!;
  for (let i = 0; i < 5; i++) form.addBtnListener();
  expect([form.countLabel.text, form.costLabel.text, form.sumBtn.interactable]).toEqual(['2', '100', false]);
  for (let i = 0; i < 5; i++) form.desBtnListener();
  expect([form.countLabel.text, form.subBtn.interactable]).toEqual(['1', false]);
});

test.each([
  ['zh', '沈阳 万宁'],
  ['zh_tw', '瀋陽 萬寧'],
  ['en', 'Shenyang Wanning'],
] as const)('places are written as the player reads: %s', async (language, written) => {
  await i18nMgr.setLanguage(language);
  const places = [
    { zh: '沈阳', latin: 'Shenyang' },
    { zh: '万宁', latin: 'Wanning' },
  ];
  expect(places.map(nameOf).join(' ')).toBe(written);
});
