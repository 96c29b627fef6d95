// The dragon king in the sea.
import { LoginManger } from '../../../player/LoginManger';
import { ClassicBoss } from '../ClassicBoss';

export class BossLongwang extends ClassicBoss {
  /** In its own palace, it does not even flinch. */
  override beAttack(isOwn: boolean) {
    if (!LoginManger.checkThirdMatch()) super.beAttack(isOwn);
  }
}
