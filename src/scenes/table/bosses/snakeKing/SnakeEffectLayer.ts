// Shows the energy room's large banner for chains of fish.

import { MyComponent } from '#core/base/MyComponent';
import { turns } from '#core/popups/turns';
import type { EffectLayer } from '../../effects/EffectLayer';
import { showSuperWin } from '../../effects/SuperWinAnim';

/** Seconds for which the large banner is shown. */
const BANNER_STAYS = 4;

export class SnakeEffectLayer extends MyComponent {
  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override start() {
    this.regEvent('showEnergyBigWin', this.showEnergyBigWin);
  }

  /** Shows the sum of a chain of fish. */
  showEnergyBigWin(score: number, then?: () => void) {
    const show = () => showSuperWin(this.hub, this.hub.prizeNode, BANNER_STAYS, score);
    void turns.take(show, { patience: BANNER_STAYS, longest: 2 * BANNER_STAYS }).then(then);
  }
}
