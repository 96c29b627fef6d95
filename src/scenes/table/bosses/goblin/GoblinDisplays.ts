// What the goblin adds to the table of the tribal war: his prize pool at the upper edge, and a bar that counts down how long
// he stays. While any boss has a bar, the pool is hidden.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { room } from '#core/player/room';
import { bring } from '#engine/bring';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { afterBars } from '../../effects/BossCountDownBar';
import type { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE, zIndexLevel0 } from '../../effects/heights';
import { barOf } from '../../sea/arrivals';
import { species } from './species';

const { BOSS_APPEAR_TASK, BOSS_DISAPPEAR_TASK, SHOW_GOBLIN_COUNTDOWN } = ConstantVals;

declare module '#engine/events' {
  interface Payloads {
    /** A goblin has come, and stays for so many seconds. */
    SHOW_GOBLIN_COUNTDOWN: [seconds: number, bornTime: number, lifeTime: number, fishId: string];
  }
}

/** Height of the banner that announces him. */
const BANNER_Y = 480;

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
    void this.showGoblinPanel();
    this.regEvent(SHOW_GOBLIN_COUNTDOWN, this.showGoblinCountDown);
    this.regEvent(BOSS_APPEAR_TASK, (id: string) => {
      this.bars.add(id);
      this.awardPoolShowHide();
    });
    this.regEvent(BOSS_DISAPPEAR_TASK, (id: string) => {
      this.bars.delete(id);
      afterBars(() => this.awardPoolShowHide(), this);
    });
  }

  private async showGoblinPanel() {
    const look = { at: CENTRE, name: 'goblinPanel', z: zIndexLevel0 };
    this.goblinPanel = (await bring('game/goblin_imgs/GoblinPanel', this.hub.node, look))?.node;
    this.awardPoolShowHide();
  }

  private awardPoolShowHide(isShown = !this.bars.size) {
    if (this.goblinPanel) this.goblinPanel.active = isShown;
  }

  /** Announces him, and counts down how long he stays. Not while another one has his bar. */
  private showGoblinCountDown(seconds: number, bornTime: number, lifeTime: number, fishId: string) {
    if (this.counted) return;
    this.counted = fishId;
    this.regEventOnce(`${ConstantVals.REMOVE_BOSS_COUNTDOWN}${fishId}`, () => (this.counted = ''));
    bus.emit('playSmallBossArrival', species.type, BANNER_Y);
    bus.emit('showSealCountDown', barOf(species.type), seconds, bornTime, lifeTime, fishId);
  }
}
