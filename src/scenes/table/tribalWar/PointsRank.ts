// The player's points of today, on the button that opens the ranking of the tribal war.
import { MyComponent } from '#core/base/MyComponent';
import { tell } from '#core/net/requests';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Label } from '#engine/text/label';

export class PointsRank extends MyComponent {
  readonly pointsLabel!: Label;
  respData?: Answer<ClientCmd.GAME_TRIBAL_WAR_RANK>;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.GAME_TRIBAL_WAR_RANK, (answer) => {
      this.respData = answer;
      this.pointsLabel.text = answer.integral;
    });
  }

  override start() {
    tell(ClientCmd.GAME_TRIBAL_WAR_RANK);
  }
}
