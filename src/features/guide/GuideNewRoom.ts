// Tells that a new room has opened. The player goes there with a tap, or when the countdown ends, unless he closes this.
import { ConstantVals } from '#core/base/ConstantVals';
import { BulletPause } from '#core/popups/BulletPause';
import { dataOf } from '#core/popups/PopDataLayer';
import { roomArt } from '#core/rooms/roomArt';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    GuideNewRoom: { readonly gameTypeId: number };
  }
}

const SECONDS = 15;

export class GuideNewRoom extends BulletPause {
  readonly leftTime!: Label;
  readonly cardNode!: Node;
  private left = SECONDS;

  override start() {
    AudioManager.instance.playEffect('sound/guide/open_newroom');
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, this.close); // only a player at a table can go to another room
    const card = roomArt(this.gameTypeId);
    if (card) this.cardNode.put(card);
    this.showLeft();
    this.schedule(this.count, 1);
  }

  private readonly count = () => {
    this.left--;
    if (this.left >= 0) return this.showLeft();
    this.unschedule(this.count);
    this.jump();
  };

  private showLeft() {
    this.leftTime.text = `${this.left}s`;
  }

  private get gameTypeId() {
    return dataOf<{ gameTypeId: number }>(this).gameTypeId;
  }

  jump() {
    bus.emit(ConstantVals.JUMP_ROOM_IN_ROOM, this.gameTypeId);
  }

  close() {
    this.closeBtnClick();
  }
}
