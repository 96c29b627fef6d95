// Says that the snake king has gone, and shows the energy room's large banner for chains of fish.

import { MyComponent } from '#core/base/MyComponent';
import { turns } from '#core/popups/turns';
import { showBossPassing } from '../../effects/bossScreens';
import type { EffectLayer } from '../../effects/EffectLayer';
import { showSuperWin } from '../../effects/SuperWinAnim';

/** Seconds for which the large banner is shown. */
const BANNER_STAYS = 4;

declare module '#engine/events' {
  interface Payloads {
    showSnakeLeave: [];
  }
}

export class SnakeEffectLayer extends MyComponent {
  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override start() {
    this.regEvent('showSnakeLeave', this.showSnakeLeave);
    this.regEvent('showEnergyBigWin', this.showEnergyBigWin);
  }

  showSnakeLeave() {
    showBossPassing.call(this.hub, 'game/egypt_snake_appear/fish803_disappear');
  }

  /** Shows the sum of a chain of fish. */
  showEnergyBigWin(score: number, then?: () => void) {
    const show = () => showSuperWin(this.hub, this.hub.prizeNode, BANNER_STAYS, score);
    void turns.take(show, { patience: BANNER_STAYS, longest: 2 * BANNER_STAYS }).then(then);
  }
}
