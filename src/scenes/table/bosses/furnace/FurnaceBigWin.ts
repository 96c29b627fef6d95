// The sum that the treasure furnace pays, with music. It stays until the player taps.

import { BulletPause } from '#core/popups/BulletPause';
import { AudioManager } from '#core/sound/AudioManager';
import { audio } from '#engine/audio';
import type { Prize } from '../../effects/Prize';
import { greatSum } from '../../effects/winnings';
import { fishBust } from '../../resources/game/table/fishArt';

/** Seconds after which the window closes without a tap. */
const STAYS_OPEN = 8;

export class FurnaceBigWin extends BulletPause {
  private loops: number[] = [];
  /** Ends the waiting for a tap. */
  private close = () => {};

  override start() {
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

  /** Resolves when the player has tapped. */
  async showUntilTapped({ fish, hub }: Prize) {
    const furnace = fishBust(fish.fishType, 300)!.at(0, 116);
    this.node.put(greatSum(fish.fishScore, { seconds: 0, above: furnace }));
    const tapped = new Promise<void>((closed) => (this.close = closed));
    await Promise.race([tapped, hub.pause(STAYS_OPEN)]);
    this.node.destroy();
  }
}
