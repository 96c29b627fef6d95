// Shows what each VIP level brings: a row of cards, one for each level, and a page with the privileges of the chosen one.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { TOP_LEVEL, Vip, type VipRow } from '#core/items/Vip';
import { umCounter } from '#core/phone/counter';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { PauseFire } from '#core/popups/PauseFire';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { toMall } from '#core/popups/ways';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Layout } from '#engine/layout';
import { call, moveTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { ScrollView } from '#engine/scroll';
import type { Label } from '#engine/text/label';
import type { ProgressBar } from '#ui';
import type { VipCell } from './VipCell';
import { vipRoad } from './vipRoad';

declare module '#engine/events' {
  interface Payloads {
    CLOSE_VIPPRIVILEGE: [];
  }
}

/** The distance from one card to the next. */
export const STEP = 250;
/** Where the chosen card stands beside its page. */
const ASIDE = -310;
/** The seconds in which it moves there. */
const MOVES = 0.3;

const { ShopLayer } = ViewConstantVals;

export class VipPrivilegeLayer extends PauseFire {
  readonly VipCell!: Prefab<VipCell>;
  /** The row of cards, and the node that scrolls it. */
  readonly allNodeScrollView!: Node;
  readonly cards!: ScrollView;
  readonly allNodeLayout!: Layout;
  /** The page with the privileges of a level. */
  readonly page!: Node & { show(lines: readonly string[], rich: boolean): void };
  readonly AllNodeBg!: Node;
  readonly leftArr!: Node;
  readonly rightArr!: Node;
  readonly NotMaxLv!: Node;
  readonly MaxLv!: Node;
  readonly lvLeft!: Label;
  readonly lvRight!: Label;
  readonly progressBar!: ProgressBar;
  readonly vipLabel!: Label;
  readonly needMoney!: Label;
  /** The card that stands beside its page. */
  private selectedNode?: VipCell;
  /** True: the next card stands beside its page at once, instead of moving there. */
  private openDescriptionStatus = true;
  private curOpenLevel = 0;

  startFinish() {
    this.stopFire();
    this.refreshUI();
    this.setBottomUI();
    this.AllNodeBg.on('touchstart', () => !!this.selectedNode, this);
    this.AllNodeBg.on('touchend', () => this.closeDescription(), this);
    AudioManager.instance.playOnlyOnceAudio(AudioManager.GUIDE_VIP_PRIVILEGE);
  }

  /** Opens the page of the next level that the player can reach. */
  private refreshUI() {
    const rows = Object.values(Vip.data).sort((a, b) => a.level - b.level);
    for (const row of rows) this.setVipPrefabUI(row);
    this.openLevel(Math.min(PlayerData.getVipLevel() + 1, TOP_LEVEL));
  }

  private setVipPrefabUI(row: VipRow) {
    const card = this.VipCell();
    card.show(row.level);
    card.onTap = () => this.openDescription(row);
    card.arrowNode.active = row.level < TOP_LEVEL;
    card.maskNode.active = row.level > PlayerData.getVipLevel();
    this.allNodeLayout.put(card.node);
  }

  // ── the page of a level ──

  private openLevel(level: number) {
    const row = Vip.data[level];
    if (row) this.openDescription(row);
  }

  private openDescription({ level, describe }: VipRow) {
    umCounter('A_VipPrivilegesDescriptionOpen', '新进入某一贵族等级详情页面');
    this.curOpenLevel = level;
    this.rightArr.active = level < TOP_LEVEL;
    this.leftArr.active = level > 1;
    this.selectedNode?.node.destroy();
    this.allNodeScrollView.active = false;
    this.page.active = true;
    this.page.show(describe.split(','), true);

    const card = this.VipCell();
    card.show(level);
    card.nameSprite.active = card.arrowNode.active = card.maskNode.active = false;
    card.backSprite.active = true;
    card.onTap = () => this.closeDescription();
    this.selectedNode = card;
    this.AllNodeBg.put(card.node.at(this.openDescriptionStatus ? ASIDE : 0, 0));
    if (!this.openDescriptionStatus) card.node.run(moveTo(MOVES, ASIDE, 0));
    this.openDescriptionStatus = true;
  }

  private closeDescription() {
    const card = this.selectedNode;
    if (!card) return;
    umCounter('A_VipPrivilegesDescriptionClose', '新贵族特权详情页面返回按钮');
    this.selectedNode = undefined;
    this.openDescriptionStatus = false;
    this.leftArr.active = this.rightArr.active = this.page.active = false;
    const showCards = () => {
      card.node.destroy();
      this.allNodeScrollView.active = true;
      this.cards.scrollTo(STEP * (this.curOpenLevel - 1));
    };
    card.node.run(sequence(moveTo(MOVES, 0, 0), call(showCards)));
  }

  leftArrBtn() {
    this.openLevel(this.curOpenLevel - 1);
  }

  rightArrBtn() {
    this.openLevel(this.curOpenLevel + 1);
  }

  // ── the way to the next level ──

  private setBottomUI() {
    const road = vipRoad();
    this.MaxLv.active = !road;
    this.NotMaxLv.active = !!road;
    if (!road) return;
    this.lvLeft.text = Language.lang('common_vip', '', [road.level]);
    this.lvRight.text = Language.lang('common_vip', '', [road.level + 1]);
    this.needMoney.text = Language.lang('mall_needMoney', '', [road.missing, road.level + 1]);
    this.progressBar.progress = road.have / road.need;
    this.vipLabel.text = `${road.have}/${road.need}`;
  }

  override closeBtnClick() {
    GameUtil.instance.mallOpenSourceVip = false;
    umCounter('A_VipPrivilegesLayerClose', '新贵族特权页面关闭按钮');
    super.closeBtnClick();
    if (!PopLayerManager.getPopView(ShopLayer)) bus.emit(ConstantVals.CLOSE_VIPPRIVILEGE);
  }

  /** Opens the mall. When that closes, this window opens again. */
  goToShopLayer() {
    umCounter('A_VipPrivilegesJumpToShop', '新贵族特权页面充值按钮');
    GameUtil.instance.mallOpenSourceVip = true;
    super.closeBtnClick();
    toMall();
  }
}
