// Opens the list of the player's orders.
import { ask } from '#core/net/requests';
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

export const orderList = viewAt<Orders | undefined>('hall/giftShop/GiftShopRecordLayer', { isHideBubble: true });

export const openOrders = () =>
  void PopLayerManager.popView(orderList, ask(ClientCmd.GIFTMALL_SYNC_BOUGHT_RECORDS) as Promise<Orders | null>);
