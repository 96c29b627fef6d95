// The bars of the hall: the player's name and balances, and the buttons of all features that are open to him.
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { showFace } from '#core/base/webPictures';
import { ITEM } from '#core/items/ids';
import { umCounter } from '#core/phone/counter';
import { osName } from '#core/phone/device';
import { GameUtil } from '#core/player/GameUtil';
import { shownCount } from '#core/player/heldBack';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { enterServer } from '#core/rooms/entering';
import { chooseServer } from '#core/rooms/quickStart';
import type { Animation } from '#engine/clips';
import { onKey } from '#engine/keys';
import type { Layout } from '#engine/layout';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import { HEIGHT, RESIZE, stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { forgeState, pointAtForge } from '#features/cannons/forge/forgeState';
import { openFromHall } from './hallButtons';
import { askToLeave } from './leaveHall';
import type { Sliding } from './Sliding';

declare module '#engine/events' {
  interface Payloads {
    /** The player has taken the relief, which is free gold for those who have none left. */
    RELIEF_SUCCESS: [gold: number];
    FOLLOW_GIFT_TAKEN: [];
    QUICK_START_CLICK: [];
    SHOW_ACTIVITY: [];
  }
}

/** When a button is shown; buttons that are missing here are always shown. */
const shownWhile: { readonly [button in keyof Btns]?: () => boolean } = {
  valuePacksBtnNode: () => PlayerData.checkValuePacksOpen(),
  activityBtn: () => PlayerData.checkActivityOpen(),
  redBtn: () => PlayerData.checkRedOpen(),
  keyBtn: () => PlayerData.checkExchangeOpen(),
  exchangeBtn: () => PlayerData.checkExchangeShop(),
  fishTicketNode: () => PlayerData.checkExchangeShop(),
  comebackBtn: () => PlayerData.getReturnGiftTime() > 0 && PlayerData.checkComebackOpen(),
  followBtn: () => GameUtil.instance.mUserInfo.IsWeChatPublic,
  addDeskIconNode: () => PlayerData.checkAddDeskIconOpen(),
  taskBtn: () => PlayerData.checkTaskOpen(),
  qrBtnNode: () => LoginManager.isInstallQRCodeOpen,
  bindPhoneNode: () => PlayerData.checkBindPhone() && !GameUtil.instance.mUserInfo.bindPhoneNum,
  realNameCertifyNode: () => !PlayerData.checkRealNameCertify() && PlayerData.checkServerControlRealNameCertify(),
  firstChargeBtn: () => !PlayerData.getFirstCharge(),
  vipTurnTableNode: () => PlayerData.getVipLevel() > 0,
  luckStarNode: () => PlayerData.checkLuckyStarOpen() && PlayerData.getLuckyTime() > 0,
};

type BarGroup = 'upNodes' | 'upBtns' | 'menuBtn' | 'leftBtns' | 'rightNodes' | 'bottomNodes';

/** The height that the buttons at the left may take, and the most that is free between two of them. */
const PRESENTS = { height: 472, gap: 14 };
/** So many buttons of the menu stand apart; more of them touch each other. */
const MENU = { most: 5, gap: 10 };

const shownIn = (column: Layout) => column.children.filter(({ active }) => active);

export class Btns extends MyComponent {
  /** The parts that slide in and out, by the view of the hall. */
  readonly groups!: Readonly<Record<BarGroup, Sliding>>;

  readonly userHeadIcon!: Sprite;
  /** The frames around the player's picture: the ordinary one, and that of players who have paid. */
  readonly plainHeadFrame!: Node;
  readonly paidHeadFrame!: Node;
  readonly nickName!: Label;
  readonly vipSign!: Label;
  readonly goldLabel!: Label;
  readonly diamondLabel!: Label;
  readonly fishTicketLabel!: Label;
  readonly fishTicketNode!: Node;
  readonly realNameCertifyNode!: Node;

  readonly firstChargeBtn!: Node;
  /** The card moves until the player has bought it. */
  readonly nobleClip!: Animation;
  readonly vipTurnTableNode!: Node;
  readonly luckStarNode!: Node;
  readonly activityBtn!: Node;
  readonly valuePacksBtnNode!: Node;
  readonly redBtn!: Node;
  readonly keyBtn!: Node;
  readonly comebackBtn!: Node;
  readonly followBtn!: Node;
  /** The column of buttons at the left. */
  readonly presents!: Layout;
  readonly taskBtn!: Node;
  readonly exchangeBtn!: Node;
  readonly buildBtn!: Node;
  readonly buildMark!: Node;

  /** The menu that unfolds: the column of its buttons, and the ground behind them. */
  readonly rightBtns!: Layout;
  readonly menuPanel!: Node;
  /** The red mark on the folded menu: one of its buttons has one. */
  readonly menuMark!: Node;
  readonly bindPhoneNode!: Node;
  readonly addDeskIconNode!: Node;
  readonly qrBtnNode!: Node;
  /** The question whether the player wants to leave. */
  private leaveBox?: Node;

  override onLoad() {
    super.onLoad();
    const { REFRESH_HALL_INFO, RESERVE_ITEM_ADD, RESERVE_ITEM_SUB, FOLLOW_GIFT_TAKEN } = ConstantVals;
    for (const change of [REFRESH_HALL_INFO, RESERVE_ITEM_ADD, RESERVE_ITEM_SUB, FOLLOW_GIFT_TAKEN]) {
      this.regEvent(change, this.refreshProperty);
    }
    this.regEvent(RESIZE, this.spread);
    this.regEvent(ConstantVals.REFRESH_HEAD_ICON, this.loadFace);
    this.regEvent(ConstantVals.SHOW_ACTIVITY, () => openFromHall('activityClick'));
    this.regEvent(ConstantVals.QUICK_START_CLICK, this.quickStartClick);
    this.regEvent(ConstantVals.RELIEF_SUCCESS, this.tellRelief);
    if (osName() === 'Android') onKey('Escape', () => this.onExitBtnClick(), this); // the phone's back key
    this.buildBtn.active = false; // hidden until it is known whether the player may use the forge
    this.refreshProperty();
    this.loadFace();
  }

  override refreshProperty() {
    const { nickName, nobleClip } = this;
    nickName.text = GameUtil.instance.mUserInfo.nickName;
    this.vipSign.text = `VIP ${PlayerData.getVipLevel()}`;
    this.goldLabel.text = shownCount(ITEM.gold);
    this.diamondLabel.text = shownCount(ITEM.diamond);
    this.fishTicketLabel.text = shownCount(ITEM.ticket);
    this.paidHeadFrame.active = PlayerData.getServerTime() < PlayerData.getPayFaceEndTime();
    this.plainHeadFrame.active = !this.paidHeadFrame.active;
    for (const [button, isOpen] of Object.entries(shownWhile)) (this[button as keyof Btns] as Node).active = isOpen();
    this.spread();
    if (PlayerData.checkMouthCard()) nobleClip.reset();
    else if (!nobleClip.playing()) nobleClip.play();
    void this.refreshForge();
  }

  private spread() {
    const { presents, rightBtns } = this;
    rightBtns.gap = shownIn(rightBtns).length > MENU.most ? 0 : MENU.gap;
    const shown = shownIn(presents);
    const higher = stage.visibleHeight - HEIGHT; // on tablets
    const taken = shown.reduce((sum, button) => sum + button.height, 0);
    presents.gap = Math.min(PRESENTS.gap + higher / 10, (PRESENTS.height + higher - taken) / (shown.length - 1));
  }

  private async refreshForge() {
    const { isOpen, canForge } = await this.alive(forgeState());
    this.buildBtn.active = isOpen;
    this.buildMark.active = canForge;
    if (isOpen) pointAtForge(this.buildBtn);
  }

  private loadFace() {
    showFace(this.userHeadIcon, PlayerData.userId, GameUtil.instance.mUserInfo.faceIconUrl);
  }

  menuBtnClick() {
    umCounter('A_MenuBtn', '新点击菜单栏按钮');
    this.unfoldMenu(!this.rightBtns.active);
  }

  unfoldMenu(unfolded: boolean) {
    this.rightBtns.active = unfolded;
    this.menuPanel.active = unfolded;
    this.menuMark.active = !unfolded;
  }

  // ── out of the hall ──

  /** Takes the player straight to a table. */
  async quickStartClick() {
    const server = await this.alive(chooseServer());
    if (server === undefined) tellPlayer(Language.lang('enterRoomFail'));
    else void enterServer(server);
  }

  onExitBtnClick() {
    if (this.leaveBox?.isValid) return;
    umCounter('A_HallLoginOutGameBtn', '新大厅退出游戏按钮');
    this.leaveBox = askToLeave(() => this.quickStartClick());
  }

  /** Tells how much gold the relief has brought. The number in the words of the language tables is replaced by that amount. */
  private tellRelief(gold: number) {
    const words = Language.lang('relieve_hallTip').replace(/\d[\d,]*/, String(gold));
    tellPlayer(words, () => void this.quickStartClick());
  }
}
