// The bag's windows: what they show of what the player owns, and that nothing is asked for twice.
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { ITEM } from '#core/items/ids';
import { Packs } from '#core/items/Packs';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import type { Failed } from '#core/net/pending';
import { senders } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { receiveData } from '#core/player/incoming';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { encodeAnswer } from '#core/proto/messages';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { resources } from '#engine/resources';
import type { Label } from '#engine/text/label';
import { BagItemUseLayer } from '#features/bag/BagItemUseLayer';
import { BagLayer } from '#features/bag/BagLayer';
import { GoodsNode } from '#features/bag/GoodsNode';
import { BagHandleType } from '#features/bag/itemDeals';
import { bagItems } from '#features/bag/owned';
import { Transfer } from '#features/bag/rules';
import { type BoxRecord, recordLists } from '#features/bag/safeBox/records';
import { StoringRecordsLayer } from '#features/bag/safeBox/StoringRecordsLayer';
import { AccessLayer } from '#features/bag/warehouse/AccessLayer';
import { SavingMoneyNode, savedGold } from '#features/bag/warehouse/SavingMoneyNode';
import { ITEM_TABLE } from '#server/tables/items';
import { holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

const DAY = 86_400_000;

/** The requests of a test, each with a function that answers it. */
const asked: { cmd: ClientCmd; fields: unknown; answer: (fields: object) => void; refuse?: Failed }[] = [];
const askedFor = (cmd: ClientCmd) => asked.filter((one) => one.cmd === cmd);

let content: Node;

beforeAll(() => {
  holdOutside();
  HandleMsgPack.getHandleMsgPack().init(receiveData);
  Packs.data = ITEM_TABLE as unknown as typeof Packs.data;
  senders.web = (cmd, fields, answered, refuse) =>
    void asked.push({ cmd, fields, answer: (fields) => answered?.(fields as never), refuse });
  senders.recall = async () => {};
});
beforeEach(async () => {
  content = await openScene();
  asked.length = 0;
});

const own = (owned: Record<number, number>) =>
  PlayerData.initItem({ item: Object.entries(owned).map(([id, count]) => ({ toolsId: Number(id), count })) });

async function openBag() {
  await resources.load(views.BagLayer.path);
  PopLayerManager.popView(views.BagLayer);
  await playScene(0.5);
  return content.getBelow(BagLayer)!;
}

const cellsOf = (list: Node) =>
  list.children.map((cell) => cell.get(GoodsNode)!).filter(({ goodNode }) => goodNode.active);
const countsIn = (list: Node) => cellsOf(list).map(({ goodCount }) => goodCount.text);

test('the next pack comes first, then the newest kinds; skills stand there when there are none, money never', () => {
  own({ [ITEM.gold]: 5, [ITEM.diamond]: 5, 100056: 1, 100057: 1, [ITEM.lamp]: 2, [ITEM.topUp30]: 1, [ITEM.spirit]: 0 });
  const shown = bagItems().map(({ id, count }) => [id, count]);
  expect(shown[0]).toEqual([100056, 1]);
  expect(shown.slice(1)).toEqual([
    [ITEM.topUp30, 1],
    [ITEM.horn, 0],
    [ITEM.lamp, 2],
    [ITEM.rage, 0],
    [ITEM.lock, 0],
    [ITEM.freeze, 0],
  ]);
});

test('what has been sold leaves the bag, also from the card of the chosen item', async () => {
  own({ [ITEM.bronzeWarhead]: 1, [ITEM.lamp]: 2 });
  const { bagLNode: bag } = await openBag();
  const warhead = Packs.data[ITEM.bronzeWarhead]!.name;
  cellsOf(bag.goodsLayout)[countsIn(bag.goodsLayout).indexOf('1')]!.click();
  expect(bag.card.goodsNameLabel.text).toBe(warhead);
  PlayerData.decode({ score: 5, toolsChange: [{ id: ITEM.bronzeWarhead, count: 0 }] });
  expect(countsIn(bag.goodsLayout)).not.toContain('1');
  expect(bag.card.goodsNameLabel.text).not.toBe(warhead);
});

test('items in the safe box are not shown in the bag, also after new balances; the box takes six kinds', async () => {
  const kinds = [100005, 100006, 100007, 100008, 100009, 100093, 100094];
  own(Object.fromEntries(kinds.map((id) => [id, 3])));
  const bag = await openBag();
  const { safeBoxNode: box } = bag;
  PlayerData.decode({ vipLevel: 4 });
  bag.openSafeBox();
  for (const id of kinds.slice(0, 6)) bus.emit(ConstantVals.SAFEBOX_SAVE, id, 2);
  bag.refreshProperty(); // the server has sent the balances again
  const sides = () => [countsIn(box.leftLayout_SB), countsIn(box.rightLayout_SB)].map((counts) => counts.join(''));
  expect(sides()).toEqual(['222222', '1111113']);
  cellsOf(box.rightLayout_SB)[6]!.click();
  await playScene(0.5);
  expect([views.TipsLayer_1, views.SafeBoxAccessLayer].map((view) => PopLayerManager.isPopLayerExists(view))).toEqual([
    true,
    false,
  ]);
  cellsOf(box.leftLayout_SB)[0]!.click();
  expect(sides()).toEqual(['22222', '3111113']);
});

test('who gets no answer when he puts something away sees what has become of it', async () => {
  own({ [ITEM.lamp]: 3 });
  const { bagLNode: bag } = await openBag();
  await resources.load(views.AccessLayer.path);
  PopLayerManager.popView(views.AccessLayer, [ITEM.lamp, Transfer.putIn, 3]);
  await playScene(0.5);
  content.getBelow(AccessLayer)!.sureBtnClick();
  const moves = () => askedFor(ClientCmd.IN_OUT_USER_ITEMS_STORANGE).map(({ fields }) => fields);
  askedFor(ClientCmd.IN_OUT_USER_ITEMS_STORANGE)[0]!.refuse!();
  await playScene(0.5);
  expect(moves()[1]).toEqual({ type: Transfer.none });
  receiveData(ClientCmd.USER_PROFILE_DISPLAY, encodeAnswer(ClientCmd.USER_PROFILE_DISPLAY, {})); // asked for in doubt
  expect(countsIn(bag.goodsLayout)).not.toContain('3');
});

test('if the server refuses the remembered password, the player is asked for it', async () => {
  const { mUserInfo } = GameUtil.instance;
  Object.assign(mUserInfo, { userSecPwdString: 'old123', IsTwoPassword: true });
  const bag = await openBag();
  void bag.openWareHouse();
  void bag.openWareHouse();
  const reads = askedFor(ClientCmd.READ_ITEMS_STORANGE);
  expect(reads.map(({ fields }) => fields)).toEqual([{ passWord: 'old123', type: 0 }]);
  reads[0]!.answer({ retCode: 2, item: [] });
  await playScene(0.5);
  expect([mUserInfo.userSecPwdString, PopLayerManager.isPopLayerExists(views.InputSecPasswordLayer)]).toEqual([
    null,
    true,
  ]);
});

test.each([
  ['', 'secret1', '请输入存入数量'],
  ['1x', '', '输入有误'],
  ['9', '', '密码'],
  ['501', 'secret1', '金币不足'],
  ['007', 'secret1', { passWord: 'secret1', type: 1, items: '100001,007' }],
  ['0', 'secret1', { passWord: 'secret1', type: 1, items: '100001,0' }],
])('an amount of "%s" gold is checked before it goes into the warehouse', async (amount, password, expected) => {
  await resources.loadAll([savedGold.path, views.TipsLayer_1.path]);
  PlayerData.decode({ score: 500, toolsChange: [] });
  PopLayerManager.popView(savedGold, 0);
  await playScene(0.5);
  const panel = content.getBelow(SavingMoneyNode)!;
  panel.saveMoneyCount.text = amount;
  panel.password.text = password;
  panel.saveBtnClick();
  await playScene(0.5);
  const words = (content.findBelow('label_content') as Label | undefined)?.text;
  const [request] = askedFor(ClientCmd.IN_OUT_USER_ITEMS_STORANGE);
  if (typeof expected === 'string') expect([words, request]).toEqual([expect.stringContaining(expected), undefined]);
  else expect([words, request!.fields]).toEqual([undefined, expected]);
});

test('two taps use one item; a refusal leaves the window as it was', async () => {
  own({ [ITEM.friendEnvelope]: 5 });
  await resources.load(views.BagItemUseLayer.path);
  PopLayerManager.popView(views.BagItemUseLayer, { itemId: ITEM.friendEnvelope, type: BagHandleType.USE });
  await playScene(0.5);
  const layer = content.getBelow(BagItemUseLayer)!;
  layer.stepper.maxBtnClick();
  layer.stepper.step(-1);
  layer.useBtn.click();
  expect(layer.useBtn.interactable).toBe(false);
  const uses = askedFor(ClientCmd.SPECIAL_ITEM_HANDLE);
  expect(uses.map(({ fields }) => fields)).toEqual([{ itemId: ITEM.friendEnvelope, type: 7, count: 4 }]);
  uses[0]!.refuse?.();
  await playScene(0.5);
  expect([layer.isValid, layer.useBtn.interactable, layer.stepper.count]).toEqual([true, true, 4]);
});

test('the last item that was used is no longer offered, also when the answer came late', async () => {
  own({ [ITEM.friendEnvelope]: 1 });
  await resources.loadAll([views.BagItemUseLayer.path, views.CongratulationsLayer.path]);
  PopLayerManager.popView(views.BagItemUseLayer, { itemId: ITEM.friendEnvelope, type: BagHandleType.USE });
  await playScene(0.5);
  content.getBelow(BagItemUseLayer)!.useBtn.click();
  const [use] = askedFor(ClientCmd.SPECIAL_ITEM_HANDLE);
  use!.refuse!();
  await playScene(0.5);
  use!.answer({ result: true, item: [] });
  await playScene(0.5);
  expect(PopLayerManager.isPopLayerExists(views.BagItemUseLayer)).toBe(false);
});

test('a box that a friend has just fetched no longer stands there as stored when its owner wants it back', async () => {
  await resources.load(views.StoringRecordsLayer.path);
  PopLayerManager.popView(views.StoringRecordsLayer);
  await playScene(0.5);
  const list = content.getBelow(StoringRecordsLayer)!;
  const box = { inTime: 1, items: [], fetchCode: 'CODE', fetchTime: 0, fetchUser: 0 };
  const tell = async (status: number) => {
    askedFor(ClientCmd.REQ_SECURITYBOX_RECORDS)
      .at(-1)!
      .answer({ records: [{ ...box, status }] });
    await playScene(0.2);
    return list.recordList.items[0]!.storedNode.active;
  };
  const before = await tell(1);
  list.recordList.items[0]!.takeBackPropBtnClick();
  askedFor(ClientCmd.REQ_SECURITYBOX_FETCH)[0]!.refuse!();
  await playScene(0.2);
  expect([before, await tell(2)]).toEqual([true, false]);
});

test('boxes that have been fetched are listed for three days', () => {
  const now = 100 * DAY;
  const box = (inTime: number, status: number, fetchTime = 0) => ({ inTime, status, fetchTime }) as BoxRecord;
  const [old, late, stored] = [box(1, 2, now - 3 * DAY), box(2, 2, now - 3 * DAY + 1), box(3, 1)];
  expect(recordLists([old, stored, late], now)).toEqual([[stored, late, old], [late], [stored]]);
});
