// Opens the exchange shop, or directly one of its order forms.
import { getJsonByFileName } from '#core/base/tables';
import type { GiftMallRow } from '#core/items/GiftMallRow';
import { ask } from '#core/net/requests';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';

type GiftMall = Record<string, GiftMallRow>;

/** Opens the exchange shop, for the goods with that index if one is given. */
export async function showGiftShopLayer(goodsIndex?: number) {
  const goods = Object.entries((await getJsonByFileName<GiftMall>('giftmall', true)) ?? {});
  const shown = goods.filter(
    ([, row]) => row.isShow && row.itemupshelf && row.showviplimit <= PlayerData.getVipLevel(),
  );
  const jumpJson = shown.findLast(([, row]) => row.goodsIndex === goodsIndex)?.[1];
  PopLayerManager.popView(ViewConstantVals.GiftShopLayer, { json: Object.fromEntries(shown), jumpJson });
}

/** Opens the order form for some goods of the exchange shop directly from the bag. False if they can't be had. */
export async function showBagGiftShop(goodsIndex: number) {
  const goods = await getJsonByFileName<GiftMall>('giftmall', true);
  const row = Object.values(goods ?? {}).find((one) => one.goodsIndex === goodsIndex);
  if (!row) return false;
  const store = await ask(ClientCmd.GIFTMALL_REQ_JQ_STOREINFO);
  const data = store?.goods.find((one) => one.goodsIndex === goodsIndex);
  if (data) PopLayerManager.popView(ViewConstantVals.GiftShopExchangeLayer, { data, json: [row] });
  return !!data;
}
