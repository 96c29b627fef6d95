// The kinds of rooms in the middle of the hall.
import { bus } from '../engine/events';
import { GameTypeId } from '../manager/login/Rooms';
import { PopLayerManger } from '../manager/PopLayerManger';
import { ConstantVals } from '../util/ConstantVals';
import { GameUtil } from '../util/GameUtil';
import { MyCommonpent } from '../util/MyCommonpent';
import { ViewConstantVals } from '../util/ViewConstantVals';
import { enterRoom } from './entering';
import { countTap } from './roomCounters';

export class RoomBtn extends MyCommonpent {
  /** After a contest, the player finds the list that he had come from. */
  override start() {
    const { instance } = GameUtil;
    if (instance.jumpArena) this.arenaBtnClick();
    instance.jumpArena = false;
  }

  gameBtnClick() {
    bus.emit(ConstantVals.ENTER_ROOM_LIST);
  }

  arenaBtnClick() {
    GameUtil.instance.umCounter('A_CrazyTribalClick', '新点击疯狂部落');
    bus.emit(ConstantVals.ENTER_BOMB_LIST);
  }

  duobaoClick() {
    countTap(GameTypeId.energy);
    void enterRoom(GameTypeId.energy);
  }

  duoBaoIntroduceClick() {
    PopLayerManger.popView(ViewConstantVals.RoomIntroduceLayer, GameTypeId.energy);
  }
}
