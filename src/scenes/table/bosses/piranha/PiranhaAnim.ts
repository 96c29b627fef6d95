// A small piranha snaps at the gold of its seat, again and again. Each client reports the bites at its own seat, and
// the server decides whether one takes gold.

import { tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AudioManager } from '#core/sound/AudioManager';
import { Component } from '#engine/component';
import { sineIn, sineOut } from '#engine/ease';
import { DEGREE } from '#engine/geometry';
import { call, moveTo, sequence } from '#engine/motion';
import { isOwn } from '../../sea/caught';
import type { Fish } from '../../sea/Fish';
import { goldenPiranha } from './species';

/** Seconds between two bites of a small piranha, and of a golden one. */
const HUNGRY = 7;
const LAZY = 17;
/** How far the piranha moves back before a bite, and then forward. */
const BACK = -14;
const FORWARD = 44;

export class PiranhaAnim extends Component {
  constructor(private readonly fish: Fish) {
    super();
  }

  override start() {
    const isLazy = this.fish.fishData.iFishType === goldenPiranha.type;
    this.schedule(this.bite, isLazy ? LAZY : HUNGRY);
  }

  private readonly bite = () => {
    if (this.fish.isDie) return;
    const { angle, scaleX } = this.node;
    const side = -Math.sign(scaleX); // pictures face left
    const ahead = (way: number) =>
      [side * way * Math.cos(angle * DEGREE), side * way * Math.sin(angle * DEGREE)] as const;
    this.node.run(
      sequence(
        moveTo(0.3, ...ahead(BACK), sineOut),
        moveTo(0.15, ...ahead(FORWARD), sineIn),
        call(() => this.animEnd()),
        moveTo(0.55, 0, 0, sineOut),
      ),
    );
  };

  animEnd() {
    const { iMainID: fishId, position } = this.fish.fishData;
    if (this.fish.isDie || !isOwn(Math.floor(position / 10))) return;
    tell(ClientCmd.FISH_ATTACK_PLAYER, { fishId, userId: GameUtil.instance.userInfo.userId });
    AudioManager.instance.playEffect(AudioManager.PIRANHA_BITE_GOLD);
  }
}
