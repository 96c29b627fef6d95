// Says who is coming: a figure, its name, and what it is worth.

import { MyComponent } from '../../../core/base/MyComponent';
import { room } from '../../../core/player/room';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/text/label';
import { wordsOf } from '../../../ui';
import { fishName } from '../sea/fishName';

export class BossScreen extends MyComponent {
  /** Takes the figure. */
  readonly bossImg!: Node;
  /** Fish as they look in a room. */
  readonly figure!: (fishType: number, roomType: number) => Node | undefined;
  readonly wordLabel!: Label;
  /** What it pays, where that is said. */
  readonly rewardLabel?: Label;

  announce(fishType: number, reward = '', multiple = '') {
    this.bossImg.clear();
    const figure = this.figure(fishType, room.gameTypeId);
    if (figure) this.bossImg.put(figure);
    this.wordLabel.text = wordsOf('boss_coming', [fishName(fishType)]);
    if (this.rewardLabel) this.rewardLabel.text = reward && wordsOf(reward, [multiple]);
  }
}
