// The sea god, the world boss of the abyss.
import { BossWarning } from '../../../../core/fish/FishConfig';
import { GameTypeId } from '../../../../core/player/room';
import { AudioManager } from '../../../../core/sound/AudioManager';
import { seaGod } from './species';
import { worldBoss } from './WorldBoss';

const sound = (clip: string) => AudioManager.instance.playEffect(clip);

export default worldBoss({
  type: seaGod.type,
  room: GameTypeId.abyss,
  index: 0,
  leaves: 0,
  music: AudioManager.bgm_worldBoss,
  arrive: (sea) => {
    if (sea.warnType !== BossWarning.arriving) return;
    sound(AudioManager.worldBoss_appears);
    sea.scheduleOnce(() => sound(AudioManager.worldBoss_speaks), 5);
  },
});
