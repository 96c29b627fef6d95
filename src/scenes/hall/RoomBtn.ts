// The kinds of rooms in the middle of the hall.

import { ConstantVals } from '../../core/base/ConstantVals';
import { MyComponent } from '../../core/base/MyComponent';
import { umCounter } from '../../core/phone/counter';
import { GameUtil } from '../../core/player/GameUtil';
import { GameTypeId } from '../../core/player/room';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import { enterRoom } from '../../core/rooms/entering';
import { bus } from '../../engine/events';
import { countTap } from './roomCounters';

declare module '../../engine/events' {
  interface Payloads {
    ENTER_ROOM_LIST: [];
    ENTER_BOMB_LIST: [];
  }
}

export class RoomBtn extends MyComponent {
  /** After most contests, the hall opens with the rooms of the tribe. */
  override start() {
    const { instance } = GameUtil;
    if (instance.jumpArena) this.arenaBtnClick();
    instance.jumpArena = false;
  }

  gameBtnClick() {
    bus.emit(ConstantVals.ENTER_ROOM_LIST);
  }

  arenaBtnClick() {
    umCounter('A_CrazyTribalClick', '新点击疯狂部落');
    bus.emit(ConstantVals.ENTER_BOMB_LIST);
  }

  treasureHuntClick() {
    countTap(GameTypeId.energy);
    void enterRoom(GameTypeId.energy);
  }

  treasureHuntIntroduceClick() {
    PopLayerManager.popView(ViewConstantVals.RoomIntroduceLayer, GameTypeId.energy);
  }
}
