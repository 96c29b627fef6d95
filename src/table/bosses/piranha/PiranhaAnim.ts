// A piranha before a seat snaps at its gold, again and again. Each client tells of the bites at its own seat; whether one gets
// something, the server decides.
import { Component } from '../../../engine/component';
import { sineIn, sineOut } from '../../../engine/ease';
import { call, delay, forever, moveBy, sequence } from '../../../engine/motion';
import { FishConfig } from '../../../fish/FishConfig';
import { tell } from '../../../net/requests';
import { ClientCmd } from '../../../proto/ClientCmd';
import { GameUtil } from '../../../session/GameUtil';
import { AudioManager } from '../../../sound/AudioManager';
import { isOwn } from '../../sea/caught';
import type { Fish } from '../../sea/Fish';

/** Seconds between two bites; one that sits on gold is lazy. */
const [HUNGRY, LAZY] = [7, 17];
/** It backs off, darts forward, and drifts home. All look left. */
const [BACK, FORWARD] = [14, 58];

export class PiranhaAnim extends Component {
  constructor(private readonly fish: Fish) {
    super();
  }

  override start() {
    const { iFishType } = this.fish.fishData;
    const rest = iFishType === FishConfig.fishType.yellowPiranha ? LAZY : HUNGRY;
    const bite = sequence(
      delay(rest - 1),
      moveBy(0.3, BACK, 0, sineOut),
      moveBy(0.15, -BACK - FORWARD, 0, sineIn),
      call(() => this.animEnd()),
      moveBy(0.55, FORWARD, 0, sineOut),
    );
    this.node.run(forever(bite));
  }

  animEnd() {
    const { iMainID: fishId, position } = this.fish.fishData;
    if (this.fish.isDie || !isOwn(Math.floor(position / 10))) return;
    tell(ClientCmd.FISH_ATTACK_PLAYER, { fishId, userId: GameUtil.instance.userInfo.userId });
    AudioManager.instance.playEffect(AudioManager.PIRANHA_BITE_GOLD);
  }
}
