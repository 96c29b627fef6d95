// The next cannon, in its drawer: what it costs, how much of that the player has, and what he gets back. Who can pay unlocks
// it with a tap, or by waiting; who cannot is led to what helps him.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import { tell } from '../../../core/net/requests';
import { GameUtil } from '../../../core/player/GameUtil';
import { PlayerData } from '../../../core/player/PlayerData';
import { room } from '../../../core/player/room';
import { PopLayerManager } from '../../../core/popups/PopLayerManager';
import { turns } from '../../../core/popups/turns';
import { ViewConstantVals } from '../../../core/popups/ViewConstantVals';
import { ClientCmd } from '../../../core/proto/ClientCmd';
import type { Answer } from '../../../core/proto/messages';
import { Animation } from '../../../engine/clips';
import { backOut } from '../../../engine/ease';
import { bus } from '../../../engine/events';
import { scaleTo, sequence } from '../../../engine/motion';
import type { Node } from '../../../engine/node';
import type { Picture } from '../../../engine/picture';
import type { Sprite } from '../../../engine/sprite';
import type { Label } from '../../../engine/text/label';
import type { ProgressBar } from '../../../ui';
import { guideEventClose, guideEventTrigger, sendOpenTask } from '../../guide/guideEvents';
import { guideReached } from '../../guide/guideReached';
import { openBatteryGiftLayer } from '../../shop/openShops';
import { followUp } from './followUp';
import { canPay, forgetWanted, isBusy, isNext, type Ladder, learnSteps, type Step, unlock } from './unlocking';

const { changeBattery, firstChargeLayer } = ViewConstantVals;

/** The drawer takes only steps of the main cannon. */
const MAIN = 0;

/** Small cannons unlock themselves, so many seconds after the player can pay, once the tour has come so far. */
const AUTOMATIC = { below: 1000, after: 10, guide: 22 };
/** Seconds until it is tried again where something else is to be seen. */
const LOOKS_AGAIN = 1;
/** Below this cannon, the offer for the first purchase comes before the others. */
const BEGINNER = 300;
/** The steps of the tour in which the player unlocks a cannon, and is told of it. */
const [UNLOCK_STEP, UNLOCKED_STEP] = [8, 9];

export class NextCannon extends MyComponent {
  /** The multiple. */
  readonly timeLabel!: Label;
  /** Diamonds, and how many it takes. */
  readonly percentLabel!: Label;
  readonly progress!: ProgressBar;
  /** Gold that comes with it. */
  readonly sendGold!: Label;
  /** What is shown while the player can pay, and while he cannot. */
  readonly lockNode!: Node;
  readonly unlockNode!: Node;
  /** The ground; its first child is a glow. */
  readonly board!: Sprite;
  /** Its looks: the player cannot pay, he can. */
  readonly boardSpriteFrameList!: readonly [Picture, Picture];
  /** Moves only while the player can pay. */
  readonly animationNodeList!: readonly Node[];

  /** The step that he can take next. */
  serverData?: Step;
  itemData?: Ladder;
  isCountingDown = false;
  /** The cannon that has tried to unlock itself: it does not try again. */
  private tried = 0;
  /** The player's own when the ladder was asked for last. */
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
    this.node.opacity = 0; // until there is something to tell
  }

  /** Contests have no ladder. */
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
    if (this.cannon !== PlayerData.getUnLockedCannon()) this.learn(); // the next one has another price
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

  /** The drawer and the button that leads to it: without a cannon to unlock, neither is of use. */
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
    this.arm(step);
  }

  private showDiamonds({ costDiamond }: Step) {
    const diamonds = PlayerData.getDiamond();
    this.percentLabel.text = `${diamonds}/${costDiamond}`;
    this.progress.progress = diamonds / costDiamond;
  }

  // ── unlocking ──

  /** A touch: 1 unlocks, 0 leads on to the offers, -1 asks what there is to unlock. */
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

  private arm({ num }: Step) {
    if (this.isCountingDown || num === this.tried) return;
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
    // whatever the last cannon has led to comes first, and so does a boss who has the stage
    if (!turns.isIdle) return this.scheduleOnce(this.startCountDown, LOOKS_AGAIN);
    this.isCountingDown = false;
    const { serverData: step } = this;
    if (!step || PlayerData.getUnLockedCannon() >= AUTOMATIC.below || !canPay(step)) return;
    this.tried = step.num;
    void unlock(step);
  }

  private unLock({ userid, cannon, directUp }: Answer<ClientCmd.GAMESERVER_UNLOCK_CANNON>) {
    if (userid !== GameUtil.instance.userInfo.userId) return;
    if (!directUp && this.serverData) bus.emit(ConstantVals.COLLECT_GOLD_ACT, this.serverData.winGold);
    PlayerData.decode({ unlockedCannon: cannon });
    PopLayerManager.closeView(changeBattery);
    if (PlayerData.checkGuideById(UNLOCK_STEP)) guideEventClose(UNLOCK_STEP);
    if (PlayerData.checkGuideById(UNLOCKED_STEP)) {
      const goFunc = () => {
        guideEventClose(UNLOCKED_STEP);
        void sendOpenTask('XS_10002', UNLOCKED_STEP + 1);
        tryNewCannon();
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

  // ── help for those who cannot pay ──

  /** First the offers, then the ladder. */
  offer() {
    const isBeginner = PlayerData.getUnLockedCannon() < BEGINNER && !PlayerData.getFirstCharge();
    const call = () => this.offerGift();
    if (isBeginner) PopLayerManager.popView(firstChargeLayer, { call });
    else call();
  }

  private offerGift() {
    const openLadder = () => {
      if (this.isValid && this.itemData?.items.length) PopLayerManager.popView(changeBattery, this.itemData);
    };
    void openBatteryGiftLayer(openLadder);
  }
}

/** What the tour has just said of higher cannons is seen at once. */
function tryNewCannon() {
  const { nowCannoon = 0 } = GameUtil.instance.myChairInfo ?? {};
  if (nowCannoon < PlayerData.getUnLockedCannon()) tell(ClientCmd.GAMESERVER_FISHCHANGE_CANNON, { addCannon: true });
}
