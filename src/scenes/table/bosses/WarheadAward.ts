// The warheads that a boss pays beside his gold. When the player has read the sum, the stage shows what they are called; then
// they fly to his seat together with the gold. He owns them already.

import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { GameUtil } from '#core/player/GameUtil';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { backOut, easeOut } from '#engine/ease';
import { delay, leave, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
import { glow, text } from '#ui';
import type { EffectLayer } from '../effects/EffectLayer';
import { CENTRE, zIndex2Level2 } from '../effects/heights';
import { Spotlight } from '../sea/Spotlight';

type Award = Answer<ClientCmd.BOMBBOSS_NOTIFY_KILLAWARD>;

declare module '#engine/events' {
  interface Payloads {
    collectBullet: [award: Award];
  }
}

/** Seconds in which the player reads what he has won. */
const READ = 2.2;
/** Seconds of the flight to his seat. */
const FLIES = 0.5;
/** Width of a warhead. */
const SIZE = 120;
/** Distance between the middles of two kinds. */
const STEP = 370;

export class WarheadAward extends MyComponent {
  private due: Award['bombs'] = [];

  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override onLoad() {
    super.onLoad();
    this.regEvent('collectBullet', ({ userID, bombs }) => {
      if (userID === GameUtil.instance.userInfo.userId) this.due = bombs.filter(({ id }) => id !== ITEM.gold);
    });
  }

  /** Resolves as they fly off; at once if there are none. */
  async show() {
    const { due, hub } = this;
    this.due = [];
    if (!due.length) return;
    const { x, y } = TableConfig.CHAIRS_CIRCLE_POS[GameUtil.instance.myRelativeChairId]!;
    const fly = parallel(moveTo(FLIES, x, y, easeOut(0.35)), scaleTo(FLIES, 0.4));
    Spotlight.instance?.darken(READ);
    due.forEach(({ id, count }, i) => {
      const picture = new Sprite(PackManager.loadPropSpriteFrame(id), [SIZE, SIZE]);
      const name = text(`${PackManager.getItemName(id)} ×${count}`, 34, { style: 'banner', maxWidth: STEP - 30 });
      const warhead = new Node().add(glow(SIZE * 0.8, '255,225,140', 0.8), picture, name.at(0, -SIZE * 0.72));
      const place = { x: CENTRE.x + (i - (due.length - 1) / 2) * STEP, y: CENTRE.y };
      hub.effectNode2.put(warhead.at(place.x, place.y, { z: zIndex2Level2, scale: 0 }));
      warhead.run(sequence(scaleTo(0.25, 1, 1, backOut), delay(READ - 0.25), fly, leave()));
    });
    await hub.pause(READ);
  }
}
