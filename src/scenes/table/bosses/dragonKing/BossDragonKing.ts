// The dragon king in the sea.
import { LoginManager } from '../../../../core/player/LoginManager';
import { ClassicBoss } from '../ClassicBoss';

export class BossDragonKing extends ClassicBoss {
  /** In its own palace, it does not even flinch. */
  override beAttack(isOwn: boolean) {
    if (!LoginManager.checkThirdMatch()) super.beAttack(isOwn);
  }
}
