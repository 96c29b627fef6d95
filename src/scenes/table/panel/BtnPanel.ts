// The controls over the sea: the bar with the skills of the own seat, the menu with the way out, and at both sides the
// buttons that suit the room.
import { getWan } from '../../../core/base/amounts';
import { ConstantVals } from '../../../core/base/ConstantVals';
import { Language } from '../../../core/base/Language';
import { MyComponent } from '../../../core/base/MyComponent';
import { ITEM } from '../../../core/items/ids';
import { umCounter } from '../../../core/phone/counter';
import { osName } from '../../../core/phone/device';
import { PlayerData } from '../../../core/player/PlayerData';
import { room } from '../../../core/player/room';
import { bus } from '../../../engine/events';
import { onKey } from '../../../engine/keys';
import type { Margins } from '../../../engine/layout';
import type { Node } from '../../../engine/node';
import type { Picture } from '../../../engine/picture';
import type { Sprite } from '../../../engine/sprite';
import { RESIZE, stage } from '../../../engine/stage';
import type { Label } from '../../../engine/text/label';
import type { BtnOpen } from './BtnOpen';
import { refreshGuideUI } from './guideSteps';
import type { LotteryDrawer } from './LotteryDrawer';
import { askToLeave, countLeaving } from './leaving';
import { letShotsThrough, refreshOffers } from './offers';
import { openFromTable } from './panelButtons';
import { suitRoom } from './roomButtons';
import type { SkillBar } from './SkillBar';
import { sidePlaces } from './sidePlaces';
import type { UnlockDrawer } from './UnlockDrawer';

declare module '../../../engine/events' {
  interface Payloads {
    HIDE_BATTERY_PANEL: [];
    AUTO_FIRE: [];
  }
}

/** With this margin, the middle of the left group stands at the edge of the window. */
const HALF_OUTSIDE = -940;

export class BtnPanel extends MyComponent {
  readonly bar!: SkillBar;
  /** The button of crazy fire: contests give free uses of it. */
  readonly crazyNode!: Node;
  /** The warheads, above the bar. */
  readonly bulletPanel!: Node;

  readonly menuNode!: Node;
  readonly menuPanelNode!: Node;
  readonly handleIcon!: Sprite;
  /** Its looks, while the menu is open and while it is closed. */
  readonly menuSpList!: readonly [Picture, Picture];
  readonly menuMargins!: Margins;

  readonly leftMargins!: Margins;
  readonly rightMargins!: Margins;
  readonly rightBtnNode!: Node;
  /** What unfolds beside the buttons of gifts and of free rewards. */
  readonly valuePacksNodes!: Node;
  readonly freeNode!: Node;

  readonly lottery!: LotteryDrawer;
  readonly unlock!: UnlockDrawer;

  /** What not every room has; `Place` tells what is what. */
  readonly arenaHideNode!: readonly Node[];
  readonly taskSwitch!: BtnOpen;
  readonly growthPackNodes!: Node;
  readonly firstChargeNode!: Node;
  readonly conversionNode!: Node;
  readonly integralShop!: Node;
  readonly integralRank!: Node;
  /** The forge; its mark tells that the player can pay for something there. */
  readonly buildNode!: Node;
  readonly buildMark!: Node;
  /** Leads to the next cannon, as long as diamonds unlock it. */
  readonly unlockBtn!: Node;
  /** A gift that comes with a cannon, and which one. */
  readonly batteryGiftNode!: Node;
  readonly giftLabel!: Label;
  /** The player's fish tickets. */
  readonly awardLabel!: Label;

  /** The prize pool is ready for a draw. */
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
    this.bulletPanel.place({ opacity: 255, active: false }); // until now it was there, so that it listens
    this.regEvent(ConstantVals.HIDE_BATTERY_PANEL, () => (this.bulletPanel.active = false));
    this.regEvent(ConstantVals.HIDE_GAME_MENUNODE, (shown: boolean) => (this.menuNode.active = shown));
    this.regEvent(ConstantVals.CAN_GET_AWARD, this.checkEnoughAward);
    letShotsThrough(this);
    suitRoom(this);
    this.growthPackNodes.active = PlayerData.checkValuePacksOpen();
    this.refreshProperty();
    if (!room.checkFirstMatch()) return;
    refreshGuideUI(this);
    this.regEvent(ConstantVals.GUIDE_EVENT_ID, () => refreshGuideUI(this));
  }

  /** It is as large as the window, and what stands at its sides follows. */
  private fit() {
    this.leftMargins.edges = { left: HALF_OUTSIDE + stage.notch };
    this.menuMargins.edges = { left: stage.notch };
    this.rightMargins.edges = { right: stage.notch };
    this.node.setSize(stage.visibleWidth, stage.visibleHeight);
  }

  /**
   * Remembers where everything stands from side to side, until `resetNodePos` puts it back.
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

  // ── the menu ──

  handleBtnClick() {
    this.openMenu(!this.menuPanelNode.active);
  }

  private openMenu(isOpen: boolean) {
    this.menuPanelNode.active = isOpen;
    this.handleIcon.picture = this.menuSpList[isOpen ? 0 : 1];
  }

  /** A second press of the back key asks no second time. */
  exitBtnClick() {
    if (this.leaveBox?.isValid) return;
    countLeaving();
    this.openMenu(false);
    this.leaveBox = askToLeave(this);
  }

  // ── the sides ──

  valuePacksClick() {
    this.unfold(this.valuePacksNodes);
  }

  freeNodeListener() {
    umCounter('A_FreeNodeClick', '新游戏内免费奖励');
    this.unfold(this.freeNode);
  }

  /** Or folds it again. One reaches into the other's place. */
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

  unlockBtnClick() {
    this.unlock.toggle();
  }

  lotteryBtnClick() {
    this.lottery.toggle();
  }

  /** Whether the drawer of the prize pool can come out. */
  checkLotteryShow() {
    return !this.lottery.isShown() && this.lottery.node.active;
  }

  private checkEnoughAward(enough: boolean) {
    this.canDraw = enough;
    if (room.checkFirstMatch()) refreshGuideUI(this);
    if (enough && this.checkLotteryShow()) this.lottery.slide();
  }

  // ── the bar ──

  bulletBtnClick() {
    umCounter('A_GameBulletBtnClick', '新游戏内弹头点击');
    flip(this.bulletPanel);
  }

  /** The own cannon decides. */
  autoFire() {
    bus.emit(ConstantVals.AUTO_FIRE);
  }
}

const flip = (node: Node) => {
  node.active = !node.active;
};
