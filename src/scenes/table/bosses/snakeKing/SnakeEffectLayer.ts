// Announcements of the snake king, and the energy room's large banner for chains of fish.

import { MyComponent } from '#core/base/MyComponent';
import type { Node } from '#engine/node';
import { resources } from '#engine/resources';
import { BossScreen } from '../../effects/BossScreen';
import type { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE, zIndexLevel1 } from '../../effects/heights';
import { showSuperWin } from '../../effects/SuperWinAnim';
import { FishLayer } from '../../sea/FishLayer';
import { species } from './species';

const APPEARS = 'game/egypt_snake_appear/fish803_appear';
const LEAVES = 'game/egypt_snake_appear/fish803_disappear';
/** Seconds for which the large banner is shown. */
const BANNER_STAYS = 8;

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

  /** Nothing is announced if the snake king has gone before his banner has loaded. */
  async showSnakeAppear(fishId: string) {
    await this.alive(resources.load(APPEARS));
    if (!FishLayer.instance.fishById.has(fishId)) return;
    const prepare = (node: Node) => node.get(BossScreen)!.announce(species.type);
    void this.hub.show(APPEARS, CENTRE, { z: zIndexLevel1, prepare });
  }

  showSnakeLeave() {
    void this.hub.show(LEAVES, CENTRE, { z: zIndexLevel1 });
  }

  /** Shows the sum of a chain of fish. */
  showEnergyBigWin(score: number, then?: () => void) {
    void showSuperWin(this.hub, score, 'bigwin', { stays: BANNER_STAYS, above: 50 }).then(then);
  }
}
