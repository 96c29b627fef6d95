// The game of the treasure bowl: three digits roll to the multiple, and gold wells up.

import { MyComponent } from '../../../../core/base/MyComponent';
import { backOut } from '../../../../engine/ease';
import { scaleTo, sequence } from '../../../../engine/motion';
import type { Node } from '../../../../engine/node';
import { swell } from '../../../../ui';
import type { Rollers, Shower } from '../../../../ui/table';
import type { Prize } from '../../effects/prizeRoad';

/** Seconds: until the first digit stands, until all do, and for which they are read. */
const FIRST = 1.5;
const ALL = 2.3;
const READ = 1.1;
const MOST = 999;

export class TreasureBowlRoller extends MyComponent {
  readonly reels!: Rollers;
  /** What gives way when the gold comes. */
  readonly bowl!: Node;
  readonly gold!: Shower;

  /** Goes on when the multiple has been read. */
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
