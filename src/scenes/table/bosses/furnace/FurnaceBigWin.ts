// The sum that the treasure furnace pays, with music. A tap closes it sooner.

import { AudioManager } from '#core/sound/AudioManager';
import { audio } from '#engine/audio';
import type { Prize } from '../../effects/Prize';
import { madeOf } from '../../sea/caught';
import { COUNTS, GreatWin } from '../GreatWin';
import { isMeant } from '../hurry';

/** Seconds for which the whole sum can be read, whoever taps. */
const READ = 1.2;
/** Seconds after which the window then closes without a tap. */
const WAITS = 1.7;

export class FurnaceBigWin extends GreatWin {
  private loops: number[] = [];
  private tapped = () => {};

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
    this.tapped();
  }

  /** Resolves when the player has tapped. A tap during the counting only ends that, unless it was meant for the fish. */
  async showUntilTapped({ fish, hub }: Prize) {
    this.count(fish.fishScore, fish.fishDeadMultiple, { below: madeOf(fish) });
    await Promise.race([hub.pause(COUNTS), this.tap(isMeant)]);
    this.sum?.finish();
    await hub.pause(READ);
    await Promise.race([hub.pause(WAITS), this.tap()]);
    this.node.destroy();
  }

  private tap(counts = () => true) {
    return new Promise<void>((resolve) => (this.tapped = () => counts() && resolve()));
  }
}
