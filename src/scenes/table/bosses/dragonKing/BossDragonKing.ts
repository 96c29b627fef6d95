// The dragon king while he is in the sea.
import { room } from '#core/player/room';
import { ClassicBoss } from '../ClassicBoss';

export class BossDragonKing extends ClassicBoss {
  /** In his own palace, he does not react to hits. */
  override beAttack(isOwn: boolean) {
    if (!room.checkThirdMatch()) super.beAttack(isOwn);
  }
}
