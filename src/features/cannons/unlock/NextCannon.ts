// The drawer with the next cannon: what it costs, how many diamonds the player has, and the gold that comes with it. A tap
// unlocks it, or shows offers to a player who can't pay. Small cannons also unlock by themselves.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { Animation } from '#engine/clips';
import { backOut } from '#engine/ease';
import { scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { ProgressBar } from '#ui';
import { guideEventClose, guideEventTrigger, sendOpenTask } from '../../guide/guideEvents';
import { guideReached } from '../../guide/guideReached';
import { openBatteryGiftLayer } from '../gift/openBatteryGiftLayer';
import { followUp } from './followUp';
import { canPay, forgetWanted, isBusy, isNext, type Ladder, learnSteps, type Step, unlock } from './unlocking';

const { changeBattery, firstChargeLayer } = ViewConstantVals;

/** The type of the main cannon's steps; the ladder has others, too. */
const MAIN = 0;

/**
 * When a cannon unlocks by itself: the player's is below 1000, he has been able to pay for ten seconds, and his tour has come
 * to step 22.
 */
const AUTOMATIC = { below: 1000, after: 10, guide: 22 };
/** Players with a cannon below this see the offer for the first purchase before the others. */
const BEGINNER = 300;
/** The step of the tour in which the player unlocks a cannon. */
const UNLOCK_STEP = 8;
/** The step in which he is told about it. */
const UNLOCKED_STEP = 9;

export class NextCannon extends MyComponent {
  /** The cannon's multiple. */
  readonly timeLabel!: Label;
  /** The player's diamonds and the price, such as "30/50". */
  readonly percentLabel!: Label;
  readonly progress!: ProgressBar;
  /** The gold that comes with the cannon. */
  readonly sendGold!: Label;
  /** What is shown while the player can pay, and while he can't. */
  readonly lockNode!: Node;
  readonly unlockNode!: Node;
  /** The ground of the drawer; its first child is a glow. */
  readonly board!: Sprite;
  /** The grounds: while the player can't pay, and while he can. */
  readonly boardSpriteFrameList!: readonly [Picture, Picture];
  /** Nodes that are shown only while the player can pay. */
  readonly animationNodeList!: readonly Node[];

  /** The next cannon, as the server describes it. */
  serverData?: Step;
  itemData?: Ladder;
  isCountingDown = false;
  /** The player's cannon when the ladder was last asked for. */
  private cannon = 0;

  override onLoad() {
    super.onLoad();
    if (room.checkFirstMatch()) this.regEvent(ConstantVals.GUIDE_EVENT_ID, this.refresh);
    this.regEvent(ConstantVals.CANCEL_AUTO_UP_BATTERY_SCHEDULER, this.cancelCountDown);
  }

  override start() {
    const { GAMESERVER_UNLOCK_CANNON_LIST, GAMESERVER_UNLOCK_CANNON, CHARGE_CANNON_DIRECTUP } = ClientCmd;
    this.regCmd(GAMESERVER_UNLOCK_CANNON_LIST, this.recycleServer);
    this.regCmd(GAMESERVER_UNLOCK_CANNON, this.unLock);
    this.regCmd(CHARGE_CANNON_DIRECTUP, this.unLock);
    this.regEvent(ConstantVals.SHOW_CHANGE_BATTERY, this.offer);
    this.regEvent(ConstantVals.POP_CHANGE_BATTERY, this.offer);
    forgetWanted();
    this.learn();
    this.node.opacity = 0; // hidden until the server has told the next cannon
  }

  /** Asks for the ladder; contests have none. */
  private learn() {
    this.cannon = PlayerData.getUnLockedCannon();
    if (!room.checkArena()) void learnSteps();
  }

  private recycleServer(ladder: Ladder) {
    this.serverData = ladder.items.findLast((step) => isNext(step) && step.type === MAIN);
    this.itemData = ladder;
    this.refresh();
  }

  override refreshProperty() {
    if (this.cannon !== PlayerData.getUnLockedCannon()) this.learn(); // there is another next cannon now
    this.refresh();
  }

  // ── the look ──

  private refresh() {
    const { serverData: step, itemData } = this;
    if (step) this.showStep(step);
    if (itemData) {
      const isShown = !!step && (!room.checkFirstMatch() || guideReached(UNLOCK_STEP));
      for (const place of this.places()) place.active = isShown;
    }
    this.guideEvent();
  }

  /** The drawer and the button that opens it. Both are hidden if there is no cannon to unlock. */
  private places() {
    const drawer = this.node.parent?.parent;
    return [drawer, drawer?.parent?.find('button_batteryUp')].filter((place) => !!place);
  }

  private showStep(step: Step) {
    const isReady = canPay(step);
    const { board, boardSpriteFrameList: looks } = this;
    this.node.opacity = 255;
    this.timeLabel.text = step.num;
    this.showDiamonds(step);
    this.lockNode.active = isReady;
    this.unlockNode.active = !isReady;
    for (const node of [board.children[0]!, ...this.animationNodeList]) node.active = isReady;
    board.picture = looks[isReady ? 1 : 0];
    const moves = board.get(Animation)!;
    if (!isReady) return moves.reset();
    this.sendGold.text = step.winGold;
    if (!moves.playing()) moves.play('nine_x2');
    this.arm();
  }

  private showDiamonds({ costDiamond }: Step) {
    const diamonds = PlayerData.getDiamond();
    this.percentLabel.text = `${diamonds}/${costDiamond}`;
    this.progress.progress = diamonds / costDiamond;
  }

  // ── unlocking ──

  /** Called by a touch. Returns 1 if it unlocks the cannon, 0 if it shows offers, and -1 if the next cannon isn't known yet. */
  show() {
    const { serverData: step } = this;
    if (!step || isBusy()) {
      this.learn();
      return -1;
    }
    this.node.run(sequence(scaleTo(0.05, 0.92), scaleTo(0.2, 1, 1, backOut)));
    this.showDiamonds(step);
    if (canPay(step)) {
      this.cancelCountDown();
      void unlock(step);
      return 1;
    }
    this.offer();
    return 0;
  }

  private arm() {
    if (this.isCountingDown) return;
    const isSmall = PlayerData.getUnLockedCannon() < AUTOMATIC.below;
    if (!isSmall || !guideReached(AUTOMATIC.guide) || !PlayerData.checkAutoUpBatteryOpen()) return;
    this.isCountingDown = true;
    console.info('开启自动升炮计时器');
    this.scheduleOnce(this.startCountDown, AUTOMATIC.after);
  }

  cancelCountDown() {
    console.info('取消自动升炮计时器');
    this.isCountingDown = false;
    this.unschedule(this.startCountDown);
  }

  private startCountDown() {
    this.isCountingDown = false;
    const { serverData: step } = this;
    if (step && PlayerData.getUnLockedCannon() < AUTOMATIC.below && canPay(step)) void unlock(step);
  }

  private unLock({ userid, cannon, directUp }: Answer<ClientCmd.GAMESERVER_UNLOCK_CANNON>) {
    if (userid !== PlayerData.userId) return;
    PopLayerManager.closeView(changeBattery);
    if (PlayerData.checkGuideById(UNLOCK_STEP)) guideEventClose(UNLOCK_STEP);
    if (PlayerData.checkGuideById(UNLOCKED_STEP)) {
      const goFunc = () => {
        guideEventClose(UNLOCKED_STEP);
        void sendOpenTask('XS_10002', UNLOCKED_STEP + 1);
      };
      guideEventTrigger({ id: UNLOCKED_STEP, goFunc });
    }
    if (!directUp) followUp(cannon);
  }

  private guideEvent() {
    const { serverData: step } = this;
    if (!step || !PlayerData.checkGuideById(UNLOCK_STEP)) return;
    this.showDiamonds(step);
    if (!canPay(step)) return;
    const [drawer, button] = this.places();
    const goFunc = () => void unlock(step);
    guideEventTrigger({ id: UNLOCK_STEP, highlightNode: drawer, highNodeList: button && [button], goFunc });
  }

  // ── the way to the ladder ──

  /** The player sees the offers first, and the ladder when these are closed. */
  offer() {
    const isBeginner = PlayerData.getUnLockedCannon() < BEGINNER && !PlayerData.getFirstCharge();
    const call = () => this.offerGift();
    if (isBeginner) PopLayerManager.popView(firstChargeLayer, { call });
    else call();
  }

  private offerGift() {
    void openBatteryGiftLayer(() => {
      if (this.isValid && this.itemData?.items.length) PopLayerManager.popView(changeBattery, this.itemData);
    });
  }
}
