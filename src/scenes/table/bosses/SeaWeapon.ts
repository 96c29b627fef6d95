// What an eel and a totem have in common when they have been caught, and work in the sea for their winner.

import { ConstantVals } from '#core/base/ConstantVals';
import { PauseFire } from '#core/popups/PauseFire';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { ShotScore } from './ShotScore';

export class SeaWeapon extends PauseFire {
  readonly score!: ShotScore;
  protected chairId = -1;

  init(chairId: number) {
    this.chairId = chairId;
    this.regCmd(ClientCmd.GAME_LEAVE_ROOM_OTHER, ({ chairid }) => chairid === chairId && this.winnerLeft());
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, () => this.node.destroy());
  }

  protected winnerLeft() {
    this.node.destroy();
  }

  override onDestroy() {
    this.score.node.destroy();
    super.onDestroy();
  }
}
