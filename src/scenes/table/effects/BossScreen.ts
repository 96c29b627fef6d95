// Announces a boss or a special fish: its figure, its name, and what it pays.

import { MyComponent } from '#core/base/MyComponent';
import { room } from '#core/player/room';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { fishName, fishWins } from '../sea/fishName';

export class BossScreen extends MyComponent {
  /** The place of the figure. */
  readonly bossImg!: Node;
  /** The figure of a fish, as it looks in that room. */
  readonly figure!: (fishType: number, roomType: number) => Node | undefined;
  readonly wordLabel!: Label;
  /** What the fish pays, or what it does for whoever catches it. */
  readonly rewardLabel!: Label;

  announce(fishType: number, promise = fishWins(fishType)) {
    this.bossImg.clear();
    const figure = this.figure(fishType, room.gameTypeId);
    if (figure) this.bossImg.put(figure);
    this.wordLabel.text = wordsOf('boss_coming', [fishName(fishType)]);
    this.rewardLabel.text = promise;
  }
}
