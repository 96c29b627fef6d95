// The page for diamonds: a shelf whose goods the player can have replaced, and large offers that take turns beside it.
import { timeToClock } from '#core/base/amounts';
import { MyComponent } from '#core/base/MyComponent';
import { countDownTo } from '#core/player/countDown';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { GoodsTypeEnum } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { call, fadeTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import type { GiftShopAwardCell } from './GiftShopAwardCell';
import type { GiftShopAwardPage } from './GiftShopAwardPage';
import { BANNER } from './giftRows';
import { type GiftRows, type GoodsInfo, offered } from './gifts';
import { fillShelf } from './shelf';

export type DiamondGoods = Answer<ClientCmd.GIFTMALL_REQ_DIAMOND_STOREINFO>;

/** Seconds for which a large offer is shown. */
const STANDS = 3;
/** Seconds in which the next one takes its place. */
const CHANGES = 0.5;

export class GiftShopDiamondLayer extends MyComponent {
  readonly shelf!: Node;
  readonly cellPrefab!: Prefab<GiftShopAwardCell>;
  readonly banner!: GiftShopAwardPage;
  readonly freeBtn!: Node;
  readonly payBtn!: Node;
  readonly refreshCost!: Label;
  readonly timeLabel!: Label;
  private rows: GiftRows = {};
  /** How many of the large offers have been sold, as the server tells it. */
  private taken: readonly GoodsInfo[] = [];
  private turn = 0;

  override onLoad() {
    super.onLoad();
    this.schedule(() => this.turnOver(), STANDS);
  }

  refresh(rows: GiftRows, { goods, freeFreshtime, payFreshcost }: DiamondGoods, taken: readonly GoodsInfo[] = []) {
    this.rows = rows;
    this.taken = taken;
    fillShelf(this.shelf, this.cellPrefab, offered(rows, goods));
    this.showBanner();
    this.refreshCost.text = payFreshcost;
    this.allow(freeFreshtime <= PlayerData.getServerTime());
    countDownTo(this.timeLabel, freeFreshtime, () => this.allow(true), timeToClock);
  }

  private allow(isFree: boolean) {
    this.freeBtn.active = isFree;
    this.payBtn.active = this.timeLabel.active = !isFree;
  }

  private get offers() {
    return Object.values(this.rows).filter((row) => row.type === GoodsTypeEnum.Type_Diamond && row.rareflag === BANNER);
  }

  private showBanner() {
    const { offers } = this;
    const json = offers[this.turn % offers.length];
    this.banner.node.active = !!json;
    if (!json) return;
    const { goodsIndex } = json;
    const data = this.taken.find((one) => one.goodsIndex === goodsIndex) ?? goodsInfo(goodsIndex);
    this.banner.refresh({ json, data });
  }

  private turnOver() {
    if (this.offers.length < 2) return;
    this.banner.node.run(
      sequence(
        fadeTo(CHANGES / 2, 0),
        call(() => {
          this.turn++;
          this.showBanner();
        }),
        fadeTo(CHANGES / 2, 255),
      ),
    );
  }

  refreshClick(freeRefresh: boolean) {
    // the shop's window hears the answer, and shows the new goods; `done`, since nobody should pay twice for a lost one
    void this.ask(ClientCmd.GIFTMALL_REFRESH_DIAMOND_STORE, { freeRefresh }, { done: () => {} });
  }
}

const goodsInfo = (goodsIndex: number) => ({ goodsIndex, boughtNum: 0, boughtTimes: 0 }) as GoodsInfo;
