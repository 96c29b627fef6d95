// Remembers the warheads that a boss of their room pays beside his gold, until the player has read the sum. He owns them already.

import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import { GameUtil } from '#core/player/GameUtil';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { EffectLayer } from '../effects/EffectLayer';
import { showWarheads } from './warheadShow';

type Award = Answer<ClientCmd.BOMBBOSS_NOTIFY_KILLAWARD>;

declare module '#engine/events' {
  interface Payloads {
    collectBullet: [award: Award];
  }
}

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
    const { due } = this;
    this.due = [];
    if (due.length) await showWarheads(this.hub, due);
  }
}
