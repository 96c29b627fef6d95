// The treasure bowl's prize game: three rolling digits stop at the multiple, and gold comes out of the bowl.

import { MyComponent } from '#core/base/MyComponent';
import { backOut } from '#engine/ease';
import { scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { swell } from '#ui';
import type { Rollers, Shower } from '#ui/table';
import type { Prize } from '../../effects/prizeRoad';

/** Seconds: until the first digit stops, until all have stopped, and for which they are shown. */
const FIRST = 1.5;
const ALL = 2.3;
const READ = 1.1;
const MOST = 999;

export class TreasureBowlRoller extends MyComponent {
  readonly reels!: Rollers;
  /** The bowl, which is pressed together when the gold comes out. */
  readonly bowl!: Node;
  readonly gold!: Shower;

  /** Resolves when the player has read the multiple. */
  async roll({ fish, hub }: Prize) {
    this.reels.rollTo(Math.min(MOST, fish.fishDeadMultiple), FIRST);
    await hub.pause(ALL);
    this.gold.emitting = true;
    this.gold.burst(30);
    this.bowl.run(sequence(scaleTo(0.08, 1.2, 0.85), scaleTo(0.4, 1, 1, backOut)));
    this.reels.run(swell(1.15));
    await hub.pause(READ);
  }
}
