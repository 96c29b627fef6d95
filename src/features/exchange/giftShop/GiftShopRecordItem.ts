// One order in the list: what was ordered, when, how many, and whether it has been sent.

import { dateOf } from '#core/base/amounts';
import { OrderStatus } from '#core/proto/enums';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { setWords, type WordButton } from '#ui';
import type { ListItem } from '#ui/lists/ListView';
import type { GiftShopRecordLayer } from './GiftShopRecordLayer';
import { FORM } from './giftRows';
import type { GiftRows } from './gifts';
import type { Order } from './orders';

/**
 * Fills a list cell from one order and passes the taps on it back to the list. `updateItem` picks
 * the order by its row and keeps it together with the layer; `showTips` and `cancelListener` later
 * act on whatever was kept last. The layer, not the cell, shows the tracking numbers and sends the
 * request to cancel.
 */
interface Rows {
  readonly data: readonly Order[];
  readonly rows: GiftRows;
  readonly recordLayer: GiftShopRecordLayer;
}

const STATES: Readonly<Record<number, string>> = {
  [OrderStatus.new]: 'giftShop_orderNew',
  [OrderStatus.sent]: 'giftShop_orderSent',
  [OrderStatus.done]: 'giftShop_orderDone',
  [OrderStatus.cancelled]: 'giftShop_orderCancelled',
};

export class GiftShopRecordItem extends Component implements ListItem<Rows> {
  readonly orderLabel!: Label;
  readonly goodsLabel!: Label;
  readonly countLabel!: Label;
  readonly timeLabel!: Label;
  readonly stateLabel!: Label;
  readonly cancelBtn!: WordButton;
  /** Opens the tracking numbers of the order's parcels, if there are any. */
  readonly trackBtn!: Node;
  itemID = 0;
  private order?: Order;
  private list?: GiftShopRecordLayer;

  updateItem(_slot: number, row: number, { data, rows, recordLayer }: Rows) {
    const order = data[row];
    this.order = order;
    this.list = recordLayer;
    // A row past the end of the data hides the cell. The kept order is overwritten before this, so
    // a hidden cell can't cancel the order it showed earlier.
    this.node.active = !!order;
    if (!order) return;
    const { orderId, goodsIndex, goodsName, buyNum, buyTime, orderStatus, strackId } = order;
    this.orderLabel.text = orderId;
    this.goodsLabel.text = goodsName;
    this.countLabel.text = buyNum;
    // Zeros go just after a hyphen, so month and day lose theirs, while the hour, which follows a
    // space, keeps its two digits.
    this.timeLabel.text = dateOf(buyTime).replace(/-0/g, '-'); // written like 2026-3-2 09:05:03
    this.cancelBtn.node.active = orderStatus === OrderStatus.new;
    this.trackBtn.active = !!strackId;
    const isMailed = orderStatus === OrderStatus.sent && rows[goodsIndex]?.goodsflag === FORM.delivered;
    // A status without an entry in `STATES` reads like a finished order, so a new status needs an
    // entry there to be told apart.
    setWords(this.stateLabel, isMailed ? 'giftShop_orderMailed' : (STATES[orderStatus] ?? 'giftShop_orderDone'));
  }

  showTips() {
    // Numbers stored as "A;B" come out on two lines, one for each parcel.
    this.list?.showCopyNode(this.order?.strackId.split(';').join('\n') ?? '');
  }

  cancelListener() {
    if (this.order) this.list?.cancel(this.order);
  }
}
