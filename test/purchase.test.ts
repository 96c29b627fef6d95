// Buying for real money: one purchase at a time, and no store can keep the player waiting for ever.
import { afterEach, beforeAll, beforeEach, describe, expect, type Mock, test, vi } from 'vitest';
import { ToolsUtil } from '../src/base/ToolsUtil';
import type { Node } from '../src/engine/node';
import { resources } from '../src/engine/resources';
import { stage } from '../src/engine/stage';
import { MySdk } from '../src/phone/MySdk';
import { PopLayerManger } from '../src/popups/PopLayerManger';
import { TipsLayer } from '../src/popups/TipsLayer';
import { ViewConstantVals } from '../src/popups/ViewConstantVals';
import { GameUtil } from '../src/session/GameUtil';
import { ChargeTips } from '../src/shop/ChargeTips';
import { type Payment, StoreCounter, storeCounter } from '../src/shop/StoreCounter';
import { recyPayData as bringGoods } from '../src/shop/settledPurchase';
import { tap } from './engine/stage';
import { called, calls, holdOutside } from './outside';
import { after, openScene, switchOff } from './scene';

const PACK = { id: 'SC_01', productIDApple: 'apple', productIDGoogle: 'google', amount: 6 };
const json = (value: unknown) => JSON.stringify(value);

let content: Node;
let pay: Mock<(...order: unknown[]) => void>;

/** What the store calls when the last order has ended. */
const store = () => pay.mock.lastCall!.at(-1) as (message?: string) => void;
const waits = () => !!content.getBelow(ChargeTips);
const words = () => content.getBelow(TipsLayer)?.label_content.text;

beforeAll(async () => {
  holdOutside();
  const table = ToolsUtil.getJsonByFileName('hall_mall');
  await called('loadConf').reply(json({ tableName: 'hall_mall.csv', tableText: json({ SC_01: PACK }) }));
  await table;
  await resources.loadAll([ViewConstantVals.ChargeTips.path, storeCounter.path]);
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
  PopLayerManger.closeView(ViewConstantVals.ChargeTips, null, true);
  await after(0.1);
  expect(ToolsUtil.isCharge).toBe(false);
});

test('a second tap waits for the end of the first purchase; what the store says is shown', async () => {
  ToolsUtil.charge('SC_01');
  ToolsUtil.charge('SC_01');
  await after(0.2);
  expect([pay.mock.calls.length, waits()]).toEqual([1, true]);
  expect(pay.mock.lastCall!.slice(1, 3)).toEqual(['apple|google', 6]);

  store()('refused');
  await after(0.4);
  expect([waits(), words(), ToolsUtil.isCharge]).toEqual([false, 'refused', false]);
});

test('a player who has waited for long may cancel; a late word of the store is still heard', async () => {
  ToolsUtil.charge('SC_01');
  await after(7);
  tap(content.getBelow(ChargeTips)!.cancelNode);
  const late = store();
  await after(0.4);
  expect([waits(), ToolsUtil.isCharge]).toEqual([false, false]);

  ToolsUtil.charge('SC_01');
  await after(0.2);
  late('paid after all');
  await after(0.2);
  expect([words(), ToolsUtil.isCharge, pay.mock.calls.length]).toEqual(['paid after all', true, 2]);
});

test('a store that never answers is given up', async () => {
  ToolsUtil.charge('SC_01');
  await after(121);
  expect([waits(), ToolsUtil.isCharge]).toEqual([false, false]);
});

test('an unknown product ends before it begins', async () => {
  ToolsUtil.charge('XX_99');
  await after(0.4);
  expect([waits(), pay.mock.calls.length]).toEqual([false, 0]);
});

test('without a verified name the player is asked for it, where the server wants one', async () => {
  switchOff(0);
  const open = vi.spyOn(PopLayerManger, 'popView').mockReturnValue(undefined);
  ToolsUtil.charge('SC_01');
  await after(0.1);
  expect(open.mock.calls.map(([view]) => view.name)).toEqual(['levelUpSource']);
  expect(pay).not.toHaveBeenCalled();
});

test.each([
  ['allows it', () => called('canpay').reply(json({ code: 1 })), 1],
  ['is silent', () => called('canpay').break(), 1],
  ['refuses it', () => called('canpay').reply(json({ code: 0, msg: 'later' })), 0],
])('the player may pay when the server %s: %#', async (_, answer, orders) => {
  GameUtil.instance.realPay('SC_01');
  await after();
  const veil = stage.scene!.find('loadLayerNode')!;
  expect(veil.active).toBe(true);
  await answer();
  await after(0.2);
  expect([veil.active, pay.mock.calls.length]).toEqual([false, orders]);
});

test('an account with the old real-name form is not asked about', async () => {
  GameUtil.instance.mUserInfo.isOldRealNameView = true;
  GameUtil.instance.realPay('SC_01');
  await after(0.2);
  expect([calls.length, pay.mock.calls.length]).toEqual([0, 1]);
});

describe('without a phone, the game server sells', () => {
  const order = () => called('standInStore');
  const open = async () => {
    MySdk.ins.sdk = null;
    ToolsUtil.charge('SC_01');
    await after(0.3);
  };
  const choose = async (how: Payment) => {
    tap(content.getBelow(StoreCounter)!.node.findBelow(how === 'cancel' ? 'close' : how)!);
    await after(0.3);
  };
  const credit = () => bringGoods({ jfdId: 'SC_01' } as Parameters<typeof bringGoods>[0]);

  test.each([
    ['who turns back', 'cancel', undefined],
    ['a payment that is declined', 'refuse', '付款被拒绝，未扣款。'],
  ] as const)('%s orders nothing', async (_, how, told) => {
    await open();
    await choose(how);
    expect([calls.length, words(), ToolsUtil.isCharge]).toEqual([0, told, false]);
  });

  test('an answer that gets lost is asked for again, by the same number', async () => {
    await open();
    await choose('pay');
    const { url } = order();
    await order().break();
    await after(2.2);
    expect([calls.length, order().url]).toEqual([2, url]);
    await order().reply('{"message":""}');
    await after(0.3);
    expect([words(), ToolsUtil.isCharge]).toEqual([undefined, false]);
  });

  test.each([
    ['has the goods is told nothing', true, undefined],
    ['has nothing yet reads that he does not pay twice', false, expect.stringContaining('不会重复扣款')],
  ])('of a store that stays silent, who %s', async (_, arrives, told) => {
    await open();
    await choose('pay');
    if (arrives) credit();
    await after(0.3);
    expect(ToolsUtil.isCharge).toBe(!arrives);
    for (let i = 0; i < 3; i++) {
      await order().break();
      await after(2.2);
    }
    expect([calls.length, words(), ToolsUtil.isCharge]).toEqual([3, told, false]);
  });
});
