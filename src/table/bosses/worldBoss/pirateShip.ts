// The pirate ship visits the treasure bay.
import { GameTypeId } from '../../../player/roomKinds';
import { AudioManager } from '../../../sound/AudioManager';
import { pirateShip } from './species';
import { worldBoss } from './WorldBoss';

export default worldBoss({
  type: pirateShip.type,
  room: GameTypeId.treasure,
  index: 1,
  leaves: 2,
  music: AudioManager.bgm_wb2,
});
