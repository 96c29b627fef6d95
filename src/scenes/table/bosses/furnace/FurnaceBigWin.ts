// The sum that the treasure furnace pays, with music. It stays until the player taps.

import { AudioManager } from '#core/sound/AudioManager';
import { audio } from '#engine/audio';
import type { Prize } from '../../effects/Prize';
import { madeOf } from '../../sea/caught';
import { COUNTS, GreatWin } from '../GreatWin';

/** Seconds after which the window closes without a tap. */
const STAYS_OPEN = 5;

export class FurnaceBigWin extends GreatWin {
  private loops: number[] = [];
  /** Ends the waiting for a tap. */
  private close = () => {};

  protected override hear() {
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

  /**
   * Resolves when the player has tapped. Taps count only after the sum has counted up, since earlier ones were meant
   * for the fish.
   */
  async showUntilTapped(prize: Prize) {
    const tapped = prize.hub.pause(COUNTS).then(() => new Promise<void>((closed) => (this.close = closed)));
    this.count(prize.fish.fishScore, prize.fish.fishDeadMultiple, { below: madeOf(prize.fish) });
    await Promise.race([tapped, prize.hub.pause(STAYS_OPEN)]);
    this.node.destroy();
  }
}
