// Announcements of the snake king, and the energy room's large banner for chains of fish.

import { MyComponent } from '../../../../core/base/MyComponent';
import { LATE } from '../../../../core/fish/coming';
import { TableConfig } from '../../../../core/fish/TableConfig';
import { room } from '../../../../core/player/room';
import { turns } from '../../../../core/popups/turns';
import type { Node } from '../../../../engine/node';
import { BossScreen } from '../../effects/BossScreen';
import type { EffectLayer } from '../../effects/EffectLayer';
import { zIndexLevel1 } from '../../effects/heights';
import { showSuperWin } from '../../effects/SuperWinAnim';
import { FishLayer } from '../../sea/FishLayer';
import { species } from './species';

const FOLDER = 'game/egypt_snake_appear/';
/** Seconds for which the large banner is shown. */
const BANNER = 8;

declare module '../../../../engine/events' {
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
    if (!FishLayer.instance.fishById.has(fishId)) return;
    const [multiple = ''] = TableConfig.zIndexes[room.gameTypeId]?.[species.type] ?? [];
    const prepare = (node: Node) => node.get(BossScreen)!.announce(species.type, 'boss_reward0', multiple);
    void this.hub.announce(`${FOLDER}fish803_appear`, { z: zIndexLevel1, prepare }, LATE);
  }

  showSnakeLeave() {
    void this.hub.announce(`${FOLDER}fish803_disappear`, { z: zIndexLevel1 });
  }

  /** Shows the sum of a chain of fish. */
  showEnergyBigWin(score: number, then?: () => void) {
    const show = () => showSuperWin(this.hub, this.hub.prizeNode, BANNER, score, 'bigwin');
    void turns.take(show, { patience: BANNER, longest: 2 * BANNER }).then(then);
  }
}
