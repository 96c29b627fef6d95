// A player in the list of those who have beaten a world boss. The first three have medals.

import type { WorldBossWiner } from '#core/proto/schema';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { TextStyle } from '#engine/text/style';

export class BossFishAwardListItem extends Component {
  readonly rankLabel!: Label;
  readonly rankFrames!: readonly Node[];
  readonly nickLabel!: Label;
  readonly scoreLabel!: Label;
  /** Styles of the amount: for the first player, and for the others. */
  readonly fonts!: readonly [TextStyle, TextStyle];
  /** Heads: for ordinary players, and for VIP players. */
  readonly iconFrames!: readonly [Node, Node];

  initItem({ userName, addScore, vipIcon }: WorldBossWiner, position: number) {
    this.rankFrames.forEach((medal, i) => (medal.active = i === position));
    this.rankLabel.text = position < this.rankFrames.length ? '' : position + 1;
    this.nickLabel.text = userName;
    this.scoreLabel.style = this.fonts[position ? 1 : 0];
    this.scoreLabel.text = addScore;
    this.iconFrames[vipIcon ? 1 : 0].active = true;
  }
}
