// The pirate ship, the world boss of the treasure bay. It rises quickly from below, and then its shield appears.

import { GameTypeId } from '../../../../core/player/room';
import { AudioManager } from '../../../../core/sound/AudioManager';
import { backOut } from '../../../../engine/ease';
import { delay, fadeTo, moveBy, parallel, scaleTo, sequence } from '../../../../engine/motion';
import { FrameComponent } from '../../FrameComponent';
import { FishTrack } from '../../sea/FishTrack';
import { pirateShip } from './species';
import { WorldBoss, worldBoss } from './WorldBoss';

/** How far below its place the ship starts, and the seconds until it is there. */
const DEEP = 560;
const RISES = 1;

class PirateShip extends WorldBoss {
  private isBelow = false;

  override subStart() {
    super.subStart();
    // the ship has already appeared
    if (FrameComponent.getInstance().getClientFrame() > this.fishData.iActFrame) return;
    this.isBelow = true;
    this.fishNode.y = -DEEP;
    this.shieldNode?.place({ opacity: 0, scale: 2 });
  }

  override update() {
    if (!this.isBelow || !this.node.get(FishTrack)?.isAct) return;
    this.isBelow = false;
    this.fishNode.run(moveBy(RISES, 0, DEEP, backOut));
    this.shieldNode?.run(sequence(delay(RISES), parallel(fadeTo(0.4, 255), scaleTo(0.5, 1, 1, backOut))));
  }
}

export default worldBoss({
  type: pirateShip.type,
  Fish: PirateShip,
  room: GameTypeId.treasure,
  index: 1,
  leaves: 2,
  music: AudioManager.bgm_worldBoss2,
});
