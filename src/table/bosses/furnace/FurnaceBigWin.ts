// What the furnace has brought, with music of its own, until the player taps it away.

import { audio } from '../../../engine/audio';
import { AudioManager } from '../../../sound/AudioManager';
import type { Prize } from '../../effects/prizeRoad';
import { GreatWin } from '../GreatWin';

/** Seconds after which it closes by itself. */
const CLOSES = 8;

export class FurnaceBigWin extends GreatWin {
  private loops: number[] = [];
  private close = () => {};

  override start() {
    this.stopFire();
    const { instance, bigwin_01, bigwin_music_loop, bigwin_effect_loop } = AudioManager;
    instance.playEffect(bigwin_01);
    if (!instance.effectOpen || !instance.effectVolume) return;
    this.loops = [bigwin_music_loop, bigwin_effect_loop].map((path) => audio.playEffect(path, { loop: true }));
  }

  override onDestroy() {
    for (const id of this.loops) audio.stopEffect(id);
    super.onDestroy();
  }

  closeBigWinNode() {
    this.close();
  }

  /** Goes on when the player has tapped it away. */
  async showUntilTapped(prize: Prize) {
    const tapped = new Promise<void>((closed) => (this.close = closed));
    await this.show(prize, {}, Promise.race([tapped, prize.hub.pause(CLOSES)]));
    this.node.destroy();
  }
}
