// The pirate ship, the world boss of the treasure bay. It rises quickly from below, and sinks bow first while coins pour out.

import { GameTypeId } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, quadOut, sineIn, sineInOut } from '#engine/ease';
import { scaleTo } from '#engine/motion';
import { Node } from '#engine/node';
import { bubbleStream } from '#ui';
import { explosion, shower } from '#ui/table';
import type { Finale } from '../../sea/finales';
import { eddy } from '../../sea/fireworks';
import { GOES_DOWN } from './BossWarnings';
import { pirateShip } from './species';
import { RISES, WorldBoss, worldBoss } from './WorldBoss';

/** How far it sinks: it stays above the buttons. */
const DEPTH = 110;
/** Its scale down there: it rises towards the player, and sinks away from him. */
const SCALE_BELOW = 0.25;

const SINKING: Finale = {
  body: {
    angle: [
      [0, 0],
      [0.2, -16, quadOut],
      [0.5, 14, sineInOut],
      [0.8, -10, sineInOut],
      [1.3, 52, sineInOut],
      [GOES_DOWN, 74],
    ],
    y: [
      [0, 0],
      [0.15, 40, quadOut],
      [0.4, 0, sineIn],
      [1.2, -30],
      [GOES_DOWN, -DEPTH, sineIn],
    ],
    scale: [
      [1.3, 1],
      [GOES_DOWN, SCALE_BELOW, sineIn],
    ],
    opacity: [
      [GOES_DOWN - 0.25, 1],
      [GOES_DOWN, 0],
    ],
  },
  behind: () => [
    eddy(0.1, 620, '255,206,90'),
    new Node().add(shower({ what: 'coins', rate: 70, fountain: true, size: [0.4, 0.9] })),
    ...[-130, 0, 130].map((x) => bubbleStream().at(x, -60, { scale: 2.2 })),
  ],
  bursts: [[1.35, 210, 'water']],
};

class PirateShip extends WorldBoss {
  protected override readonly finale = SINKING;

  /** It comes from where it will sink to, clear of the buttons below. */
  protected override comesUp() {
    this.node.place({ scale: SCALE_BELOW }).run(scaleTo(RISES, 1, 1, backOut));
    this.node.put(explosion(260, 'water')).at(0, -120, { z: -1 });
  }
}

export default worldBoss({
  type: pirateShip.type,
  Fish: PirateShip,
  room: GameTypeId.treasure,
  index: 1,
  music: AudioManager.bgm_worldBoss2,
});
