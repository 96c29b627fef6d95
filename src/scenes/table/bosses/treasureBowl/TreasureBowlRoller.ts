// The treasure bowl's prize game: three rolling digits stop at the multiple, and gold comes out of the bowl.

import { MyComponent } from '#core/base/MyComponent';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut } from '#engine/ease';
import { scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { swell } from '#ui';
import type { Rollers, Shower } from '#ui/table';
import type { Prize } from '../../effects/Prize';

/** The largest number that three digits can show. */
const HIGHEST = 999;
/** Seconds until the first digit stops. */
const FIRST_STOPS = 1.5;
/** Seconds until all digits have stopped. */
const ALL_STOPPED = 2.3;
/** Seconds for which the player can then read the multiple. */
const READ = 1.1;

export class TreasureBowlRoller extends MyComponent {
  readonly reels!: Rollers;
  /** The bowl, which is pressed together when the gold comes out. */
  readonly bowl!: Node;
  readonly gold!: Shower;

  /** Resolves when the player has read the multiple. */
  async play({ fish, hub }: Prize) {
    AudioManager.instance.playEffect(AudioManager.rb_effect_bg);
    this.reels.rollTo(Math.min(HIGHEST, fish.fishDeadMultiple), FIRST_STOPS);
    await hub.pause(ALL_STOPPED);
    this.gold.emitting = true;
    this.gold.burst(30);
    this.bowl.run(sequence(scaleTo(0.08, 1.2, 0.85), scaleTo(0.4, 1, 1, backOut)));
    this.reels.run(swell(1.15));
    await hub.pause(READ);
  }
}
