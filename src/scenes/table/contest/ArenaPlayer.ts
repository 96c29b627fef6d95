// The balance panel of a seat in a contest: the player's own panel shows his balances, the others show points and
// bullets.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import type { ChairInfo } from '#core/player/account';
import { GameUtil } from '#core/player/GameUtil';
import { type Amounts, heldBack, shownCount } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import { probeLabel } from '#engine/probe';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { showGain } from '../seats/SeatPanel';

declare module '#engine/events' {
  interface Payloads {
    FORCE_CHANGE_SCORE_BY_CLIENT: [points?: number];
  }
}

/** Size of the picture of a bullet. */
const BULLET = [17, 25] as const;
/** How opaque the light behind the gold gets when some arrives. */
const GOLD_LIGHT = 255;
/** The same behind the diamonds. */
const DIAMOND_LIGHT = 150;

export class ArenaPlayer extends MyComponent {
  readonly goldLabel!: Label;
  readonly goldIcon!: Sprite;
  readonly diamondLabel!: Label;
  readonly diamondIcon!: Sprite;
  readonly awardSpriteFrame!: Picture;
  readonly bulletSpriteFrame!: Picture;
  readonly lightNode!: Node;
  readonly lightNode1!: Node;
  /** Marks the player's own seat. */
  readonly ownGround!: Node;
  chairId = -1;
  /** The player's own points in an eight-player match. */
  private announcedPoints = 0;

  private get isOwn() {
    return this.chairId === GameUtil.instance.myChairId;
  }

  /** Called once, when a player has sat down. */
  initPlayerPanel(chair: number) {
    this.chairId = chair;
    this.ownGround.active = this.isOwn;
    if (!this.isOwn || room.checkEightArena()) this.goldIcon.picture = this.awardSpriteFrame;
    if (!this.isOwn) {
      this.diamondIcon.picture = this.bulletSpriteFrame;
      this.diamondIcon.setSize(...BULLET);
    }
    this.regEvent(`${ConstantVals.REFRESH_PLAYER_TREASURE}${chair}`, this.refresh);
    if (!this.isOwn) return;
    this.regEvent(ConstantVals.RESERVE_ITEM_ADD, () => this.refreshProperty());
    this.regEvent(ConstantVals.RESERVE_ITEM_SUB, this.landed);
    probeLabel('shownGold', this.goldLabel);
    this.refreshProperty();
  }

  refresh({ integral, bulletCount }: ChairInfo) {
    if (!this.isOwn) {
      if (integral !== undefined) this.goldLabel.text = integral;
      if (bulletCount !== undefined) this.diamondLabel.text = bulletCount;
      return;
    }
    if (room.checkEightArena() && integral !== undefined) {
      this.announcedPoints = integral;
      AudioManager.instance.playEffect(AudioManager.ARENA_RANKDOWN);
      bus.emit(ConstantVals.FORCE_CHANGE_SCORE_BY_CLIENT, integral);
    }
    this.refreshProperty();
  }

  override refreshProperty() {
    if (!this.isOwn) return;
    if (room.checkEightArena()) {
      this.goldLabel.text = this.announcedPoints - heldBack.amount(this.chairId, 'integral');
      this.diamondLabel.text = PlayerData.getDiamond();
      return;
    }
    // where shots are free, the coins that fly stand for points
    this.goldLabel.text = room.checkBigAwardArena() ? shownCount(ITEM.gold) : PlayerData.getGold();
    this.diamondLabel.text = shownCount(ITEM.diamond);
  }

  private landed(amounts: Amounts) {
    this.refreshProperty();
    if (room.checkEightArena()) return;
    if (amounts[ITEM.gold] && room.checkBigAwardArena()) showGain(this.goldLabel, this.lightNode, GOLD_LIGHT);
    if (amounts[ITEM.diamond]) showGain(this.diamondLabel, this.lightNode1, DIAMOND_LIGHT);
  }
}
