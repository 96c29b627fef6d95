// All buttons over the sea: the bar of skills, the menu with the exit, and the buttons at both sides, which depend on
// the room.
import { getWan } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import { umCounter } from '#core/phone/counter';
import { osName } from '#core/phone/device';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { bus } from '#engine/events';
import { onKey } from '#engine/keys';
import type { Margins } from '#engine/layout';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import { RESIZE, stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { Offset } from './Drawer';
import { refreshGuideUI } from './guideSteps';
import type { LotteryDrawer } from './LotteryDrawer';
import { askToLeave, countLeaving } from './leaving';
import { refreshOffers } from './offers';
import { openFromTable } from './panelButtons';
import { suitRoom } from './roomButtons';
import type { SkillBar } from './SkillBar';
import { sidePlaces } from './sidePlaces';
import type { TaskButton } from './TaskButton';
import type { UnlockDrawer } from './UnlockDrawer';

declare module '#engine/events' {
  interface Payloads {
    HIDE_BATTERY_PANEL: [];
    AUTO_FIRE: [];
  }
}

/** Left margin that puts the middle of the left group at the edge of the window. */
const HALF_OUTSIDE = -940;

export class BtnPanel extends MyComponent {
  readonly bar!: SkillBar;
  /** The button of crazy fire. Contests set its free uses. */
  readonly crazyNode!: Node;
  /** The panel of warheads, above the bar. */
  readonly bulletPanel!: Node;

  readonly menuNode!: Node;
  readonly menuPanelNode!: Node;
  readonly handleIcon!: Sprite;
  /** Pictures of the menu's handle: open and closed. */
  readonly menuSpList!: readonly [Picture, Picture];
  readonly menuMargins!: Margins;

  readonly leftMargins!: Margins;
  readonly rightMargins!: Margins;
  readonly rightBtnNode!: Node;
  /** The panels that open beside the buttons for gifts and for free rewards. */
  readonly valuePacksNodes!: Node;
  readonly freeNode!: Node;

  readonly lottery!: LotteryDrawer;
  readonly unlock!: UnlockDrawer;

  /** Buttons that some rooms don't have, indexed by `Place`. */
  readonly arenaHideNode!: readonly Node[];
  readonly taskSwitch!: TaskButton;
  readonly growthPackNodes!: Node;
  readonly firstChargeNode!: Node;
  readonly conversionNode!: Node;
  readonly integralShop!: Node;
  readonly integralRank!: Node;
  /** The button of the forge. Its red mark shows that the player can pay for a cannon. */
  readonly buildNode!: Node;
  readonly buildMark!: Node;
  /** The gift that belongs to a cannon, and the multiple of that cannon. */
  readonly batteryGiftNode!: Node;
  readonly giftLabel!: Label;
  /** Number of the player's fish tickets. */
  readonly awardLabel!: Label;

  /** The prize pool has enough for a draw. */
  canDraw = false;
  private leaveBox?: Node;
  private putBack?: () => void;

  override onLoad() {
    super.onLoad();
    this.regEvent(RESIZE, this.fit);
    this.fit();
  }

  override start() {
    if (osName() === 'Android') onKey('Escape', () => this.exitBtnClick(), this); // the phone's back key
    // until now it was active but transparent, so that its components could start
    this.bulletPanel.place({ opacity: 255, active: false });
    this.regEvent(ConstantVals.HIDE_BATTERY_PANEL, this.foldAll);
    this.regEvent(ConstantVals.HIDE_GAME_MENUNODE, (shown: boolean) => (this.menuNode.active = shown));
    this.regEvent(ConstantVals.CAN_GET_AWARD, this.checkEnoughAward);
    this.regEvent(ConstantVals.RECONNECT_GAME_SUCCESS, this.reconnectGame);
    suitRoom(this);
    this.growthPackNodes.active = PlayerData.checkValuePacksOpen();
    this.refreshProperty();
    if (!room.checkFirstMatch()) return;
    refreshGuideUI(this);
    this.regEvent(ConstantVals.GUIDE_EVENT_ID, () => refreshGuideUI(this));
  }

  /** Called each time the table shows the panel. Spare: nothing happens then. */
  initRight() {}

  /** Spare, like `initRight`. */
  playEnterAnim() {}

  /** Adapts the panel and the buttons at its sides to the size of the window. */
  private fit() {
    this.leftMargins.edges = { left: HALF_OUTSIDE + stage.notch };
    this.menuMargins.edges = { left: stage.notch };
    this.rightMargins.edges = { right: stage.notch };
    this.node.setSize(stage.visibleWidth, stage.visibleHeight);
  }

  /**
   * Remembers the x of all buttons, until `resetNodePos` puts them back.
   * Spare: nothing uses it at present.
   */
  recordNodePos() {
    this.putBack = sidePlaces(this);
  }

  /** Spare: nothing uses it at present. */
  resetNodePos() {
    this.putBack?.();
  }

  override refreshProperty() {
    const tickets = PlayerData.getItemByKey(ITEM.ticket);
    this.awardLabel.text = `${getWan(tickets)}${Language.lang('fishTicket_zhang')}`;
    void refreshOffers(this);
  }

  /** Whoever turns to the sea wants to see it. */
  private foldAll() {
    for (const one of [this.bulletPanel, this.valuePacksNodes, this.freeNode]) one.active = false;
    this.openMenu(false);
  }

  // ── the menu ──

  handleBtnClick() {
    this.openMenu(!this.menuPanelNode.active);
  }

  private openMenu(isOpen: boolean) {
    this.menuPanelNode.active = isOpen;
    this.handleIcon.picture = this.menuSpList[isOpen ? 0 : 1];
  }

  /** Asks whether the player wants to leave. If the question is open already, nothing happens. */
  exitBtnClick() {
    if (this.leaveBox?.isValid) return;
    countLeaving();
    this.openMenu(false);
    this.leaveBox = askToLeave();
  }

  // ── the sides ──

  valuePacksClick() {
    this.unfold(this.valuePacksNodes);
  }

  freeNodeListener() {
    umCounter('A_FreeNodeClick', '新游戏内免费奖励');
    this.unfold(this.freeNode);
  }

  /** Opens one of the two panels or closes it again, and closes the other one, since they overlap. */
  private unfold(side: Node) {
    for (const one of [this.valuePacksNodes, this.freeNode]) one.active = one === side && !one.active;
  }

  sevenGiftClick() {
    openFromTable('sevenGiftClick');
    this.bulletPanel.active = false;
  }

  openBuildLayer() {
    openFromTable(room.checkEnergyGame() ? 'viceForge' : 'mainForge');
  }

  batteryUpBtnClick() {
    this.unlock.slide();
  }

  lotteryBtnClick() {
    this.lottery.slide();
  }

  /** Whether the drawer of the prize pool can slide out now. */
  checkLotteryShow() {
    return this.lottery.isClosed() && this.lottery.node.active;
  }

  private checkEnoughAward(enough: boolean) {
    this.canDraw = enough;
    if (room.checkFirstMatch()) refreshGuideUI(this);
    if (enough && this.checkLotteryShow()) this.lottery.slide();
  }

  /** What the drawers knew is out of date; the server tells it again. */
  private reconnectGame() {
    this.lottery.offsetType = Offset.in;
    this.unlock.serverData = undefined;
    this.canDraw = false;
  }

  // ── the bar ──

  bulletBtnClick() {
    umCounter('A_GameBulletBtnClick', '新游戏内弹头点击');
    if (!this.bar.refusesWarheads()) flip(this.bulletPanel);
  }

  /** The player's own cannon handles this event. */
  autoFire() {
    bus.emit(ConstantVals.AUTO_FIRE);
  }
}

const flip = (node: Node) => {
  node.active = !node.active;
};
