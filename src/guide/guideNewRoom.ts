// A room has opened: the player goes there now, or after a count-down, unless he closes this.
import { ConstantVals } from '../base/ConstantVals';
import { bus } from '../engine/events';
import type { Node } from '../engine/node';
import type { Label } from '../engine/text/label';
import { roomArt } from '../login/roomArt';
import { countDownTo } from '../player/countDown';
import { PlayerData } from '../player/PlayerData';
import { dataOf } from '../popups/PopDataLayer';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { AudioManager } from '../sound/AudioManager';
import { PauseFire } from '../table/levels/PauseFire';
import { wordsOf } from '../ui/letters';

/**
 * Offers a newly opened room over the running table, with the fire stopped meanwhile. When the
 * count-down ends, or when jump() is called earlier, the type of the room goes out as
 * JUMP_ROOM_IN_ROOM, and whoever listens does the moving. The type comes from the data that the
 * view was opened with, declared here.
 */
declare module '../popups/ViewConstantVals' {
  interface ViewData {
    GuideNewRoom: { readonly gameTypeId: number };
  }
}

const SECONDS = 15;

export class guideNewRoom extends PauseFire {
  readonly leftTime!: Label;
  readonly cardNode!: Node;

  override start() {
    AudioManager.instance.playEffect('sound/guide/open_newroom');
    this.stopFire();
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, this.close); // the way there begins at a seat
    const card = roomArt(this.gameTypeId);
    if (card) this.cardNode.put(card);
    const write = (seconds: number) => wordsOf('newRoom_countDown', [seconds]);
    // The count-down takes a moment in milliseconds, not a length: a server time of 1,000,000
    // gives 1,015,000.
    countDownTo(this.leftTime, PlayerData.getServerTime() + SECONDS * 1000, () => this.jump(), write);
  }

  private get gameTypeId() {
    return dataOf<{ gameTypeId: number }>(this).gameTypeId;
  }

  /**
   * Only asks for the move and leaves the view open; GAME_NET_CUTDOWN or close() ends it.
   */
  jump() {
    bus.emit(ConstantVals.JUMP_ROOM_IN_ROOM, this.gameTypeId);
  }

  close() {
    PopLayerManger.closeView(ViewConstantVals.GuideNewRoom);
  }
}
