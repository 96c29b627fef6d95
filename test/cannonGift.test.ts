// The gift that goes with the next cannon: which pack is offered, what is charged for it, and how the offer ends.
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { getJsonByFileName } from '#core/base/tables';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { fireStops } from '#core/popups/fireStops';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { TipsLayer } from '#core/popups/TipsLayer';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { probedViews } from '#engine/probe';
import { stage } from '#engine/stage';
import { BatteryGiftLayer } from '#features/cannons/gift/BatteryGiftLayer';
import { StoreCounter } from '#features/shop/StoreCounter';
import { CANNON_GIFT_TABLE } from '#server/features/cannons/cannonGifts';
import { HALL_MALL_TABLE } from '#server/tables/shop';
import { tap } from './engine/stage';
import { openGame, openServices, playTable } from './helpers/gameScene';
import { Guest, openWorld } from './helpers/gameServer';
import { called, calls, line } from './helpers/outside';
import { switchOff } from './helpers/scene';
import { OWN_ID } from './helpers/table';

const { HALL_MALL_PAY_SUCCESS, TREASURE_UPDATE_NOTIFY } = ClientCmd;

beforeAll(async () => {
  await openServices();
  const asked = getJsonByFileName('hall_mall');
  const answer = { tableName: 'hall_mall.csv', tableText: JSON.stringify(HALL_MALL_TABLE) };
  await called('loadConfForVersion').reply(JSON.stringify(answer));
  await asked;
});

beforeEach(async () => {
  await openGame(2);
  switchOff();
  GameUtil.instance.mUserInfo.isOldRealNameView = true; // the test is not about whether the player may pay
  calls.length = 0;
});

const call = vi.fn();

async function openGift(unlockedCannon: number, batteryJson: object | null = CANNON_GIFT_TABLE) {
  call.mockClear();
  PlayerData.decode({ unlockedCannon });
  PopLayerManager.popView(ViewConstantVals.BatteryGiftLayer, { mallJson: HALL_MALL_TABLE, batteryJson, call });
  await playTable(0.5);
  return stage.scene!.getBelow(BatteryGiftLayer)!;
}

const box = () => stage.scene!.getBelow(TipsLayer)!;

/** Presses "buy", and answers the store's question. */
async function buy(gift: BatteryGiftLayer, button: 'pay' | 'close') {
  tap(gift.buyBtn);
  await playTable(0.5);
  const counter = stage.scene!.getBelow(StoreCounter)!;
  const price = counter.payLabel.text;
  tap(counter.node.findBelow(button)!);
  await playTable(0.5);
  return price;
}

const bought = () =>
  calls.filter(({ url }) => url.includes('/standInStore')).map(({ url }) => /product=(\w+)/.exec(url)?.[1]);

const crossed = { 600: { cannonLevel: 600, jFD_ID: 'ZP_03', awardList: { 100002: 1 } } };

test.each([
  ['the first pack', 499, CANNON_GIFT_TABLE, 'ZP_01', '500'],
  ['the second', 500, CANNON_GIFT_TABLE, 'ZP_02', '1000'],
  ['the third', 1000, CANNON_GIFT_TABLE, 'ZP_03', '5000'],
  ['a pack that does not go with the look', 499, crossed, 'ZP_03', '600'],
])('%s costs what the store will charge', async (_, cannon, table, product, multiple) => {
  const gift = await openGift(cannon, table);
  const { amount } = HALL_MALL_TABLE[product]!;
  expect([gift.buyPrice.text, gift.countLabel.text]).toEqual([`¥${amount}`, expect.stringContaining(multiple)]);
  expect(await buy(gift, 'pay')).toContain(String(amount));
  expect(bought()).toEqual([product]);
  await called('standInStore').reply('{}');
});

test.each([
  ['the best cannon', 5000, CANNON_GIFT_TABLE],
  ['no table', 100, null],
])('with %s there is nothing to buy', async (_, cannon, table) => {
  const gift = await openGift(cannon, table);
  tap(gift.buyBtn);
  await playTable(0.5);
  expect([gift.buyPrice.text, probedViews.names()]).toEqual(['', ['BatteryGiftLayer']]);
});

test('awards stand side by side, the rare ones larger', async () => {
  const awardList = { 100011: 20, 100001: 10_001, 100010: 3 };
  const gift = await openGift(100, { 500: { cannonLevel: 500, jFD_ID: 'ZP_01', awardList } });
  const shown = gift.nodeList.flatMap(({ active, x }, i) => (active ? [[gift.itemNameList[i]!.text, x]] : []));
  expect(shown).toEqual([
    ['2万', -146],
    ['冰冻x3', -19.5],
    ['锁定x20', 89.5],
  ]);
  PopLayerManager.closeView(ViewConstantVals.BatteryGiftLayer);
  await playTable(0.5);
  const exact = await openGift(100, { 500: { cannonLevel: 500, jFD_ID: 'ZP_01', awardList: { 100001: 10_000 } } });
  expect(exact.itemNameList[0]!.text).toBe('10000');
});

test('the offer stays open when a purchase is cancelled; when it is closed, the next step follows', async () => {
  const gift = await openGift(100);
  await buy(gift, 'close');
  expect([bought(), probedViews.names(), fireStops.any]).toEqual([[], ['BatteryGiftLayer'], true]);
  tap(stage.scene!.getBelow(BatteryGiftLayer)!.node.findBelow('close')!);
  await playTable(0.5);
  expect([call.mock.calls.length, probedViews.names(), fireStops.any]).toEqual([1, [], false]);
});

test('a purchase brings the cannon and the goods to the table, and ends the offer', async () => {
  const { world } = openWorld();
  const anna = new Guest(world, 'anna');
  const { player } = anna;
  player.saved.unlockedCannon = 100;
  const before = player.gold;
  const gift = await openGift(100);
  await buy(gift, 'pay');
  world.pages.standInStore!(new URLSearchParams({ product: bought()[0]! }), world, player, 'zh');
  expect([player.saved.unlockedCannon, player.gold - before]).toEqual([500, 500_000]);
  const [news, paid] = [anna.heardOf(TREASURE_UPDATE_NOTIFY).at(-1)!, anna.heardOf(HALL_MALL_PAY_SUCCESS)[0]!];
  line().tell(TREASURE_UPDATE_NOTIFY, { ...news, uid: OWN_ID });
  line().tell(HALL_MALL_PAY_SUCCESS, paid);
  await called('standInStore').reply('{}');
  await playTable(0.5);
  expect([PlayerData.getUnLockedCannon(), PlayerData.getGold(), call.mock.calls.length]).toEqual([500, player.gold, 0]);
  expect([probedViews.names(), box().label_content.text]).toEqual([['TipsLayer_1'], expect.stringContaining('500')]);
});
