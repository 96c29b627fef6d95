// Buying for real money: there is one purchase at a time, and the player never has to wait for ever.

import { afterEach, beforeAll, beforeEach, describe, expect, type Mock, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { getJsonByFileName } from '#core/base/tables';
import { HttpUtil } from '#core/line/HttpUtil';
import { MySdk } from '#core/phone/MySdk';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { TipsLayer } from '#core/popups/TipsLayer';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { ChargeTips } from '#features/shop/ChargeTips';
import { charge, gGoogleGoods, isCharge, priceOf, realPay } from '#features/shop/purchase';
import { RechargeSuccess } from '#features/shop/RechargeSuccess';
import { type Payment, StoreCounter, storeCounter } from '#features/shop/StoreCounter';
import { recvPayData as bringGoods } from '#features/shop/settledPurchase';
import { tap } from './engine/stage';
import { called, calls, clock, holdOutside } from './helpers/outside';
import { openScene, playScene, switchOff } from './helpers/scene';

const PACK = { id: 'SC_01', productIDApple: 'apple', productIDGoogle: 'google', amount: 6 };
const json = (value: unknown) => JSON.stringify(value);

let content: Node;
let pay: Mock<(...order: unknown[]) => void>;

/** The function that the store calls when the last purchase has ended. */
const store = () => pay.mock.lastCall!.at(-1) as (message?: string) => void;
const waits = () => !!content.getBelow(ChargeTips);
const words = () => content.getBelow(TipsLayer)?.label_content.text;

beforeAll(async () => {
  holdOutside();
  HttpUtil.init();
  const table = getJsonByFileName('hall_mall');
  await called('loadConf').reply(json({ tableName: 'hall_mall.csv', tableText: json({ SC_01: PACK }) }));
  await table;
  const { ChargeTips, RechargeSuccessLayer } = ViewConstantVals;
  await resources.loadAll([ChargeTips.path, RechargeSuccessLayer.path, storeCounter.path]);
});

beforeEach(async () => {
  content = await openScene();
  pay = vi.fn();
  MySdk.ins.sdk = { pay };
  GameUtil.instance.mUserInfo.isOldRealNameView = false;
  calls.length = 0;
  switchOff();
});

afterEach(async () => {
  PopLayerManager.closeView(ViewConstantVals.ChargeTips, null, true);
  await playScene(0.1);
  expect(isCharge).toBe(false);
});

test('a second tap waits for the end of the first purchase; what the store says is shown', async () => {
  charge('SC_01');
  charge('SC_01');
  await playScene(0.2);
  expect([pay.mock.calls.length, waits()]).toEqual([1, true]);
  expect(pay.mock.lastCall!.slice(1, 3)).toEqual(['apple|google', 6]);

  store()('refused');
  await playScene(0.4);
  expect([waits(), words(), isCharge]).toEqual([false, 'refused', false]);
});

test('a player who has waited for long may cancel, and reads that his goods come; a late word of the store is still heard', async () => {
  charge('SC_01');
  await playScene(7);
  tap(content.getBelow(ChargeTips)!.cancelNode);
  const late = store();
  await playScene(0.4);
  expect([waits(), isCharge, words()]).toEqual([false, false, expect.stringContaining('自动到账')]);
  PopLayerManager.closeView(ViewConstantVals.TipsLayer_1);

  charge('SC_01');
  await playScene(0.4);
  late('paid after all');
  await playScene(0.2);
  expect([words(), isCharge, pay.mock.calls.length]).toEqual(['paid after all', true, 2]);
});

test('a store that never answers is given up', async () => {
  charge('SC_01');
  await playScene(121);
  expect([waits(), isCharge]).toEqual([false, false]);
});

test('an unknown product ends before it begins', async () => {
  charge('XX_99');
  await playScene(0.4);
  expect([waits(), pay.mock.calls.length]).toEqual([false, 0]);
});

test('without a verified name the player is asked for it, where the server wants one', async () => {
  switchOff(0);
  const open = vi.spyOn(PopLayerManager, 'popView').mockReturnValue(undefined);
  charge('SC_01');
  await playScene(0.1);
  expect(open.mock.calls.map(([view]) => view.name)).toEqual(['levelUpSource']);
  expect(pay).not.toHaveBeenCalled();
});

test.each([
  ['allows it', () => called('canpay').reply(json({ code: 1 })), 1],
  ['is out of reach', () => called('canpay').break(), 1],
  ['is silent for five seconds', () => clock.pass(5000), 1],
  ['refuses it', () => called('canpay').reply(json({ code: 0, msg: 'later' })), 0],
])('the player may pay when the server %s: %#', async (_, answer, orders) => {
  realPay('SC_01');
  await playScene();
  const veil = stage.scene!.find('loadLayerNode')!;
  expect(veil.active).toBe(true);
  await answer();
  await playScene(0.2);
  expect([veil.active, pay.mock.calls.length]).toEqual([false, orders]);
});

test('a price that the store does not know is that of the table', async () => {
  const tell = vi.fn<(userId: number, text: string, products: string, onPrice: (price: string) => void) => void>();
  MySdk.ins.sdk = { gGoogleGoods: tell };
  await gGoogleGoods();
  const shown = ['$0.86', ''].map((price) => {
    tell.mock.lastCall![3](json({ id: 'SC_01', price }));
    return priceOf(PACK);
  });
  expect(shown).toEqual(['$0.86', '¥6']);
});

test('an account with the old real-name form is not asked about', async () => {
  GameUtil.instance.mUserInfo.isOldRealNameView = true;
  realPay('SC_01');
  await playScene(0.2);
  expect([calls.length, pay.mock.calls.length]).toEqual([0, 1]);
});

describe('without a phone, the game server sells', () => {
  const order = () => called('standInStore');
  const open = async () => {
    MySdk.ins.sdk = null;
    charge('SC_01');
    await playScene(0.3);
  };
  const choose = async (how: Payment) => {
    tap(content.getBelow(StoreCounter)!.node.findBelow(how === 'cancel' ? 'close' : how)!);
    await playScene(0.3);
  };
  const credit = () => bringGoods({ jfdId: 'SC_01' } as Parameters<typeof bringGoods>[0]);

  test('a purchase that arrives between two scenes is shown in the next one, and only there', async () => {
    const shown = () => stage.scene!.getBelow(RechargeSuccess);
    await openScene('Load');
    credit();
    await playScene(1.2);
    expect(shown()).toBeUndefined();
    await openScene();
    await playScene(1.5);
    expect(shown()).toBeDefined();
    await openScene(); // the scene changes before anybody has tapped OK
    await playScene(1.5);
    shown()!.playSecond();
    await playScene(6);
    await openScene();
    await playScene(1.5);
    expect(shown()).toBeUndefined();
  });

  test('a purchase that could not be shown during a match is shown after it', async () => {
    void turns.take(() => new Promise(() => {}), true);
    credit();
    await playScene(1);
    expect(stage.scene!.getBelow(RechargeSuccess)).toBeUndefined();
    turns.clear();
    await playScene(1);
    stage.scene!.getBelow(RechargeSuccess)!.playSecond();
    await playScene(6);
  });

  test('a pack with a cannon: the player reads which one, sees his goods, and then how it is unlocked', async () => {
    const unlock = vi.fn();
    bus.on(ConstantVals.PLAY_UNLOCK_CANNON, unlock);
    const shown = () => stage.scene!.getBelow(RechargeSuccess);
    bringGoods({ jfdId: 'SC_02', unlockedCannon: 300, cannonTransItems: [] } as never);
    await playScene(1);
    expect([words(), shown()]).toEqual([expect.stringContaining('300'), undefined]);
    PopLayerManager.closeView(ViewConstantVals.TipsLayer_1);
    await playScene(1);
    expect([!!shown(), unlock.mock.calls.length]).toEqual([true, 0]);
    shown()!.playSecond();
    await playScene(6);
    expect([shown(), unlock.mock.calls.length]).toEqual([undefined, 1]);
    bus.off(ConstantVals.PLAY_UNLOCK_CANNON, unlock);
  });

  test('who still reads a notice when two packs with cannons arrive sees all in the order in which it came', async () => {
    const read: (string | undefined)[] = [];
    /** Reads what lies above all others. */
    const readOn = async () => {
      const boxes: TipsLayer[] = [];
      stage.scene!.walk((node) => void boxes.push(...[node.get(TipsLayer) ?? []].flat()));
      const goods = stage.scene!.getBelow(RechargeSuccess);
      read.push(boxes.at(-1)?.label_content.text.match(/notice|\d+/)?.[0] ?? (goods && 'goods'));
      if (boxes.length) boxes.at(-1)!.sureBtnEvent();
      else goods?.playSecond();
      await playScene(boxes.length ? 1 : 6);
    };
    tellPlayer('notice');
    await playScene(1);
    for (const unlockedCannon of [300, 500])
      bringGoods({ jfdId: 'SC_02', unlockedCannon, cannonTransItems: [] } as never);
    await playScene(1);
    for (let i = 0; i < 5; i++) await readOn();
    expect(read).toEqual(['notice', '300', 'goods', '500', 'goods']);
  });

  test('an OK before the pop-up has been seen closes it, too', async () => {
    PopLayerManager.popView(ViewConstantVals.RechargeSuccessLayer, [[], () => {}, false]);
    const shown = () => stage.scene!.getBelow(RechargeSuccess);
    while (!shown()) await Promise.resolve();
    shown()!.playSecond();
    await playScene(2);
    expect(shown()).toBeUndefined();
  });

  test.each([
    ['who turns back', 'cancel', undefined],
    ['a payment that is declined', 'refuse', '付款被拒绝，未扣款。'],
  ] as const)('%s orders nothing', async (_, how, told) => {
    await open();
    await choose(how);
    expect([calls.length, words(), isCharge]).toEqual([0, told, false]);
  });

  test('an answer that gets lost is asked for again, by the same number', async () => {
    await open();
    await choose('pay');
    const { url } = order();
    await order().break();
    await playScene(2.2);
    expect([calls.length, order().url]).toEqual([2, url]);
    await order().reply('{"message":""}');
    await playScene(0.3);
    expect([words(), isCharge]).toEqual([undefined, false]);
  });

  test.each<Payment>(['pay', 'slow'])(
    "a player who logs in before another one's purchase has ended (%s) gets neither its goods nor its messages",
    async (how) => {
      const { instance } = GameUtil;
      Object.assign(instance, { token: 'of anna', tokenOwner: 1 });
      PlayerData.userId = 1;
      await open();
      await choose(how);
      const asked = [order()];
      await order().break();
      Object.assign(instance, { token: 'of ben', tokenOwner: 0 }); // the next player is just logging in
      await playScene(2.2);
      asked.push(order());
      await order().break();
      Object.assign(instance, { tokenOwner: 2 });
      PlayerData.userId = 2;
      await playScene(2.2);
      asked.push(order());
      await order().reply('{"message":"refused"}');
      await playScene(10);
      const tokens = asked.map(({ options }) => (options!.headers as Record<string, string>).token);
      expect([calls.length, tokens, words()]).toEqual([3, Array(3).fill('of anna'), undefined]);
    },
  );

  test('when the goods of an older order arrive, the refusal of a newer one is still told', async () => {
    await open();
    await choose('pay');
    credit(); // the goods of an earlier order arrive
    await order().reply('{"message":"refused"}');
    await playScene(0.3);
    expect([words(), isCharge]).toEqual(['refused', false]);
  });

  test.each([
    ['has the goods is told nothing', true, undefined],
    ['has nothing yet reads that he does not pay twice', false, expect.stringContaining('不会重复扣款')],
  ])('if the store stays silent, a player who %s', async (_, arrives, told) => {
    await open();
    await choose('pay');
    if (arrives) credit();
    await playScene(0.3);
    expect(isCharge).toBe(!arrives);
    for (let i = 0; i < 3; i++) {
      await order().break();
      await playScene(2.2);
    }
    const orders = calls.filter(({ url }) => url.includes('/standInStore'));
    expect([orders.length, words(), isCharge]).toEqual([3, told, false]);
  });
});
