// The exchange shop, with a page for each thing that the player can pay with: fish tickets, diamonds and points.
import { MyComponent } from '#core/base/MyComponent';
import type { GiftMallRow } from '#core/items/GiftMallRow';
import { ITEM } from '#core/items/ids';
import { umCounter } from '#core/phone/counter';
import { PlayerData } from '#core/player/PlayerData';
import { dataOf } from '#core/popups/PopDataLayer';
import { MALL, toMall } from '#core/popups/ways';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { Tab } from '#ui';
import { moduleEventClose, moduleEventTrigger } from '../../guide/guideEvents';
import type { GiftShopAwardLayer, TicketGoods } from './GiftShopAwardLayer';
import type { DiamondGoods, GiftShopDiamondLayer } from './GiftShopDiamondLayer';
import type { GiftShopInterLayer } from './GiftShopInterLayer';
import type { GiftRows } from './gifts';
import { openOrders } from './orders';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    GiftShopLayer: {
      /** The rows of the goods that this player may see, by index. */
      readonly json: GiftRows;
      /** The goods that the player comes for, if any. */
      readonly jumpJson?: GiftMallRow;
    };
  }
}

const TAB = { real: 0, hot: 1, diamonds: 2, points: 3 } as const;
/** The names under which the statistics count visits, by tab. */
const VISITS = [
  ['A_GiftShopRealGift', '礼品商城实物礼品点击'],
  ['A_GiftShopHotConversion', '礼品商城热门兑换点击'],
  ['A_GiftShopDiamondGift', '礼品商城钻石礼品点击'],
  ['A_GiftShopBomb', '礼品商城积分弹头点击'],
] as const;

/** How many seconds old the stock may be before the shop asks for it again. */
const NEWS = 5;
/** The steps of the guide that lead the player into the shop and out of it again. */
const GUIDE = { enter: 10001, leave: 10002, seen: 10018 } as const;

export class GiftShopLayer extends MyComponent {
  /** The tabs: real things, things for the game, goods for diamonds, goods for points. */
  readonly tabs!: readonly Tab[];
  readonly realPage!: GiftShopAwardLayer;
  readonly hotPage!: GiftShopAwardLayer;
  readonly diamondPage!: GiftShopDiamondLayer;
  readonly pointsPage!: GiftShopInterLayer;
  readonly goldLabel!: Label;
  readonly diamondLabel!: Label;
  readonly ticketLabel!: Label;
  readonly pointsLabel!: Label;
  /** The balances of fish tickets and of points: each is shown where it can be spent. */
  readonly ticketNode!: Node;
  readonly pointsNode!: Node;
  readonly closeNode!: Node;
  /** Two explanations: how goods are delivered, and where tickets and points come from. */
  readonly helpNode!: Node;
  readonly tipsNode!: Node;
  /** The switch that hides everything the player can't pay. */
  readonly filterNode!: Node;
  private onlyPayable = false;
  private ticketData?: TicketGoods;
  private diamondData?: DiamondGoods;

  private get rows(): GiftRows {
    return dataOf<{ json: GiftRows } | undefined>(this)?.json ?? {};
  }

  override onLoad() {
    super.onLoad();
    const [tickets, diamonds] = [PlayerData.checkGiftShopFishTicketOpen(), PlayerData.checkGiftShopDiamondOpen()];
    this.tabs[TAB.real]!.node.active = this.tabs[TAB.hot]!.node.active = !!tickets;
    this.tabs[TAB.diamonds]!.node.active = !!diamonds;
    this.regCmd(ClientCmd.GIFTMALL_BUY_GOODS, () => this.askForNews());
    this.regCmd(ClientCmd.GIFTMALL_REFRESH_DIAMOND_STORE, (list) => {
      this.showDiamonds(list);
      this.askForNews(); // a list that is still on its way is older, and no longer counts
    });
    this.refreshProperty();
    const isFirstVisit = PlayerData.checkModuleGuideById(GUIDE.enter); // the guide speaks of what tickets buy
    this.show(tickets && isFirstVisit ? TAB.real : TAB.points);
  }

  override start() {
    this.askForNews(false);
    this.schedule(() => this.askForNews(), NEWS);
    this.guide();
  }

  private askForNews(quiet = true) {
    const how = { quiet, anew: true };
    const { GIFTMALL_REQ_JQ_STOREINFO, GIFTMALL_REQ_DIAMOND_STOREINFO } = ClientCmd;
    void this.ask(GIFTMALL_REQ_JQ_STOREINFO, undefined, how).then((list) => list && this.showTickets(list));
    void this.ask(GIFTMALL_REQ_DIAMOND_STOREINFO, undefined, how).then((list) => list && this.showDiamonds(list));
  }

  override refreshProperty() {
    this.goldLabel.text = PlayerData.getGold();
    this.diamondLabel.text = PlayerData.getDiamond();
    this.ticketLabel.text = PlayerData.getItemByKey(ITEM.ticket);
    this.pointsLabel.text = PlayerData.getItemByKey(ITEM.points);
    this.redraw();
  }

  private showTickets(list: TicketGoods) {
    this.ticketData = list;
    this.redraw();
  }

  private showDiamonds(list: DiamondGoods) {
    this.diamondData = list;
    this.redraw();
  }

  private redraw() {
    const { rows, ticketData, diamondData, onlyPayable } = this;
    if (ticketData) {
      for (const page of [this.realPage, this.hotPage]) {
        page.refresh(rows, ticketData, onlyPayable, () => this.askForNews());
      }
    }
    if (diamondData) this.diamondPage.refresh(rows, diamondData, ticketData?.goods);
  }

  // ── buttons ──

  leftBtnListener(tab: number) {
    const [event, label] = VISITS[tab]!;
    umCounter(event, label);
    this.show(tab);
  }

  private show(tab: number) {
    this.tabs[tab]!.isChecked = true;
    [this.realPage, this.hotPage, this.diamondPage, this.pointsPage].forEach(({ node }, i) => {
      node.active = i === tab;
    });
    this.pointsNode.active = tab === TAB.points;
    this.ticketNode.active = tab !== TAB.points;
    this.filterNode.active = tab === TAB.real || tab === TAB.hot;
  }

  filterClick(onlyPayable: boolean) {
    this.onlyPayable = onlyPayable;
    this.redraw();
  }

  goldShopBtnClick() {
    toMall(MALL.gold);
  }

  diamondShopBtnClick() {
    toMall(MALL.diamonds);
  }

  /** The button with the question mark. */
  showDes() {
    this.helpNode.active = !this.helpNode.active;
  }

  /** The plus beside the balances of tickets and points. */
  helpBtnListener() {
    this.tipsNode.active = !this.tipsNode.active;
  }

  showRecord() {
    openOrders();
  }

  backListener() {
    moduleEventClose(GUIDE.leave);
    this.closeBtnClick();
  }

  /** Shows the steps of the guide that are still due. */
  private guide() {
    if (!PlayerData.checkModuleGuideById(GUIDE.enter)) return;
    const leave = { id: GUIDE.leave, highlightNode: this.closeNode, goFunc: () => this.backListener() };
    const enter = () => {
      moduleEventClose(GUIDE.enter);
      if (PlayerData.checkModuleGuideById(GUIDE.seen)) PlayerData.addModuleData(String(GUIDE.seen));
      moduleEventTrigger(leave);
    };
    moduleEventTrigger({ id: GUIDE.enter, goFunc: enter });
  }
}
