// The treasure bowl's prize game: three rolling digits stop at the multiple, and gold comes out of the bowl, which
// roars with joy.

import { MyComponent } from '#core/base/MyComponent';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut } from '#engine/ease';
import { jumpBy, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { livingIn, swell } from '#ui';
import type { Rollers, Shower } from '#ui/table';
import type { Prize } from '../../effects/Prize';
import { comeFrom } from '../comeFrom';

/** The largest number that three digits can show. */
const HIGHEST = 999;
/** Seconds until the first digit stops. */
const FIRST_STOPS = 1.5;
/** Seconds until all digits have stopped. */
const ALL_STOPPED = 2.3;
/** Seconds for which the player can then read the multiple. */
const READ = 1.1;
/** So high the bowl leaps for joy meanwhile, and so often. */
const LEAPS = { height: 26, times: 3 };
/** Size of the bowl. */
export const BOWL = 300;

export class TreasureBowlRoller extends MyComponent {
  readonly reels!: Rollers;
  /** The bowl, which is pressed together when the gold comes out. */
  readonly bowl!: Node;
  readonly gold!: Shower;

  /** Resolves when the player has read the multiple. */
  async play(prize: Prize) {
    const { fish, hub } = prize;
    if (fish.node?.live) comeFrom(fish.node, this.bowl, BOWL);
    AudioManager.instance.playEffect(AudioManager.rb_effect_bg);
    this.reels.rollTo(Math.min(HIGHEST, fish.fishDeadMultiple), FIRST_STOPS);
    await hub.pause(ALL_STOPPED);
    this.gold.emitting = true;
    this.gold.burst(30);
    this.bowl.run(sequence(scaleTo(0.08, 1.2, 0.85), scaleTo(0.4, 1, 1, backOut)));
    this.bowl.run(jumpBy(READ, 0, 0, LEAPS.height, LEAPS.times));
    livingIn(this.bowl, (it) => it.triumph?.());
    this.reels.run(swell(1.15));
    await hub.pause(READ);
    prize.host = this.bowl;
  }
}
