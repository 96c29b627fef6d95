// The mermaid's prize game: four rolling digits stop at the multiple.

import { MyComponent } from '#core/base/MyComponent';
import { AudioManager } from '#core/sound/AudioManager';
import { sineIn } from '#engine/ease';
import { leave, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { swell } from '#ui';
import type { Rollers } from '#ui/table';
import type { Prize } from '../../effects/Prize';

/** The largest number that four digits can show. */
const HIGHEST = 9999;
/** Seconds until the first digit stops. */
const FIRST_STOPS = 1.8;
/** Seconds until all digits have stopped. */
const ALL_STOPPED = 2.95;
/** Seconds for which the player can then read the multiple. */
const READ = 1;
/** Seconds in which the digits then shrink away, before the sum appears. */
export const SHRINKS = 0.15;

export class MermaidRoller extends MyComponent {
  readonly digits!: Rollers;
  /** Everything except the dark layer behind it. */
  readonly machine!: Node;

  /** Resolves when the player has read the multiple. */
  async play({ fish, hub }: Prize) {
    AudioManager.instance.playEffect(AudioManager.mermaid_rolls);
    AudioManager.instance.playEffect(AudioManager.mermaid_award_shown);
    this.digits.rollTo(Math.min(HIGHEST, fish.fishDeadMultiple), FIRST_STOPS);
    await hub.pause(ALL_STOPPED);
    this.digits.run(swell(1.12));
    await hub.pause(READ);
    this.machine.run(sequence(scaleTo(SHRINKS, 0.1, 0.1, sineIn), leave()));
  }
}
