// The dragon king in the sea.
import { LoginManger } from '../../../session/LoginManger';
import { Fish } from '../../sea/Fish';

export class BossLongwang extends Fish {
  /** In its own palace, it does not even flinch. */
  override beAttack(isOwn: boolean) {
    if (!LoginManger.checkThirdMatch()) super.beAttack(isOwn);
  }
}
