// The mall, which sells gold and diamonds. At its lower edge, the player sees how much is missing to the next VIP level.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { umCounter } from '#core/phone/counter';
import { GameUtil } from '#core/player/GameUtil';
import { BulletPause } from '#core/popups/BulletPause';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { MALL } from '#core/popups/ways';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { bus } from '#engine/events';
import type { Layout } from '#engine/layout';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import type { ProgressBar, Tab } from '#ui';
import { medal } from '#ui/table';
import { getExtPrice, realPay } from '../purchase';
import { vipRoad } from '../vip/vipRoad';
import type { MallGood } from './MallGood';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    /** The tab that is shown first: 1 for diamonds, otherwise gold. */
    ShopLayer: number | undefined;
  }
}

type Goods = Answer<ClientCmd.HALL_MALL>['item'][number];

/** Goods with a frame for the player's picture make room for it. */
const BESIDE_FRAME = { x: 11, y: 27, scale: 0.8 } as const;
/** The colour of the amount. */
const COUNT = '#b8460c';

const { VipPrivilegeLayer } = ViewConstantVals;

/**
 * One request brings the goods for both tabs. They stay in goodInfo, and show rebuilds the cells
 * from there after a change of tab or a payment, without asking the server again.
 */
export class MallLayer extends BulletPause {
  readonly toggle1!: Tab;
  readonly toggle2!: Tab;
  readonly goodPrefab!: Prefab<MallGood>;
  readonly layoutNode!: Layout;
  readonly vipMaxNode!: Node;
  readonly vipNotMaxNode!: Node;
  /** The places for two shields: that of the player's VIP level, and that of the next one. */
  readonly lvLeft!: Node;
  readonly lvRight!: Node;
  readonly progressBar!: ProgressBar;
  readonly progressText!: Label;
  readonly needMoney!: Label;
  /** Pictures for goods of growing size. All that are larger than the last share its picture. */
  readonly goldSF!: readonly (() => Node)[];
  readonly diamondSF!: readonly (() => Node)[];
  private curGoodType: number = MALL.gold;
  /**
   * Undefined until the server has answered, which show takes as the sign that there is nothing to
   * list yet.
   */
  private goodInfo?: Goods[];

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.HALL_MALL_PAY_SUCCESS, this.recvPayData);
    // The way to the next VIP level does not depend on the goods, so it is filled in before they
    // arrive.
    this.setBottomUI();
  }

  async startFinish() {
    // Undefined and 0 both leave the gold tab; any other number, not just 1, opens the diamonds.
    if (dataOf<number | undefined>(this)) this.curGoodType = MALL.diamonds;
    this.markTab();
    const answer = await this.ask(ClientCmd.HALL_MALL);
    if (!answer) return;
    this.goodInfo = answer.item;
    this.show(this.curGoodType);
  }

  // ── tabs ──

  goldBtnClick() {
    this.show(MALL.gold);
  }

  diamondBtnClick() {
    this.show(MALL.diamonds);
  }

  private show(tag: number) {
    // Before the goods are there, a tap does not change the tab: curGoodType stays, and markTab
    // puts the mark back on it. A tap on diamonds during the request thus ends with gold marked
    // again.
    if (this.goodInfo) this.curGoodType = tag;
    this.markTab();
    if (!this.goodInfo) return;
    this.setItemState(this.goodInfo);
    this.setBottomUI();
  }

  private markTab() {
    (this.curGoodType === MALL.diamonds ? this.toggle2 : this.toggle1).isChecked = true;
  }

  // ── goods ──

  private setItemState(all: readonly Goods[]) {
    // The filter makes a new array, so the sort below, which works in place, leaves the order of
    // goodInfo alone.
    const listed = all.filter(({ tag, show }) => tag === this.curGoodType && show);
    this.layoutNode.clear();
    listed
      .sort((a, b) => a.position - b.position)
      .forEach((goods, i) => void this.layoutNode.put(this.createPrefab(goods, i)));
  }

  private createPrefab(goods: Goods, index: number) {
    const { id, amount, first, time } = goods;
    const isGold = goods.tag === MALL.gold;
    // The list may be empty, which counts as 0; for `present`, that also hides its tag.
    const count = goods.get[0]?.count ?? 0;
    const present = goods.present[0]?.count ?? 0;
    const pictures = isGold ? this.goldSF : this.diamondSF;
    const cell = this.goodPrefab();
    // The picture follows from the place in the sorted list, not from the amount. With six
    // pictures, the goods at index 2 get the third, and those at index 8 get the last. The list of
    // pictures must not be empty, or the index would be -1.
    cell.goodSprite.put(pictures[Math.min(index, pictures.length - 1)]!());
    // A price from getExtPrice goes first; without one, the amount from the server is shown in
    // yuan.
    cell.label_cost.text = getExtPrice(id)?.p ?? `¥${amount}`;
    const shown = `<color=${COUNT}>${count}</color>`;
    cell.label_name.text = isGold
      ? Language.lang('mall_gold2', '', [shown])
      : Language.lang('shop_counted', '', [shown, Language.lang('mall_diamond')]);
    // Only gold can carry the double tag, and it displaces the tag for a present, so a cell never
    // shows both.
    cell.tag_double.active = isGold && !!first;
    cell.tag_present.active = !!present && !cell.tag_double.active;
    cell.label_present.text = Language.lang(isGold ? 'mall_gold' : 'mall_diamond2', '', [present]);
    cell.headIconFrame.active = !!time;
    cell.label_duration.text = `${time}h`;
    if (time) {
      const { x, y, scale } = BESIDE_FRAME;
      cell.goodSprite.at(x, y, { scale });
    }
    cell.onBuy = () => realPay(id);
    return cell;
  }

  private recvPayData({ jfdId }: Answer<ClientCmd.HALL_MALL_PAY_SUCCESS>) {
    // Changes the object inside goodInfo, so the rebuilt cell loses its double tag without a new
    // request. An id that is not in the list changes nothing.
    const paid = this.goodInfo?.find(({ id }) => id === jfdId);
    if (paid) Object.assign(paid, { first: 0, isBuy: 1 });
    this.show(this.curGoodType);
  }

  // ── the way to the next VIP level ──

  private setBottomUI() {
    const road = vipRoad();
    // vipRoad gives nothing when there is no next level to show; then the other node takes the
    // place of the bar and the shields.
    this.vipMaxNode.active = !road;
    this.vipNotMaxNode.active = !!road;
    if (!road) return;
    const { level, have, need, missing } = road;
    // Runs again with each show, so the old shields are cleared first. At level 3, the places get
    // shields 3 and 4.
    [this.lvLeft, this.lvRight].forEach((place, i) => {
      place.clear();
      place.put(medal(level + i, 48));
    });
    this.needMoney.text = Language.lang('mall_needMoney', '', [missing, level + 1]);
    this.progressBar.progress = have / need;
    this.progressText.text = `${have}/${need}`;
  }

  checkVipPrivilege() {
    umCounter('A_ShopVipPrivilegesBtn', '新商城内查看Vip特权按钮');
    PopLayerManager.popView(VipPrivilegeLayer);
  }

  override closeBtnClick() {
    umCounter('A_ShopClose', '新商城关闭按钮');
    super.closeBtnClick();
    // Read before it is reset, since the choice below needs it. A mall opened from the VIP page
    // leads back there; otherwise the event goes out only if no VIP page is open.
    const isFromVip = GameUtil.instance.mallOpenSourceVip;
    GameUtil.instance.mallOpenSourceVip = false; // used only once: the next time, the mall may be opened from elsewhere
    if (isFromVip) PopLayerManager.popView(VipPrivilegeLayer);
    else if (!PopLayerManager.getPopView(VipPrivilegeLayer)) bus.emit(ConstantVals.CLOSE_VIPPRIVILEGE);
  }
}
