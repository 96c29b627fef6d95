// What the goblin adds to the table of the tribal war: a bar that counts down how long he stays, and his prize pool, a small badge
// below the buttons at the right. While any other boss has a bar, the pool is hidden.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { room } from '#core/player/room';
import { bring } from '#engine/bring';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { HEIGHT, WIDTH } from '#engine/stage';
import { AtEdge } from '../../AtEdge';
import { afterBars } from '../../effects/BossCountDownBar';
import type { EffectLayer } from '../../effects/EffectLayer';
import { barOf } from '../../sea/arrivals';
import { species } from './species';

const { BOSS_APPEAR_TASK, BOSS_DISAPPEAR_TASK, SHOW_GOBLIN_COUNTDOWN } = ConstantVals;

/** In line with the buttons, between them and the place of invitations. */
const AT_SIDE = { x: WIDTH - 40, y: HEIGHT / 2 - 14 };

/** z-order of the pool: coins fly past behind it, and banners cover it. */
const ABOVE_COINS = 1;

declare module '#engine/events' {
  interface Payloads {
    /** A goblin has come, and stays for so many seconds. */
    SHOW_GOBLIN_COUNTDOWN: [seconds: number, bornTime: number, lifeTime: number, fishId: string];
  }
}

export class GoblinDisplays extends MyComponent {
  private goblinPanel?: Node;
  /** Ids of bosses whose bars are shown. */
  private readonly bars = new Set<string>();
  /** Id of the goblin whose bar is shown; there is one bar at a time. */
  private counted = '';

  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override start() {
    if (!room.checkTribalWarGame()) return;
    void this.showPool();
    this.regEvent(SHOW_GOBLIN_COUNTDOWN, this.showGoblinCountDown);
    this.regEvent(BOSS_APPEAR_TASK, (id: string) => {
      if (id === this.counted) return; // who hunts him sees what he may win
      this.bars.add(id);
      this.awardPoolShowHide();
    });
    this.regEvent(BOSS_DISAPPEAR_TASK, (id: string) => {
      this.bars.delete(id);
      afterBars(() => this.awardPoolShowHide(), this);
    });
  }

  private async showPool() {
    const look = { at: AT_SIDE, name: 'goblinPanel', z: ABOVE_COINS };
    this.goblinPanel = (await bring('game/goblin_imgs/GoblinPanel', this.hub.node, look))?.node;
    this.goblinPanel?.addComponent(new AtEdge());
    this.awardPoolShowHide();
  }

  private awardPoolShowHide() {
    if (this.goblinPanel) this.goblinPanel.active = !this.bars.size;
  }

  private showGoblinCountDown(seconds: number, bornTime: number, lifeTime: number, fishId: string) {
    if (this.counted) return;
    this.counted = fishId;
    this.regEventOnce(`${ConstantVals.REMOVE_BOSS_COUNTDOWN}${fishId}`, () => {
      this.counted = '';
    });
    bus.emit('showSealCountDown', barOf(species.type), seconds, bornTime, lifeTime, fishId);
  }
}
