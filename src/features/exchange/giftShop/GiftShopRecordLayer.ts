// The list of the player's orders, the newest first.

import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { getJsonByFileName } from '#core/base/tables';
import { copyToClipBoard } from '#core/phone/clipboard';
import { askPlayer, tellPlayer } from '#core/popups/messageBox';
import { dataOf } from '#core/popups/PopDataLayer';
import { ClientCmd } from '#core/proto/ClientCmd';
import { RedPointID } from '#core/proto/RedPointID';
import { clearRedMark } from '#core/redMarks/setRedMark';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { ListViewCtrl } from '#ui/lists/ListViewCtrl';
import type { GiftShopRecordItem } from './GiftShopRecordItem';
import type { GiftRows } from './gifts';
import type { Order, Orders } from './orders';

/**
 * Sorts the orders that came with the popup, shows them, and handles what the cells can't do
 * alone. The cells get this layer through `refreshData` and call back into `showCopyNode` and
 * `cancel`. After a cancellation the orders are asked for again and go through `show` once more,
 * so the list follows the server's state rather than a local change.
 */
export class GiftShopRecordLayer extends MyComponent {
  readonly recordList!: ListViewCtrl<GiftShopRecordItem>;
  readonly emptyNode!: Node;
  /** The tracking numbers of an order's parcels, which the player can copy. */
  readonly copyNode!: Node;
  readonly copyLabel!: Label;

  startFinish() {
    clearRedMark(RedPointID.RP_GIFTMALL);
    void this.show(dataOf<Orders | undefined>(this));
  }

  private async show(orders?: Orders) {
    const rows = (await this.alive(getJsonByFileName<GiftRows>('giftmall'))) ?? {};
    // `sort` works in place, so it gets a copy and the popup's own data keeps its order. Times
    // 100, 300, 200 become 300, 200, 100. Missing orders count as an empty list.
    const data = [...(orders?.records ?? [])].sort((a, b) => b.buyTime - a.buyTime);
    this.emptyNode.active = !data.length;
    this.recordList.reloadData({ totalCount: data.length, refreshData: { data, rows, recordLayer: this } });
  }

  showCopyNode(parcels: string) {
    this.copyLabel.text = parcels;
    this.copyNode.active = true;
  }

  copy() {
    // The text is read back from the label, so the player gets just what he sees, line breaks
    // included.
    void copyToClipBoard(this.copyLabel.text);
    this.hideCopyNode();
  }

  hideCopyNode() {
    this.copyNode.active = false;
  }

  cancel({ orderId }: Order) {
    // The player may have closed the list while the request was under way. He still gets the
    // message, but the orders are fetched again only if the layer is still there.
    const done = async () => {
      tellPlayer(Language.lang('GiftShopRecordItem_cancelSuc'));
      if (this.isValid) await this.show((await this.ask(ClientCmd.GIFTMALL_SYNC_BOUGHT_RECORDS)) ?? undefined);
    };
    const cancel = () => void this.askFor('giftShop.cancelOrder', { orderId }, { done });
    // Nothing is sent until the player picks the first button; the second has no action attached.
    askPlayer(Language.lang('GiftShopRecordItem_cancel'), ['giftShop_cancelOrder', cancel], ['giftShop_keepOrder']);
  }
}
