// What the player has ordered, the newest first, and where each order stands.
import { ConstantVals } from '../../base/ConstantVals';
import { Language } from '../../base/Language';
import { MyCommonpent } from '../../base/MyCommonpent';
import { bus } from '../../engine/events';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/text/label';
import { copyToClipBoard } from '../../phone/clipboard';
import { PlayerData } from '../../player/PlayerData';
import { askPlayer, tellPlayer } from '../../popups/messageBox';
import { dataOf } from '../../popups/PopDataLayer';
import { PopLayerManger } from '../../popups/PopLayerManger';
import { ClientCmd } from '../../proto/ClientCmd';
import { RedPointID } from '../../proto/RedPointID';
import type { ListViewCtrl } from '../../ui/lists/ListViewCtrl';
import type { GiftShopRecordItem } from './GiftShopRecordItem';
import { type Order, type Orders, orderList } from './orders';

/**
 * Lists the player's orders and lets him cancel one or copy its parcel numbers. The orders come
 * with the layer when it opens, and anew from the server after a cancellation; both ways end in
 * the same method, which sorts them and fills the list. The rows receive this layer as their
 * parent, and the copy panel keeps its text in its label, from which copying reads it.
 */
export class GiftShopRecordLayer extends MyCommonpent {
  readonly recordList!: ListViewCtrl<GiftShopRecordItem>;
  readonly emptyNode!: Node;
  /** The numbers of an order's parcels, to be copied. */
  readonly copyNode!: Node;
  readonly copyLabel!: Label;

  startFinish() {
    const id = RedPointID.RP_GIFTMALL;
    PlayerData.refreshRedPoint({ id, redpoint: { id, show: false } });
    bus.emit(ConstantVals.CLIENT_CANCEL_RED);
    this.show(dataOf<Orders | undefined>(this));
  }

  private show(orders?: Orders) {
    // Sorts a copy, since sorting works in place and would reorder the records of whoever passed
    // them. Bought at 100 and 250, the order of 250 comes first; without orders the list is empty
    // and the notice appears.
    const data = [...(orders?.records ?? [])].sort((a, b) => b.buyTime - a.buyTime);
    this.emptyNode.active = !data.length;
    this.recordList.reloadData({ totalCount: data.length, refreshData: { data, parentTs: this } });
  }

  showCopyNode(parcels: string) {
    this.copyLabel.text = parcels;
    this.copyNode.active = true;
  }

  copy() {
    void copyToClipBoard(this.copyLabel.text);
    this.hideCopyNode();
  }

  hideCopyNode() {
    this.copyNode.active = false;
  }

  cancel({ orderId }: Order) {
    askPlayer(Language.lang('GiftShopRecordItem_cancel'), async () => {
      // Unless the server agrees, everything stays as it is and no success is told.
      if (!(await this.askFor('giftShop.cancelOrder', { orderId }))) return;
      // The list is asked for again rather than patched here, so it shows the order as the server
      // now has it.
      this.show((await this.ask(ClientCmd.GIFTMALL_SYNC_BOUGHT_RECORDS)) ?? undefined);
      tellPlayer(Language.lang('GiftShopRecordItem_cancelSuc'));
    });
  }

  closeBtnListener() {
    PopLayerManger.closeView(orderList);
  }
}
