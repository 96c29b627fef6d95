// The pages for fish tickets: one with real things and the offer of the day, one with things for the game.

import { timeToClock } from '#core/base/amounts';
import { Language } from '#core/base/Language';
import { countDownTo } from '#core/player/countDown';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { GiftShopAwardCell } from './GiftShopAwardCell';
import type { GiftShopAwardPage } from './GiftShopAwardPage';
import { type GiftRows, offered, ticketGifts } from './gifts';
import { fillShelf } from './shelf';

export type TicketGoods = Answer<ClientCmd.GIFTMALL_REQ_JQ_STOREINFO>;

export class GiftShopAwardLayer extends Component {
  readonly shelf!: Node;
  readonly emptyNode!: Node;
  readonly cellPrefab!: Prefab<GiftShopAwardCell>;
  /** The offer of the day, which only the page with real things has. */
  readonly featured!: GiftShopAwardPage | null;

  /** Shows the goods. `over` is called when the offer of the day ends. */
  refresh(rows: GiftRows, { goods, jhGoods, nextRefreshTiem }: TicketGoods, onlyPayable: boolean, over: () => void) {
    const { featured } = this;
    const gifts = ticketGifts(offered(rows, goods), !!featured, onlyPayable);
    fillShelf(this.shelf, this.cellPrefab, gifts);
    this.emptyNode.active = !gifts.length;
    if (!featured) return;
    const [offer] = offered(rows, jhGoods ? [jhGoods] : []);
    featured.node.active = !!offer;
    if (!offer) return;
    featured.refresh(offer);
    const caption = Language.lang('GiftShopAwardPage_nextRrefresh');
    countDownTo(featured.timeLabel, nextRefreshTiem, over, (seconds) => caption + timeToClock(seconds));
  }
}
