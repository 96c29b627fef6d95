// Opens windows of the shop that need tables or an answer of the server first.

import { getJsonByFileName } from '#core/base/tables';
import type { GiftMallRow } from '#core/items/GiftMallRow';
import { ask } from '#core/net/requests';
import { PlayerData } from '#core/player/PlayerData';
import { isMade, PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { HallMallRow } from './purchase';

type Table<Row> = Record<string, Row>;

const MONTHLY_CARD = 'LB_02';

/** Opens the offer for the next cannon; `call` runs when it closes. */
export async function openBatteryGiftLayer(call?: () => void) {
  const mallJson = await getJsonByFileName<Table<HallMallRow>>('hall_mall');
  const batteryJson = await getJsonByFileName('recharge_cannongift');
  PopLayerManager.popView(ViewConstantVals.BatteryGiftLayer, { mallJson, batteryJson, call });
}

/** Opens the monthly card, if it is sold. */
export async function shopVipGiftLayer() {
  const mall = await getJsonByFileName<Table<HallMallRow>>('hall_mall');
  if (mall?.[MONTHLY_CARD]) PopLayerManager.popView(ViewConstantVals.VipGiftLayer, mall[MONTHLY_CARD]);
}

export async function openDailyGiftLayer(jump = false) {
  if (!isMade(ViewConstantVals.DailyGiftLayer)) return;
  const tables = Promise.all(['recharge_daygift', 'hall_mall'].map((name) => getJsonByFileName(name)));
  const data = await ask(ClientCmd.CHARGE_DAYGIFT_INFO_REQ);
  await tables; // the window would be empty without them
  if (data) PopLayerManager.popView(ViewConstantVals.DailyGiftLayer, { data, jump });
}

/** Opens the exchange shop, on the page of the goods with that index; 0 is the page for fish tickets. */
export async function showGiftShopLayer(goodsIndex?: number) {
  const goods = Object.entries((await getJsonByFileName<Table<GiftMallRow>>('giftmall', true)) ?? {});
  const shown = goods.filter(
    ([, row]) => row.isShow && row.itemupshelf && row.showviplimit <= PlayerData.getVipLevel(),
  );
  const jumpJson = shown.findLast(([, row]) => row.goodsIndex === goodsIndex)?.[1];
  PopLayerManager.popView(ViewConstantVals.GiftShopLayer, {
    json: Object.fromEntries(shown),
    jumpJson,
    isForTickets: goodsIndex === 0,
  });
}

/** Opens the order form for some goods of the exchange shop directly from the bag. False if they can't be had. */
export async function showBagGiftShop(goodsIndex: number) {
  const goods = await getJsonByFileName<Table<GiftMallRow>>('giftmall', true);
  const row = Object.values(goods ?? {}).find((one) => one.goodsIndex === goodsIndex);
  if (!row) return false;
  const store = await ask(ClientCmd.GIFTMALL_REQ_JQ_STOREINFO);
  const data = store?.goods.find((one) => one.goodsIndex === goodsIndex);
  if (data) PopLayerManager.popView(ViewConstantVals.GiftShopExchangeLayer, { data, json: [row] });
  return !!data;
}

const monthlyCard = () => !PlayerData.checkMouthCard() && shopVipGiftLayer();

/** The offer that follows when a cannon has been unlocked, by its multiple. */
const offers: Record<number, () => unknown> = {
  100: () =>
    PlayerData.getFirstCharge() ? openBatteryGiftLayer() : PopLayerManager.popView(ViewConstantVals.firstChargeLayer),
  200: () => openDailyGiftLayer(true),
  300: monthlyCard,
  500: () => openBatteryGiftLayer(),
  700: monthlyCard,
  1000: () => openBatteryGiftLayer(),
};

/** Shows the offer that belongs to the cannon which has just been unlocked, if there is one. */
export function jumpFromLock(multiple: number) {
  const offer = offers[multiple];
  if (offer) void turns.take(offer, { isLarge: true, waitsFor: 'calm' });
}
