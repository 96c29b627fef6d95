// The way to the player's orders.
import { ask } from '../../net/requests';
import { PopLayerManager } from '../../popups/PopLayerManager';
import { viewAt } from '../../popups/ViewConstantVals';
import { ClientCmd } from '../../proto/ClientCmd';
import type { Answer } from '../../proto/messages';

export type Orders = Answer<ClientCmd.GIFTMALL_SYNC_BOUGHT_RECORDS>;
/**
 * One entry of the answer's `records`, derived from the answer's type so that it follows any
 * change made there.
 */
export type Order = Orders['records'][number];

declare module '../../proto/messages' {
  interface Requests {
    'giftShop.cancelOrder': { asks: { orderId: string }; gets: object };
  }
}

export const orderList = viewAt<Orders | undefined>('hall/giftShop/GiftShopRecordLayer', { isHideBubble: true });

/**
 * The request goes out before `popView` is called, and the popup gets the promise, not a finished
 * answer. The cast admits null as an answer.
 */
export const openOrders = () =>
  void PopLayerManager.popView(orderList, ask(ClientCmd.GIFTMALL_SYNC_BOUGHT_RECORDS) as Promise<Orders | null>);
