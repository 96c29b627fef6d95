// The cannon of a seat: its look, its multiple (what one shot costs), its direction, and how it shows a shot. The
// server decides which multiples there are: the cannon asks for the next one and shows the answer.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { tell } from '#core/net/requests';
import type { Changes } from '#core/player/account';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { tellPlayer } from '#core/popups/messageBox';
import { isMade, PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { RedPointID } from '#core/proto/RedPointID';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import type { Component } from '#engine/component';
import { backOut } from '#engine/ease';
import { bus } from '#engine/events';
import { fadeTo, hide, moveBy, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { shopVipGiftLayer } from '#features/shop/vip/shopVipGiftLayer';
import type { Cannon } from '#ui/table';
import { BulletLayer } from '../shots/BulletLayer';
import { hasAutoFire } from '../shots/FireGate';
import { CannonSwitch } from './CannonSwitch';
import type { CoinFountain } from './CoinFountain';
import type { Gatling } from './Gatling';
import type { PrizeMarks } from './PrizeMarks';
import type { SeatCard } from './SeatCard';
import type { Seat } from './SeatLayer';
import type { SkillMarks } from './SkillMarks';

declare module '#engine/events' {
  interface Payloads {
    /** Coins rise from the player's own seat. */
    COLLECT_EFFECT: [amount: number];
    BATTERY_LOCKED: [locked: boolean];
    [seat: `UPDATE_BATTERY_DEG${number}`]: [degrees: number];
    [seat: `CHANGE_BATTERY_SCORE${number}`]: [change: { readonly cannon: number }];
    POP_CHANGE_BATTERY: [];
    CHANGEBATTERYCLOSE: [];
    [seat: `FIRE_BULLET${number}`]: [];
  }
}

/** Each of these multiples makes the cannon look stronger. */
const RANKS = [100, 300, 1000, 3000, 6000];
/** The gold in the fountain of coins when the player unlocks a cannon. */
const FOUNTAIN = 6000;
/** Who has this multiple unlocked gets no more fountains. */
const LAST_CELEBRATED = 3000;

/** The help that a player without gold gets. */
const RELIEF = 'game/table/bankruptcy';

/** How far the player's own cannon rises from below when he sits down. */
const RISE = 100;
/** Seconds in which it does. */
const RISE_TIME = 0.5;

/** Scale at which cannons are drawn at the table. */
export const CANNON_SIZE = 0.9;
/** Only below this multiple does the lock lead to the next cannon. */
const OFFERED_BELOW = 1000;
/** Tag of the animation that shows a new multiple. */
const CHANGE = 2;

type Unlocked = Answer<ClientCmd.GAMESERVER_UNLOCK_CANNON>;

export class SeatCannon extends MyComponent {
  readonly figure!: Cannon;
  /** Everything that rises with the cannon when the player sits down. */
  readonly risingNode!: Node;
  /** The multiple, with its buttons and background. */
  readonly multipleNode!: Node;
  readonly multipleLabel!: Label;
  readonly addBtn!: Node;
  readonly subBtn!: Node;
  /** Marks the player's own cannon. */
  readonly ownHalo!: Node;
  readonly lockedIcon!: Node;
  /** Flashes when the multiple changes. */
  readonly changeFlash!: Node;
  /** Says that the multiple is being lowered, since there is too little gold. */
  readonly forceChangeTip!: Node;
  /** Place for the help that a player without gold gets, in rooms that offer it. */
  readonly bankruptcyNode!: Node;
  readonly gatling!: Gatling;
  readonly marks!: SkillMarks;
  readonly prizeMarks!: PrizeMarks;
  readonly card!: SeatCard;
  readonly fountain!: CoinFountain;
  chairId = 0;
  seat?: Seat;
  multiple = 0;
  /** The player's own multiple is not unlocked yet. */
  isCannonLocked = false;
  /** The multiple is being lowered because there is too little gold. */
  private isLowering = false;
  /** Skills in use at this seat. Crazy fire and the lock make the shots look stronger. */
  checkCrazy = false;
  checkLock = false;
  checkFrozen = false;
  switches = new CannonSwitch(this);

  /** Until the player's own nuclear bomb is over, the multiple can't change. */
  private get checkBomb() {
    return BulletLayer.instance.bombs.checkBomb;
  }

  private get isOwn() {
    return this.chairId === GameUtil.instance.myChairId;
  }

  /** Called once, when the cannon has been placed at its seat. */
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
    // texts stay upright on a cannon that is turned round
    for (const words of [this.multipleLabel, this.forceChangeTip]) words.scale *= this.node.scale;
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

  /** Opens the shop for skins. */
  showSkins() {
    const id = RedPointID.RP_CannonSkin;
    PlayerData.refreshRedPoint({ id, redpoint: { id, show: false } });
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
    if (this.checkBomb || this.isLowering) return;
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

  /** The player may set a multiple that he has not unlocked: the cannon then shows a lock and does not fire. */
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
    if (this.multiple < OFFERED_BELOW) bus.emit(ConstantVals.POP_CHANGE_BATTERY);
  }

  /**
   * There is too little gold for a shot at this multiple, but enough for a smaller one, which the server chooses.
   * Whatever it answers, the cannon can fire again afterwards.
   */
  private async lowerMultiple() {
    if (this.isLowering) return;
    this.isLowering = this.forceChangeTip.active = true;
    await this.ask(
      ClientCmd.GAMESERVER_FISHCHANGE_CANNON,
      { addCannon: false, isAutoChange: true },
      { patience: false },
    );
    this.endForcedChange();
  }

  private endForcedChange() {
    if (!this.isLowering) return;
    this.isLowering = this.forceChangeTip.active = false;
    bus.emit(ConstantVals.FORCE_CHANGE_SCORE_BY_CLIENT);
  }

  // ── a better cannon ──

  /** A better cannon: unlocked by the player (`byHand`), or forged, which shows no coins. */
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

  /** A player with a monthly card may fire automatically without limit, others only for a while each day. */
  private autoFireClick() {
    bus.emit(`${ConstantVals.HIDE_MINE_FUNCTIONBTNS}${this.chairId}`);
    if (hasAutoFire()) bus.emit(ConstantVals.AUTO_FIRE_OPEN);
    else tellPlayer(Language.lang('BulletLayer_autofireErr'), ['hall_vipCard', () => void shopVipGiftLayer()]);
  }
}
