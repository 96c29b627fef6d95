// The player's orders: what he reads of a new one, and the list of all.
import { Language } from '#core/base/Language';
import { ask } from '#core/net/requests';
import { tellPlayer, tellWay } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { viewAt } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';

export type Orders = Answer<ClientCmd.GIFTMALL_SYNC_BOUGHT_RECORDS>;
export type Order = Orders['records'][number];

declare module '#core/proto/messages' {
  interface Requests {
    'giftShop.cancelOrder': { asks: { orderId: string }; gets: object };
  }
}

const orderList = viewAt<Orders | undefined>('hall/giftShop/GiftShopRecordLayer', { isHideBubble: true });

export const openOrders = () =>
  void PopLayerManager.popView(orderList, ask(ClientCmd.GIFTMALL_SYNC_BOUGHT_RECORDS) as Promise<Orders | null>);

/** Tells of an order that has been taken: its goods have come, or are on their way. */
export const tellOrdered =
  (isHere: boolean) =>
  ({ isSuc }: Answer<ClientCmd.GIFTMALL_BUY_GOODS>) => {
    if (!isSuc) return;
    if (isHere) tellPlayer(Language.lang('GiftShopExchangeItem_suc'));
    else tellWay(Language.lang('GiftShopExchangeItem_suc1'), ['giftShop_orders', openOrders]);
  };
