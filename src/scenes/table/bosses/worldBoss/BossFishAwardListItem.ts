// A player in the list of those who have beaten a world boss. The first three have medals.

import { formatNum } from '#core/base/amounts';
import { GameUtil } from '#core/player/GameUtil';
import type { WorldBossWiner } from '#core/proto/schema';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { TextStyle } from '#engine/text/style';

/** From the end of a name to the middle of the sign of VIP players. */
const VIP_SIGN_AWAY = 28;

export class BossFishAwardListItem extends Component {
  readonly rankLabel!: Label;
  readonly rankFrames!: readonly Node[];
  readonly nickLabel!: Label;
  readonly scoreLabel!: Label;
  /** Styles of the amount: for the first player, and for the others. */
  readonly fonts!: readonly [TextStyle, TextStyle];
  /** Shown beside the names of VIP players. */
  readonly headIcon!: Node;
  /** Marks the player's own row. */
  readonly ownGround!: Node;

  initItem({ userName, addScore, vipIcon }: WorldBossWiner, position: number) {
    this.rankFrames.forEach((medal, i) => (medal.active = i === position));
    this.rankLabel.text = position < this.rankFrames.length ? '' : position + 1;
    this.nickLabel.text = userName;
    this.scoreLabel.style = this.fonts[position ? 1 : 0];
    this.scoreLabel.text = formatNum(addScore);
    this.headIcon.place({ active: !!vipIcon }).x = this.nickLabel.x + this.nickLabel.width + VIP_SIGN_AWAY;
    this.ownGround.active = userName === GameUtil.instance.userInfo.nickName;
  }
}
