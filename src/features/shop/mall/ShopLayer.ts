// The second layout of the mall: all goods in one long row, and how much is missing to the next VIP level. Spare:
// `MallLayer` is the one that opens.
import { Language } from '#core/base/Language';
import { PACK } from '#core/items/ids';
import { TOP_LEVEL } from '#core/items/Vip';
import { VipManager } from '#core/items/VipManager';
import { umCounter } from '#core/phone/counter';
import { PlayerData } from '#core/player/PlayerData';
import { BulletPause } from '#core/popups/BulletPause';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { ProgressBar, Tab } from '#ui';
import type { ListViewCtrlHorizontal } from '#ui/lists/ListViewCtrlHorizontal';
import type { GoodNode } from './GoodNode';

type Mall = Answer<ClientCmd.HALL_MALL>;
export type Goods = Mall['item'][number];

/** The `tag` of goods that are on both pages. */
export const GIFT = 3;

/** The goods of a page: gifts come first, those that have been bought already come last. */
function listed(goods: readonly Goods[], tag: number) {
  // The filter copies the array, so sorting does not disturb the list that was passed in.
  const shown = goods.filter(({ show }) => show).sort((a, b) => a.position - b.position);
  // Bought goods also run backwards. If positions 1 to 4 are shown and 2 and 3 have been bought,
  // the order is 1, 4, 3, 2.
  const ordered = [...shown.filter(({ isBuy }) => !isBuy), ...shown.filter(({ isBuy }) => isBuy).reverse()];
  // Goods with the wanted tag follow the gifts, and those with another tag drop out. Each group
  // keeps the order from above.
  return [GIFT, tag].flatMap((wanted) => ordered.filter((one) => one.tag === wanted));
}

/**
 * Whatever changes, whether the tab, the goods or a payment, ends in show, which rebuilds the list
 * and the VIP part from goodInfo and the player's data.
 */
export class ShopLayer extends BulletPause {
  readonly allNodeScrollView!: ListViewCtrlHorizontal<GoodNode>;
  /** The tabs for gold and diamonds. */
  readonly typeBtn!: readonly Tab[];
  readonly NotMaxLv!: Node;
  readonly MaxLv!: Node;
  readonly lvLeft!: Label;
  readonly lvRight!: Label;
  readonly needMoney!: Label;
  readonly progressBar!: ProgressBar;
  readonly vipLabel!: Label;
  readonly limitEnoughLabel!: Label;
  /**
   * Both the `tag` of the goods on the page and the index of its tab in typeBtn, so the two must
   * keep the same numbering.
   */
  private curGoodType = 0;
  private goodInfo: readonly Goods[] = [];

  override onLoad() {
    super.onLoad();
    // The goods come in through this handler and not through the result of ask, so it has to be
    // registered before startFinish sends the request.
    this.regCmd(ClientCmd.HALL_MALL, (mall) => this.httpResp(mall));
    this.regCmd(ClientCmd.HALL_MALL_PAY_SUCCESS, this.recvPayData);
    // Marks the right tab at once; the list stays empty until the goods arrive.
    this.show(dataOf<number | undefined>(this) ? 1 : 0);
  }

  startFinish() {
    void this.ask(ClientCmd.HALL_MALL);
  }

  httpResp({ item }: Pick<Mall, 'item'>) {
    const hasCard = PlayerData.getTimeOfNoble() > 0;
    // The monthly card is left out while the player still has time on one. The filter runs only
    // when an answer arrives, not at a change of tab.
    this.goodInfo = item.filter(({ id }) => !(hasCard && id === PACK.monthlyCard));
    this.show(this.curGoodType);
  }

  private recvPayData({ jfdId }: Answer<ClientCmd.HALL_MALL_PAY_SUCCESS>) {
    const paid = this.goodInfo.find(({ id }) => id === jfdId);
    // These objects are the ones that listed reads, so setting isBuy moves the goods to the end of
    // their group at the next show.
    if (paid) Object.assign(paid, { first: 0, isBuy: 1 });
    this.show(this.curGoodType);
  }

  show(tag: number) {
    this.curGoodType = tag;
    this.typeBtn[tag]!.isChecked = true;
    const goods = listed(this.goodInfo, tag);
    // The whole list goes along with its length, because a GoodNode picks its own goods from it by
    // index.
    this.allNodeScrollView.reloadData({ totalCount: goods.length, refreshData: goods });
    this.limitEnoughLabel.text = Language.lang('CurrentQuota', '', [PlayerData.getLimitMoneyOfDay() ?? 0]);
    this.setBottomUI();
  }

  private setBottomUI() {
    const level = PlayerData.getVipLevel();
    const [paid, need] = [PlayerData.getPayAmountSum() ?? 0, VipManager.getVipExp(level + 1)];
    // Exactly one of the two nodes is visible. The texts below are filled in either way, also for
    // the hidden one.
    this.MaxLv.active = level >= TOP_LEVEL;
    this.NotMaxLv.active = level < TOP_LEVEL;
    [this.lvLeft, this.lvRight].forEach((label, i) => {
      label.text = Language.lang('common_vip', '', [level + i]);
    });
    this.needMoney.text = Language.lang('mall_needMoney', '', [need - paid, level + 1]);
    // The fallback turns NaN into an empty bar, as when both numbers are 0. With 30 paid of 120,
    // the bar stands at 0.25.
    this.progressBar.progress = paid / need || 0;
    this.vipLabel.text = `${paid}/${need}`;
  }

  checkVipPrivilege() {
    umCounter('A_ShopVipPrivilegesBtn', '新商城跳转贵族特权');
    PopLayerManager.popView(ViewConstantVals.VipPrivilegeLayer);
  }

  override closeBtnClick() {
    umCounter('A_ShopClose', '新商城关闭按钮');
    super.closeBtnClick();
  }
}
