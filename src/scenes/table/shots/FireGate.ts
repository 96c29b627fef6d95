// Whether the player's own cannon may fire, and what happens when he tries to with too little gold: the multiple is lowered,
// or the shop is offered.
import { ConstantVals } from '#core/base/ConstantVals';
import { ITEM } from '#core/items/ids';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { fireStops } from '#core/popups/fireStops';
import { turns } from '#core/popups/turns';
import { toMall } from '#core/popups/ways';
import { bus } from '#engine/events';
import type { BulletLayer } from './BulletLayer';

declare module '#engine/events' {
  interface Payloads {
    FORCE_CHANGE_BATTERYLEVEL: [];
    OPEN_CONVERSIONLAYER: [];
  }
}

export class FireGate {
  /** A lower multiple has been asked for: no shots until the answer comes. */
  isLoweringMultiple = false;
  /** A skill tries to fire many times a second, but may open the shop only once. */
  private _autoCheckLockCrazy = true;

  constructor(private readonly layer: BulletLayer) {}

  /** A skill has begun or ended: the shop may be offered again. */
  renew() {
    this._autoCheckLockCrazy = true;
  }

  /** Whether a shot at so many times the multiple may be fired. */
  passes(times = 1) {
    const price = this.layer.requests.priceOf(times);
    return this.isOpen() && (!price || this.purse() >= price);
  }

  /** The player has tried to fire, but may not. If all that he lacks is money, he is helped. */
  offer() {
    if (!this.isOpen()) return;
    this.layer.input.stopAutoFire();
    if (room.checkEnergyGame()) this.offerStones();
    else this.offerGold();
  }

  /** Whether nothing but its price can stop a shot. */
  private isOpen() {
    if (fireStops.any) return false;
    const isEnergy = room.checkEnergyGame();
    if (this.layer.isFreeBullet && !isEnergy) return true; // the free gun needs no unlocked multiple
    if (this.isLoweringMultiple) return false;
    if (isEnergy) return true;
    const { myChairId, myChairInfo } = GameUtil.instance;
    if (myChairInfo!.nowCannoon > PlayerData.getUnLockedCannon()) return false;
    return !room.checkArena() || (PlayerData.getUserInfoByChairId(myChairId)?.bulletCount ?? 0) > 0;
  }

  /** What is left for shots, once those are paid that the server has not answered yet. */
  private purse() {
    const { score, magicStone } = this.layer.getOffsetItem();
    return room.checkEnergyGame()
      ? PlayerData.getItemByKey(ITEM.magicStone) - magicStone
      : PlayerData.getGold() - score;
  }

  private offerStones() {
    if (turns.isCovered) return;
    if (!this.layer.isSkillFiring() || this.offersOnce()) bus.emit(ConstantVals.OPEN_CONVERSIONLAYER);
  }

  private offerGold() {
    const { layer } = this;
    if (layer.isSkillFiring()) {
      if (turns.isCovered || !this.offersOnce()) return;
      toMall();
    }
    if (this.purse() >= GameUtil.instance.myChairInfo!.minCanoon) {
      this.isLoweringMultiple = true;
      bus.emit(ConstantVals.FORCE_CHANGE_BATTERYLEVEL);
      return;
    }
    // a flying bullet may still win gold, and an offer must not cover another window; the next shot tries again
    if (layer.hasOwnBullet() || turns.isCovered) return;
    layer.input.stop();
    toMall();
  }

  private offersOnce() {
    const may = this._autoCheckLockCrazy;
    this._autoCheckLockCrazy = false;
    return may;
  }
}

/** Automatic fire takes a monthly card, or one of the day's trial shots. */
export const hasAutoFire = () => PlayerData.checkMouthCard() || GameUtil.instance.myChairInfo!.tiyanLeftBullet > 0;
