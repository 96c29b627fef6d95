// The first view of the hall: a card for each kind of room.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { umCounter } from '#core/phone/counter';
import { GameUtil } from '#core/player/GameUtil';
import { GameTypeId } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { enterRoom } from '#core/rooms/entering';
import { bus } from '#engine/events';
import { clamp } from '#engine/geometry';
import type { Node } from '#engine/node';
import { RESIZE, stage } from '#engine/stage';
import { countTap } from './roomCounters';

declare module '#engine/events' {
  interface Payloads {
    ENTER_ROOM_LIST: [];
    ENTER_BOMB_LIST: [];
  }
}

/** The width of all cards together. They grow with the window, in steps, since each size is painted anew. */
const WIDTH = { least: 1000, most: 1240, step: 40 } as const;
/** Their height, which grows likewise. */
const HEIGHT = { least: 378, most: 512, step: 42 } as const;
/** What the buttons at the left take of the width. */
const PRESENTS = 114;
/** The free space at the right. */
const EDGE = 22;
/** What the bars and the news take of the height, with some sea around the cards. */
const BARS = 262;

/** The largest size that fits into the free space. */
const fitting = (free: number, { least, most, step }: typeof WIDTH | typeof HEIGHT) =>
  clamp(least + Math.floor((free - least) / step) * step, least, most);

const sizeOfCards = () =>
  [
    fitting(stage.visibleWidth - stage.notch * 2 - PRESENTS - EDGE, WIDTH),
    fitting(stage.visibleHeight - BARS, HEIGHT),
  ] as const;

export class RoomBtn extends MyComponent {
  readonly cards!: Node;
  readonly cardsOf!: (width: number, height: number) => readonly Node[];
  /** The prefab builds them for this size, so that they are painted before the hall opens. */
  size = sizeOfCards();

  override onLoad() {
    super.onLoad();
    this.cards.at((PRESENTS - EDGE) / 2, 0);
    bus.on(RESIZE, this.fit, this);
    this.fit();
  }

  private fit() {
    const size = sizeOfCards();
    if (`${size}` === `${this.size}`) return;
    this.size = size;
    this.cards.clear();
    this.cards.add(...this.cardsOf(...size));
  }

  /** If the player comes from a contest, the list opens through which he went there. */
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
