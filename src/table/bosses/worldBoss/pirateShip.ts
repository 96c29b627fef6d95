// The pirate ship visits the treasure bay.
import { FishConfig } from '../../../fish/FishConfig';
import { GameTypeId } from '../../../rooms/roomKinds';
import { AudioManager } from '../../../sound/AudioManager';
import { worldBoss } from './WorldBoss';

export default worldBoss({
  type: FishConfig.fishType.haiDaoChuan,
  room: GameTypeId.treasure,
  index: 1,
  leaves: 2,
  music: AudioManager.bgm_wb2,
});
