// Decides whether the player's own cannon may fire. Every shot is checked here. If there is too little gold, the
// multiple is lowered or the shop is offered.
import { ConstantVals } from '#core/base/ConstantVals';
import { ITEM } from '#core/items/ids';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { fireStops } from '#core/popups/fireStops';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { bus } from '#engine/events';
import { shopVipGiftLayer } from '#features/shop/vip/shopVipGiftLayer';
import type { BulletLayer } from './BulletLayer';

declare module '#engine/events' {
  interface Payloads {
    FORCE_CHANGE_BATTERYLEVEL: [];
    OPEN_CONVERSIONLAYER: [];
  }
}

const { firstChargeLayer, ShopLayer } = ViewConstantVals;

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

  /** Whether a shot at so many times the multiple may be fired. If it can't be paid, the player gets an offer. */
  passes(times = 1) {
    const { nowCannoon } = GameUtil.instance.myChairInfo!;
    if (fireStops.any) return false;
    // the free gun needs neither gold nor an unlocked multiple
    if (this.layer.isFreeBullet && !room.checkEnergyGame()) return true;
    if (this.isLoweringMultiple) return false;
    const spent = this.layer.getOffsetItem();
    if (room.checkEnergyGame()) {
      const stones = PlayerData.getItemByKey(ITEM.magicStone) - spent.magicStone;
      return stones >= nowCannoon * times || this.lackStones();
    }
    if (nowCannoon > PlayerData.getUnLockedCannon()) return false;
    if (room.checkArena()) {
      const { bulletCount = 0 } = PlayerData.getUserInfoByChairId(GameUtil.instance.myChairId) ?? {};
      if (bulletCount <= 0) return false;
      if (!room.checkBigAwardArena()) return true;
    }
    const gold = PlayerData.getGold() - spent.score;
    return gold >= nowCannoon * times || this.lackGold(gold);
  }

  /** Whether automatic fire may go on: it takes a card, or one of the trial shots. Without both, the card is offered. */
  passesAuto() {
    if (PlayerData.checkMouthCard() || GameUtil.instance.myChairInfo!.tiyanLeftBullet > 0) return true;
    this.layer.input.stopAutoFire();
    void shopVipGiftLayer();
    return false;
  }

  private lackStones() {
    this.layer.input.stopAutoFire();
    if (turns.isCovered) return false;
    if (!this.layer.isSkillFiring() || this.offersOnce()) bus.emit(ConstantVals.OPEN_CONVERSIONLAYER);
    return false;
  }

  private lackGold(gold: number) {
    const { layer } = this;
    layer.input.stopAutoFire();
    if (layer.isSkillFiring()) {
      if (turns.isCovered || !this.offersOnce()) return false;
      openMall();
    }
    if (gold >= GameUtil.instance.myChairInfo!.minCanoon) {
      this.isLoweringMultiple = true;
      bus.emit(ConstantVals.FORCE_CHANGE_BATTERYLEVEL);
      return false;
    }
    // a flying bullet may still win gold, and an offer must not cover another window; the next shot tries again
    if (layer.hasOwnBullet() || turns.isCovered) return false;
    layer.input.stop();
    openMall();
    return false;
  }

  private offersOnce() {
    const may = this._autoCheckLockCrazy;
    this._autoCheckLockCrazy = false;
    return may;
  }
}

const openMall = () => void PopLayerManager.popView(PlayerData.getFirstCharge() ? ShopLayer : firstChargeLayer);
