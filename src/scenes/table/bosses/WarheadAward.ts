// Remembers the warheads that a boss of their room pays beside his gold, until his sum is shown. The winner owns them already.

import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';

type Award = Answer<ClientCmd.BOMBBOSS_NOTIFY_KILLAWARD>;

declare module '#engine/events' {
  interface Payloads {
    collectBullet: [award: Award];
  }
}

export class WarheadAward extends MyComponent {
  /** By the id of the winner. */
  private readonly due = new Map<number, Award['bombs']>();

  override onLoad() {
    super.onLoad();
    this.regEvent('collectBullet', ({ userID, bombs }) => {
      this.due.set(
        userID,
        bombs.filter(({ id }) => id !== ITEM.gold),
      );
    });
  }

  /** Those of a winner that have not been shown yet. */
  take(userId: number) {
    const due = this.due.get(userId) ?? [];
    this.due.delete(userId);
    return due;
  }
}
