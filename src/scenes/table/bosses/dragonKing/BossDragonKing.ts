// The dragon king in the sea.
import { room } from '../../../../core/player/room';
import { ClassicBoss } from '../ClassicBoss';

export class BossDragonKing extends ClassicBoss {
  /** In its own palace, it does not even flinch. */
  override beAttack(isOwn: boolean) {
    if (!room.checkThirdMatch()) super.beAttack(isOwn);
  }
}
