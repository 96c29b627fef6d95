// The first view of the hall: a card for each kind of room.

import { ConstantVals } from '../../core/base/ConstantVals';
import { MyComponent } from '../../core/base/MyComponent';
import { umCounter } from '../../core/phone/counter';
import { GameUtil } from '../../core/player/GameUtil';
import { GameTypeId } from '../../core/player/room';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import { enterRoom } from '../../core/rooms/entering';
import { bus } from '../../engine/events';
import type { Node } from '../../engine/node';
import { RESIZE, stage } from '../../engine/stage';
import { isHigh } from './barPieces';
import { countTap } from './roomCounters';

declare module '../../engine/events' {
  interface Payloads {
    ENTER_ROOM_LIST: [];
    ENTER_BOMB_LIST: [];
  }
}

/** The height of the cards, and how far below the middle they stand: in most windows, and in high ones. */
const [USUAL, LARGE] = [
  [378, -1],
  [490, -52],
] as const;
/** Half the width of all cards, and the width of the buttons at the left edge. */
const [HALF, PRESENTS] = [501, 110];

export class RoomBtn extends MyComponent {
  readonly cardsOf!: (height: number) => readonly Node[];
  private height = 0;
  /** How far the cards stand to the right, to leave room for those buttons in narrow windows. */
  private aside = 0;

  override onLoad() {
    super.onLoad();
    bus.on(RESIZE, this.fit, this);
    this.fit();
  }

  private fit() {
    const [height, y] = isHigh() ? LARGE : USUAL;
    if (height !== this.height) {
      this.height = height;
      this.aside = 0;
      this.node.clear();
      for (const card of this.cardsOf(height)) this.node.put(card).y += y;
    }
    const aside = Math.max(0, PRESENTS + stage.notch + HALF - stage.visibleWidth / 2);
    for (const card of this.node.children) card.x += aside - this.aside;
    this.aside = aside;
  }

  /** If the player comes from a contest that belongs to the tribe, its list opens. */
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
