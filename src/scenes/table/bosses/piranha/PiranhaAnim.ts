// A small piranha snaps at the gold of its seat, again and again. Each client reports the bites at its own seat, and
// the server decides whether one takes gold.

import { tell } from '#core/net/requests';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AudioManager } from '#core/sound/AudioManager';
import { Component } from '#engine/component';
import { sineIn, sineOut } from '#engine/ease';
import { DEGREE } from '#engine/geometry';
import { call, moveTo, sequence } from '#engine/motion';
import { isOwn } from '../../sea/caught';
import type { SeatPiranha } from './SeatPiranha';
import { chairAndSlot } from './seats';
import { goldenPiranha } from './species';

/** Seconds between two bites. */
const BITES_EVERY = { usual: 7, golden: 17 };
/** How far the piranha draws back before a bite. */
const DRAWS_BACK = 14;
/** How far before its place it bites. */
const SNAPS_AT = 44;

export class PiranhaAnim extends Component {
  constructor(private readonly fish: SeatPiranha) {
    super();
  }

  override start() {
    const isGolden = this.fish.fishData.iFishType === goldenPiranha.type;
    this.schedule(this.bite, isGolden ? BITES_EVERY.golden : BITES_EVERY.usual);
  }

  private get isDoomed() {
    return this.fish.isDie || this.fish.isBigPiranhaDie;
  }

  private readonly bite = () => {
    if (this.isDoomed) return;
    const { angle, scaleX } = this.node;
    const side = -Math.sign(scaleX); // pictures face left
    const ahead = (distance: number) => {
      const way = side * distance;
      return [way * Math.cos(angle * DEGREE), way * Math.sin(angle * DEGREE)] as const;
    };
    this.node.run(
      sequence(
        moveTo(0.3, ...ahead(-DRAWS_BACK), sineOut),
        moveTo(0.15, ...ahead(SNAPS_AT), sineIn),
        call(() => this.animEnd()),
        moveTo(0.55, 0, 0, sineOut),
      ),
    );
  };

  animEnd() {
    const { iMainID: fishId, position } = this.fish.fishData;
    const [chair] = chairAndSlot(position);
    if (this.isDoomed || !isOwn(chair)) return;
    tell(ClientCmd.FISH_ATTACK_PLAYER, { fishId, userId: PlayerData.userId });
    AudioManager.instance.playEffect(AudioManager.PIRANHA_BITE_GOLD);
  }
}
