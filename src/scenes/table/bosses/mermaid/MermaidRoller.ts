// The mermaid's prize game: four rolling digits stop at the multiple.

import { MyComponent } from '../../../../core/base/MyComponent';
import { swell } from '../../../../ui';
import type { Rollers } from '../../../../ui/table';
import type { Prize } from '../../effects/prizeRoad';

const MOST = 9999;
/** Seconds: until the first digit stops, until all have stopped, and for which they are shown. */
const FIRST = 1.8;
const ALL = 2.95;
const READ = 1;

export class MermaidRoller extends MyComponent {
  readonly digits!: Rollers;

  /** Resolves when the player has read the multiple. */
  async roll({ fish, hub }: Prize) {
    this.digits.rollTo(Math.min(MOST, fish.fishDeadMultiple), FIRST);
    await hub.pause(ALL);
    this.digits.run(swell(1.12));
    await hub.pause(READ);
  }
}
