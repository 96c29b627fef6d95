// Opens views that need something from the server first.

import { getJsonByFileName } from '../../core/base/tables';
import type { GiftMallRow } from '../../core/items/GiftMallRow';
import { ask } from '../../core/net/requests';
import { PlayerData } from '../../core/player/PlayerData';
import { isMade, PopLayerManager } from '../../core/popups/PopLayerManager';
import { turns } from '../../core/popups/turns';
import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import { ClientCmd } from '../../core/proto/ClientCmd';
import type { HallMallRow } from './purchase';

type Table<Row> = Record<string, Row>;

const MONTHLY_CARD = 'LB_02';

/** The pack that goes with the next cannon; `call` runs when it closes. */
export async function openBatteryGiftLayer(call?: () => void) {
  const mallJson = await getJsonByFileName<Table<HallMallRow>>('hall_mall');
  const batteryJson = await getJsonByFileName('recharge_cannongift');
  PopLayerManager.popView(ViewConstantVals.BatteryGiftLayer, { mallJson, batteryJson, call });
}

/** The monthly card, where it is sold. */
export async function shopVipGiftLayer() {
  const mall = await getJsonByFileName<Table<HallMallRow>>('hall_mall');
  if (mall?.[MONTHLY_CARD]) PopLayerManager.popView(ViewConstantVals.VipGiftLayer, mall[MONTHLY_CARD]);
}

export async function openDailyGiftLayer(jump = false) {
  if (!isMade(ViewConstantVals.DailyGiftLayer)) return;
  for (const table of ['recharge_daygift', 'hall_mall']) void getJsonByFileName(table); // there by then, or the window opens empty
  const data = await ask(ClientCmd.CHARGE_DAYGIFT_INFO_REQ);
  if (data) PopLayerManager.popView(ViewConstantVals.DailyGiftLayer, { data, jump });
}

/** The exchange shop, at some goods if there are any of that index; at 0, where fish tickets are spent. */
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

/** The exchange of some goods, straight from the bag. False when they are not to be had. */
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

/** By the cannon that has just been unlocked. */
const offers: Record<number, () => unknown> = {
  100: () =>
    PlayerData.getFirstCharge() ? openBatteryGiftLayer() : PopLayerManager.popView(ViewConstantVals.firstChargeLayer),
  200: () => openDailyGiftLayer(true),
  300: monthlyCard,
  500: () => openBatteryGiftLayer(),
  700: monthlyCard,
  1000: () => openBatteryGiftLayer(),
};

/** Seconds after which an offer has lost its occasion. */
const OCCASION = 10;

/** Offers what suits the cannon that has just been unlocked, if anything. */
export function jumpFromLock(multiple: number) {
  const offer = offers[multiple];
  if (offer) void turns.take(offer, { isLarge: true, needsCalm: true, patience: OCCASION });
}
