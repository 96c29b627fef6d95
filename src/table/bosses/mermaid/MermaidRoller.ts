// The mermaid's game: four digits roll to the multiple.

import { sineIn } from '../../../engine/ease';
import { scaleTo } from '../../../engine/motion';
import type { Node } from '../../../engine/node';
import type { Prize } from '../../effects/prizeRoad';
import { lift } from '../curtain';
import { DigitGame } from '../DigitGame';

/** Seconds. */
const SHRINKS = 0.15;

export class MermaidRoller extends DigitGame {
  /** All but the dusk behind it. */
  readonly machine!: Node;

  async shrink({ hub }: Prize) {
    this.machine.run(scaleTo(SHRINKS, 0.1, 0.1, sineIn));
    await hub.pause(SHRINKS);
    this.machine.active = false;
    lift(this.node);
  }
}
