// The cannon of a seat: its look, its multiple (what one shot costs), where it aims, and how it shows a shot. Which multiples
// there are is the server's business: the cannon asks for the next one, and shows the answer.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { Language } from '../../../core/base/Language';
import { MyComponent } from '../../../core/base/MyComponent';
import { tell } from '../../../core/net/requests';
import type { Changes } from '../../../core/player/account';
import { GameUtil } from '../../../core/player/GameUtil';
import { PlayerData } from '../../../core/player/PlayerData';
import { room } from '../../../core/player/room';
import { tellPlayer } from '../../../core/popups/messageBox';
import { isMade, PopLayerManager } from '../../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../../core/popups/ViewConstantVals';
import { ClientCmd } from '../../../core/proto/ClientCmd';
import type { Answer } from '../../../core/proto/messages';
import { AudioManager } from '../../../core/sound/AudioManager';
import { bring } from '../../../engine/bring';
import type { Component } from '../../../engine/component';
import { backOut } from '../../../engine/ease';
import { bus } from '../../../engine/events';
import { fadeTo, hide, moveBy, parallel, scaleTo, sequence } from '../../../engine/motion';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/text/label';
import { shopVipGiftLayer } from '../../../features/shop/openShops';
import type { Cannon } from '../../../ui/table';
import { CannonSwitch } from './CannonSwitch';
import type { CoinFountain } from './CoinFountain';
import type { Gatling } from './Gatling';
import type { PrizeMarks } from './PrizeMarks';
import type { SeatCard } from './SeatCard';
import type { Seat } from './SeatLayer';
import type { SkillMarks } from './SkillMarks';

declare module '../../../engine/events' {
  interface Payloads {
    /** Coins spout from the own seat. */
    COLLECT_EFFECT: [amount: number];
    BATTERY_LOCKED: [locked: boolean];
    [seat: `UPDATE_BATTERY_DEG${number}`]: [degrees: number];
    [seat: `CHANGE_BATTERY_SCORE${number}`]: [change: { readonly cannon: number }];
    POP_CHANGE_BATTERY: [];
    CHANGEBATTERYCLOSE: [];
    [seat: `FIRE_BULLET${number}`]: [];
  }
}

/** Multiples from which on a cannon looks stronger. */
const RANKS = [100, 300, 1000, 3000, 6000];
/** Below this multiple, the lock on a cannon leads to the unlocking of the next one. */
const UNLOCKED_BY_HAND = 1000;
/** The coins that celebrate a cannon that has been unlocked by hand, and up to which one they come. */
const FOUNTAIN = 6000;
const LAST_CELEBRATED = 3000;
/** The badge of red point 113: new skins. */
const NEW_SKINS = 113;

const RELIEF = 'game/table/bankruptcy';

/** The own cannon comes up from below when its player sits down. */
const RISE = 100;
const RISE_TIME = 0.5;

export const CANNON_SIZE = 0.9;
/** Tag of the motion that shows a change. */
const CHANGE = 2;

type Unlocked = Answer<ClientCmd.GAMESERVER_UNLOCK_CANNON>;

export class SeatCannon extends MyComponent {
  readonly figure!: Cannon;
  /** What rises from below: all that stands in the seat. */
  readonly risingNode!: Node;
  /** The multiple, with all that belongs to it. */
  readonly multipleNode!: Node;
  readonly multipleLabel!: Label;
  readonly addBtn!: Node;
  readonly subBtn!: Node;
  /** Marks the own cannon. */
  readonly ownHalo!: Node;
  readonly lockedIcon!: Node;
  /** Flashes with every change. */
  readonly changeFlash!: Node;
  /** Tells that the multiple is being lowered because the gold runs out. */
  readonly forceChangeTip!: Node;
  /** Where the relief for the broke stands, in rooms that have it. */
  readonly bankruptcyNode!: Node;
  readonly gatling!: Gatling;
  readonly marks!: SkillMarks;
  readonly prizeMarks!: PrizeMarks;
  readonly card!: SeatCard;
  readonly fountain!: CoinFountain;
  chairId = 0;
  seat?: Seat;
  multiple = 0;
  /** The own multiple is not unlocked yet. */
  isCannonLocked = false;
  /** The own nuclear bomb is armed: the multiple stays as it is. */
  checkBomb = false;
  /** Skills that work at this seat; the first two give the barrel power. */
  checkCrazy = false;
  checkLock = false;
  checkFrozen = false;
  switches = new CannonSwitch(this);

  private get isOwn() {
    return this.chairId === GameUtil.instance.myChairId;
  }

  /** Binds it to its seat; called once, when the node stands in its place. */
  initParams(seat: Seat) {
    this.seat = { ...seat };
    this.chairId = seat.chairId;
    void this.switches.wearSkin(seat.cannonSkin);
    this.showMultiple(seat.nowCannoon);
    if (room.checkNormalMatch() || room.checkBigAwardArena()) void this.addRelief(seat);
    this.listen();
    this.gatling.init(this);
    this.marks.init(this);
    this.prizeMarks.init(this);
    this.card.init(this);
    const steps = this.isOwn && !room.checkAllPeopleArena() && !room.checkEightArena();
    this.addBtn.active = this.subBtn.active = steps;
    // words read upright on a cannon that is turned
    for (const words of [this.multipleLabel, this.forceChangeTip]) words.scale *= Math.sign(this.node.scale);
    if (!this.isOwn) return;
    this.ownHalo.active = true;
    this.risingNode.y -= RISE;
    this.risingNode.run(moveBy(RISE_TIME, 0, RISE));
    this.refreshLock();
  }

  private async addRelief(seat: Seat) {
    (await bring<Component & { init(seat: Seat): void }>(RELIEF, this.bankruptcyNode))?.init(seat);
  }

  private listen() {
    const { chairId } = this;
    this.regEvent(`${ConstantVals.UPDATE_BATTERY_DEG}${chairId}`, (degrees: number) => (this.figure.aim = degrees));
    this.regEvent(`${ConstantVals.FIRE_BULLET}${chairId}`, () => this.figure.fire(this.checkCrazy || this.checkLock));
    this.regEvent(`${ConstantVals.CHANGE_BATTERY_SCORE}${chairId}`, this.changeCannon);
    this.regCmd(ClientCmd.GAMESERVER_OTHER_CHANGE_CANNON_SKIN, (change) => {
      if (change.chairId === chairId) void this.switches.wearSkin(change.skinId);
    });
    const { GAMESERVER_UNLOCK_CANNON, CHARGE_CANNON_DIRECTUP, GAMESERVER_SECONDARY_CANNON } = ClientCmd;
    for (const cmd of [GAMESERVER_UNLOCK_CANNON, CHARGE_CANNON_DIRECTUP, GAMESERVER_SECONDARY_CANNON] as const) {
      this.regCmd(cmd, (reply) => this.unlocked(reply, true));
    }
    this.regCmd(ClientCmd.USER_UNLOCK_CANNON_INFO, (reply) => this.unlocked(reply, false));
    if (room.checkEnergyGame()) {
      const changed = ({ chartid, cannon }: { chartid: number; cannon: number }) =>
        chartid === chairId && this.showMultiple(cannon);
      this.regCmd(ClientCmd.CHANGE_SECONDCANNON_MUL, changed);
      this.regCmd(ClientCmd.CHANGE_SECONDCANNON_MUL_OTHER, changed);
    }
    if (!this.isOwn) return;
    this.regEvent(ConstantVals.FORCE_CHANGE_BATTERYLEVEL, this.lowerMultiple);
    this.regEvent(ConstantVals.CHANGEBATTERYCLOSE, () => this.lockedIcon.active && this.btnSubClick());
    this.regEvent(ConstantVals.AUTO_FIRE, this.autoFireClick);
    this.regEvent(ConstantVals.COLLECT_EFFECT, (amount: number) => this.fountain.playGold(amount));
  }

  // ── the look ──

  override refreshProperty(changes?: Changes) {
    if (!this.isOwn || !this.seat) return;
    if (changes?.curSkin !== undefined) void this.switches.wearSkin(PlayerData.getCurSkin());
    this.refreshLock();
  }

  /** The shop of skins. */
  showSkins() {
    PlayerData.refreshRedPoint({ id: NEW_SKINS, redpoint: { id: NEW_SKINS, show: false } });
    bus.emit(ConstantVals.CLIENT_CANCEL_RED);
    bus.emit(`${ConstantVals.HIDE_MINE_FUNCTIONBTNS}${this.chairId}`);
    const { levelUpBattery } = ViewConstantVals;
    if (isMade(levelUpBattery)) PopLayerManager.popView(levelUpBattery, this.seat);
  }

  // ── the multiple ──

  btnAddClick() {
    this.step(true);
  }

  btnSubClick() {
    this.step(false);
  }

  private step(addCannon: boolean) {
    if (this.checkBomb || this.forceChangeTip.active) return;
    if (GameUtil.instance.isNormalTime) {
      PopLayerManager.popView(ViewConstantVals.levelUpSource, { source: Language.lang('battery_canUse') });
      return;
    }
    this.showChange();
    if (room.checkEnergyGame()) tell(ClientCmd.CHANGE_SECONDCANNON_MUL, { addCannon });
    else tell(ClientCmd.GAMESERVER_FISHCHANGE_CANNON, { addCannon });
  }

  private showChange() {
    const { figure, changeFlash: flash } = this;
    AudioManager.instance.playEffect(AudioManager.BATTERY_CHANGE);
    flash.stop();
    flash.place({ active: true, scale: 0.4, opacity: 255 });
    flash.run(sequence(parallel(scaleTo(0.3, 1.3), fadeTo(0.3, 0)), hide()));
    figure.stop(CHANGE);
    figure.scale = CANNON_SIZE * 0.82;
    figure.run(scaleTo(0.25, CANNON_SIZE, CANNON_SIZE, backOut), CHANGE);
  }

  private readonly changeCannon = ({ cannon }: { cannon: number }) => {
    this.endForcedChange();
    this.showMultiple(cannon);
    this.refreshLock();
  };

  private showMultiple(multiple: number) {
    this.multiple = multiple;
    this.multipleLabel.text = multiple;
    this.figure.rank = RANKS.filter((least) => multiple >= least).length;
    if (this.isOwn) GameUtil.instance.myChairInfo!.nowCannoon = multiple;
  }

  /** A cannon may be set higher than what is unlocked: it shows a lock, and does not fire. */
  private refreshLock() {
    if (!this.isOwn || room.checkEnergyGame()) return;
    this.lock(this.multiple > PlayerData.getUnLockedCannon());
  }

  private lock(locked: boolean) {
    if (locked === this.isCannonLocked) return;
    this.isCannonLocked = this.lockedIcon.active = locked;
    bus.emit(ConstantVals.BATTERY_LOCKED, locked);
  }

  offerUnlocking() {
    if (this.multiple < UNLOCKED_BY_HAND) bus.emit(ConstantVals.POP_CHANGE_BATTERY);
  }

  /** The gold no longer pays a shot, but a smaller one: the server chooses which. However that ends, the cannon is free. */
  private async lowerMultiple() {
    if (this.forceChangeTip.active) return;
    this.forceChangeTip.active = true;
    await this.ask(ClientCmd.GAMESERVER_FISHCHANGE_CANNON, { addCannon: false, isAutoChange: true }, { quiet: true });
    this.endForcedChange();
  }

  private endForcedChange() {
    if (!this.forceChangeTip.active) return;
    this.forceChangeTip.active = false;
    bus.emit(ConstantVals.FORCE_CHANGE_SCORE_BY_CLIENT);
  }

  // ── a better cannon ──

  /** Unlocked by hand, or forged: the latter comes without coins. */
  private unlocked({ userid, directUp, cannon, cannonSkin }: Unlocked, byHand: boolean) {
    const info = this.seat!;
    if (userid !== info.userInfo?.userId) return;
    const energy = room.checkEnergyGame();
    if (this.isOwn) {
      const celebrated = !byHand || (!energy && PlayerData.getUnLockedCannon() < LAST_CELEBRATED);
      if (!directUp && celebrated) {
        if (byHand) bus.emit(ConstantVals.COLLECT_EFFECT, FOUNTAIN);
        this.showChange();
        AudioManager.instance.playEffect(AudioManager.BATTERY_UPGRADE);
        AudioManager.instance.playEffect(AudioManager.UNLOCK_BATTERY);
      }
      this.lock(false);
    }
    if (energy && byHand) Object.assign(info, { nowSecondaryCannon: cannon, secondaryCannonSkin: cannonSkin });
    else Object.assign(info, { nowCannoon: cannon, maxCanoon: cannon });
  }

  // ── automatic fire ──

  /** Who has a monthly card fires for as long as he likes, everybody else for a while each day. */
  private autoFireClick() {
    bus.emit(`${ConstantVals.HIDE_MINE_FUNCTIONBTNS}${this.chairId}`);
    const { tiyanLeftBullet } = GameUtil.instance.myChairInfo!;
    if (PlayerData.checkMouthCard() || tiyanLeftBullet > 0) bus.emit(ConstantVals.AUTO_FIRE_OPEN);
    else tellPlayer(Language.lang('BulletLayer_autofireErr'), () => void shopVipGiftLayer());
  }
}
