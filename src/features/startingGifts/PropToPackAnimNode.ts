// The items of a newcomer's first gift fly into the bag; then he is taken to his first table.

import { Language } from '#core/base/Language';
import { notices } from '#core/base/notices';
import { FIRST_GIFT_LEVEL, levelGift } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { fullCountOf } from '#core/player/fishTickets';
import { GameUtil } from '#core/player/GameUtil';
import { GameTypeId } from '#core/player/room';
import { closeOwnView } from '#core/popups/BgLayer';
import { dataOf } from '#core/popups/PopDataLayer';
import type { PropPrefab } from '#core/popups/PropPrefab';
import { loginToRoomById } from '#core/rooms/roomEntry';
import { Component } from '#engine/component';
import { call, delay, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Prefab } from '#engine/prefab';

type Award = readonly [id: number, count: number];

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    PropToPackAnimNode: readonly [items: readonly Award[]];
  }
}

/** The distance between the items. */
const APART = 120;
/** The seconds between their starts. */
const STEP = 0.2;
/** How far above the middle of the bag the items land. */
const UP = 30;

export class PropToPackAnimNode extends Component {
  readonly awardPrefab!: Prefab<PropPrefab>;

  startFinish() {
    const [items] = dataOf<readonly [readonly Award[]]>(this);
    const home = this.node.toLocal(GameUtil.instance.packPoint ?? this.node.toWorld(0, 0));
    items.forEach(([id, count], i) => {
      const { node, propSprite, count: label } = this.node.put(this.awardPrefab());
      propSprite.picture = PackManager.loadPropSpriteFrame(id);
      label.text = countOf(id, count);
      node.at(APART * (i - (items.length - 1) / 2), 0);
      node.run(
        sequence(
          scaleTo(0.2, 1.2),
          scaleTo(0.2, 1),
          delay(STEP * i + 0.3),
          parallel(moveTo(0.5, home.x, home.y + UP), scaleTo(0.5, 0)),
          call(() => i === items.length - 1 && this.arrived()),
        ),
      );
    });
    if (!items.length) this.arrived();
  }

  /** The items have arrived: only then does the player go to the table. If the scene ends before that, nothing follows. */
  private arrived() {
    closeOwnView(this);
    notices.popToast(Language.lang('popLayer_load'));
    void loginToRoomById(GameTypeId.novice, () => notices.closeToast());
  }
}

function countOf(id: number, count: number) {
  if (id === levelGift(FIRST_GIFT_LEVEL)) return Language.lang('common_level', '', [FIRST_GIFT_LEVEL]);
  return fullCountOf(id, count);
}
