// Announcements of the snake king, and the energy room's large banner for chains of fish.

import { MyComponent } from '#core/base/MyComponent';
import { turns } from '#core/popups/turns';
import type { EffectLayer } from '../../effects/EffectLayer';
import { zIndexLevel1 } from '../../effects/heights';
import { showSuperWin } from '../../effects/SuperWinAnim';
import { FishLayer } from '../../sea/FishLayer';
import { starBanner } from '../starBanner';

const FOLDER = 'game/egypt_snake_appear/';
/** Seconds for which the large banner is shown. */
const BANNER_STAYS = 4;

declare module '#engine/events' {
  interface Payloads {
    showSnakeAppear: [fishId: string];
    showSnakeLeave: [];
  }
}

export class SnakeEffectLayer extends MyComponent {
  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override start() {
    this.regEvent('showSnakeAppear', this.showSnakeAppear);
    this.regEvent('showSnakeLeave', this.showSnakeLeave);
    this.regEvent('showEnergyBigWin', this.showEnergyBigWin);
  }

  showSnakeAppear(fishId: string) {
    if (FishLayer.instance.fishById.has(fishId)) starBanner(this.hub, `${FOLDER}fish803_appear`, fishId, zIndexLevel1);
  }

  showSnakeLeave() {
    void this.hub.announce(`${FOLDER}fish803_disappear`, { z: zIndexLevel1 });
  }

  /** Shows the sum of a chain of fish. */
  showEnergyBigWin(score: number, then?: () => void) {
    const show = () => showSuperWin(this.hub, this.hub.prizeNode, BANNER_STAYS, score);
    void turns.take(show, { patience: BANNER_STAYS, longest: 2 * BANNER_STAYS }).then(then);
  }
}
