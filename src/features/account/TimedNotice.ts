// The base of the server's notices that may count down and then close by themselves.

import { inOwnTime } from '#core/base/hours';
import { MyComponent } from '#core/base/MyComponent';
import { countDownTo } from '#core/player/countDown';
import { PlayerData } from '#core/player/PlayerData';
import { dataOf } from '#core/popups/PopDataLayer';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { askToLeave } from './realNameNotices';

export type Notice = readonly [message?: string, seconds?: number, leave?: boolean];

export abstract class TimedNotice extends MyComponent {
  readonly msgContent!: Label;
  readonly countdownNode!: Node;
  readonly countdownLabel!: Label;
  /** The seconds that it counts down from; -1 means that it stays until it is closed. */
  protected countdown = -1;

  protected get notice() {
    return dataOf<Notice | undefined>(this) ?? [];
  }

  /** Whether the player is logged out when it closes. */
  protected get logsOut() {
    return this.countdown !== -1;
  }

  protected abstract close(): void;

  override closeBtnClick() {
    if (this.logsOut) askToLeave(() => this.close());
    else this.close();
  }

  override start() {
    const [message = '', seconds] = this.notice;
    this.msgContent.text = inOwnTime(message);
    this.countdown = seconds || -1;
    this.countdownNode.active = this.countdown > 0;
    if (this.countdown <= 0) return;
    const end = PlayerData.getServerTime() + this.countdown * 1000;
    countDownTo(this.countdownLabel, end, () => this.close(), String);
  }
}
