// A player on the board of those who have beaten a world boss. The first three have medals.

import { formatNum } from '#core/base/amounts';
import type { WorldBossWiner } from '#core/proto/schema';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';

interface Place {
  /** Counts from 0. */
  readonly rank: number;
  /** He has fired the last shot. */
  readonly hasKilled: boolean;
}

export class BossFishAwardListItem extends Component {
  readonly rankLabel!: Label;
  readonly rankFrames!: readonly Node[];
  readonly nickLabel!: Label;
  readonly scoreLabel!: Label;
  /** Shown beside the names of VIP players. */
  readonly headIcon!: Node;
  readonly lastHit!: Node;

  initItem({ userName, addScore, vipIcon }: WorldBossWiner, { rank, hasKilled }: Place) {
    this.rankFrames.forEach((medal, i) => (medal.active = i === rank));
    this.rankLabel.text = rank < this.rankFrames.length ? '' : rank + 1;
    this.nickLabel.text = userName;
    this.scoreLabel.text = formatNum(addScore);
    this.headIcon.active = !!vipIcon;
    this.lastHit.active = hasKilled;
  }
}
