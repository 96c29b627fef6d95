// The dragon king while he is in the sea.
import { room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import { ClassicBoss } from '../ClassicBoss';

export class BossDragonKing extends ClassicBoss {
  protected override readonly coming = 'game/table/room3/fish17_appear';

  /** In his own palace, he does not react to hits. */
  override beAttack(isOwn: boolean) {
    if (!room.checkThirdMatch()) super.beAttack(isOwn);
  }

  override leave() {
    AudioManager.instance.playEffect(AudioManager.room12_quit_17);
    super.leave();
  }
}
