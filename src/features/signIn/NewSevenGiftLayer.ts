// The window for signing in each day: seven days with rewards, chests for the days of a month, and gold for VIP players. After
// each claim, it shows what the server says can be taken now.

import { getWan } from '#core/base/amounts';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { Status } from '#core/base/status';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { closeOwnView } from '#core/popups/BgLayer';
import { dataOf } from '#core/popups/PopDataLayer';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { RedPointID } from '#core/proto/RedPointID';
import { clearRedMark } from '#core/redMarks/setRedMark';
import type { Node } from '#engine/node';
import type { Particles } from '#engine/particles';
import type { Label } from '#engine/text/label';
import type { CustomBtn, ProgressBar, WordButton } from '#ui';
import { moduleEventClose, moduleEventTrigger } from '../guide/guideEvents';
import type { SignChest } from './SignChest';
import type { SignDay } from './SignDay';
import { type Day, MULTIPLIED, monthlyProgress, type SignIn } from './signIn';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    /** What can be taken. If missing, the window asks the server. */
    SevenGiftLayer: SignIn | undefined;
  }
}

/** The guide's step that points at the button for everything at once. */
const SIGN_GUIDE = 10003;
/** The guide's step that points at the day whose reward the player can multiply. */
const SPIN_GUIDE = 10004;
/** Stands in place of an id in requests that claim something else. */
const NOTHING = -1;
/** The number by which the gold of the VIP level is claimed. */
const VIP_GOLD = 0;
/** For how many seconds the list with the gold of each VIP level is shown. */
const TIPS_STAY = 5;

export class NewSevenGiftLayer extends MyComponent {
  /** The days, from the first to the seventh. */
  readonly dayNodes!: readonly SignDay[];
  readonly monthlyNodes!: readonly SignChest[];
  readonly daysCount!: Label;
  readonly monthlyProgress!: ProgressBar;
  /** The button that takes everything there is today. */
  readonly allSignBtn!: WordButton;
  readonly graySignBtn!: Node;

  /** The panel with the gold for VIP players: a tap anywhere on it claims it. */
  readonly rightPart!: CustomBtn;
  /** What looks like a button there. */
  readonly claimLook!: Node;
  readonly lockNode!: Node;
  readonly vipMaxAwardNode!: Node;
  readonly vipTodayRecvNode!: Node;
  readonly vipReceivedNode!: Node;
  readonly vipAwardCountNode!: Label;
  /** The list of how much gold each VIP level gets. */
  readonly vipAwardTipsNode!: Node;
  readonly tipsText!: Label;
  /** Sparkles over that gold, while it can be taken. */
  readonly sparkles!: Particles;

  private state?: SignIn;
  private isClosing = false;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.REDPOINT_ONLINE_SYNC, () => void this.refresh()); // at midnight, the next day can be taken
    this.tipsText.text = Language.lang('NewSevenGiftAwardTip');
    const state = dataOf<SignIn | undefined>(this);
    if (state) this.show(state);
    else void this.refresh();
  }

  private async refresh() {
    const state = await this.ask(ClientCmd.SEVEN_SIGN_SHOW, undefined, { anew: true });
    if (state) this.show(state);
  }

  private get today() {
    return this.state?.sevenSign[this.state.curDay - 1];
  }

  private show(state: SignIn) {
    this.state = state;
    const { sevenSign, monthSign, totalDay, wealStatus } = state;
    this.daysCount.text = totalDay;
    this.refreshDailySignGift();
    this.refreshMonthlySignGift();
    this.showVipGold();
    const days = monthSign.map(({ day }) => day);
    this.monthlyProgress.progress = monthlyProgress(totalDay, days);

    const canSign = wealStatus === Status.ready || this.today?.status === Status.ready;
    this.allSignBtn.node.active = this.allSignBtn.interactable = canSign;
    this.graySignBtn.active = !canSign;
    if (canSign) this.explain(SIGN_GUIDE, () => void this.clickAllSignBtn(), this.allSignBtn.node);

    const isReady = ({ status }: { status: number }) => status === Status.ready;
    if (wealStatus !== Status.ready && ![...sevenSign, ...monthSign].some(isReady)) {
      clearRedMark(RedPointID.RP_SEVEN_SIGN);
    }
  }

  private refreshDailySignGift() {
    const { sevenSign, curDay, isNew } = this.state!;
    sevenSign.forEach((day, i) => {
      const cell = this.dayNodes[i];
      if (!cell) return;
      const isTomorrow = day.day === curDay + 1;
      const offers = isTomorrow && isNew && day.status === Status.ahead && this.today?.status === Status.claimed;
      const isMarked = isTomorrow && (!isNew || day.status === MULTIPLIED); // newcomers spin first
      cell.show(day, { isTomorrow: isMarked, offers });
      cell.onClaim = () => void this.claim(day.Id, NOTHING);
      cell.onSpin = () => void this.spin(cell, day);
      if (offers && !this.isClosing && this.explain(SPIN_GUIDE, cell.onSpin, cell.node)) cell.handNode.active = false;
    });
  }

  private refreshMonthlySignGift() {
    this.state!.monthSign.forEach((chest, i) => {
      const cell = this.monthlyNodes[i];
      if (!cell) return;
      cell.show(chest);
      cell.onClaim = () => void this.claim(chest.Id, NOTHING);
    });
  }

  private showVipGold() {
    const { wealStatus, rewards } = this.state!;
    const isOpen = wealStatus !== Status.ahead; // otherwise he is no VIP
    this.vipAwardCountNode.text = getWan(rewards[0]?.count ?? 0);
    this.lockNode.active = this.vipMaxAwardNode.active = !isOpen;
    this.vipTodayRecvNode.active = isOpen;
    this.vipReceivedNode.active = wealStatus === Status.claimed;
    this.rightPart.interactable = this.claimLook.active = this.sparkles.emitting = wealStatus === Status.ready;
  }

  /** True if the guide explains it, who has a hand of her own. */
  private explain(id: number, act: () => void, highlightNode: Node) {
    if (!PlayerData.checkModuleGuideById(id)) return false;
    const goFunc = () => {
      act();
      moduleEventClose(id);
    };
    moduleEventTrigger({ id, goFunc, highlightNode });
    return true;
  }

  // ── claiming ──

  async clickAllSignBtn() {
    const { today, state } = this;
    if (!state) return;
    this.allSignBtn.interactable = false;
    const id = today?.status === Status.ready ? today.Id : NOTHING;
    const isClaimed = await this.claim(id, state.wealStatus === Status.ready ? VIP_GOLD : NOTHING);
    if (!isClaimed) this.allSignBtn.interactable = true;
  }

  clickVipSignBtn() {
    void this.claim(NOTHING, VIP_GOLD);
  }

  private async claim(id: number, extId: number) {
    // at a table, the balances show the reward at once, and not only after the pop-up
    const released = room.checkInGame();
    const done = ({ rewards }: Answer<ClientCmd.SEVEN_SIGN_RECV>) =>
      popCongratulationsLayer(rewards, () => void this.refresh(), { released });
    return !!(await this.ask(ClientCmd.SEVEN_SIGN_RECV, { id, extId }, { done }));
  }

  private async spin(cell: SignDay, { Id: id }: Day) {
    if (!cell.spinBtn.interactable) return;
    cell.spinBtn.interactable = false;
    const done = ({ multiple, rewards }: Answer<ClientCmd.SIGN_NEW_PLAYER>) =>
      this.isValid && cell.spinTo(multiple, rewards[0]?.count ?? 0);
    if (!(await this.ask(ClientCmd.SIGN_NEW_PLAYER, { id }, { done }))) cell.spinBtn.interactable = true;
  }

  // ── looking and leaving ──

  private readonly hideTips = () => void (this.vipAwardTipsNode.active = false);

  clickVipAwardTips() {
    this.vipAwardTipsNode.active = true;
    this.unschedule(this.hideTips);
    this.scheduleOnce(this.hideTips, TIPS_STAY);
  }

  override closeBtnClick() {
    this.isClosing = true;
    closeOwnView(this, undefined, true);
    moduleEventClose(SPIN_GUIDE);
  }
}
