// Remembers the warheads that a boss of their room pays beside his gold, until his sum is shown. The player owns them already.

import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import { GameUtil } from '#core/player/GameUtil';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';

type Award = Answer<ClientCmd.BOMBBOSS_NOTIFY_KILLAWARD>;

declare module '#engine/events' {
  interface Payloads {
    collectBullet: [award: Award];
  }
}

export class WarheadAward extends MyComponent {
  private due: Award['bombs'] = [];

  override onLoad() {
    super.onLoad();
    this.regEvent('collectBullet', ({ userID, bombs }) => {
      if (userID === GameUtil.instance.userInfo.userId) this.due = bombs.filter(({ id }) => id !== ITEM.gold);
    });
  }

  /** Those that have not been shown yet. */
  take() {
    const { due } = this;
    this.due = [];
    return due;
  }
}
