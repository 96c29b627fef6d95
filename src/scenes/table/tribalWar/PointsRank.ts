// The player's points of today, on the button that opens the ranking of the tribal war. They wait for cards that still lie face
// down: the server counts a hand as soon as it is caught.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { tell } from '#core/net/requests';
import { isOwn } from '#core/player/GameUtil';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Label } from '#engine/text/label';
import type { CaughtFish } from '../sea/caught';

export class PointsRank extends MyComponent {
  readonly pointsLabel!: Label;
  respData?: Answer<ClientCmd.GAME_TRIBAL_WAR_RANK>;
  /** The player's hands that he has not seen yet. */
  private unseen = 0;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.GAME_TRIBAL_WAR_RANK, (answer) => {
      this.respData = answer;
      this.show();
    });
    this.regEvent(ConstantVals.GOLDEN_FLOWER_DEAD, ({ chairId }: CaughtFish) => isOwn(chairId) && this.unseen++);
    this.regEvent('OWN_HAND_SEEN', () => {
      this.unseen = Math.max(0, this.unseen - 1);
      this.show();
    });
  }

  override start() {
    tell(ClientCmd.GAME_TRIBAL_WAR_RANK);
  }

  private show() {
    if (!this.unseen && this.respData) this.pointsLabel.text = this.respData.integral;
  }
}
