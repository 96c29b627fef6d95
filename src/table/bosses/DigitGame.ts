// Prize games with digits: they roll to what the server has decided, one after the other, and swell once all of them stand.

import { MyComponent } from '../../base/MyComponent';
import { backOut } from '../../engine/ease';
import { scaleTo, sequence } from '../../engine/motion';
import type { Node } from '../../engine/node';
import type { Rollers } from '../../ui/table';
import type { Prize } from '../effects/prizeRoad';

/** Seconds: until the first digit stands, and in which the number is read. */
const [FIRST, READ] = [1.6, 1];

export class DigitGame extends MyComponent {
  readonly digits!: Rollers;
  /** Swells with them; they alone do, if nothing else is named. */
  readonly cabinet?: Node;

  /** Goes on when the number has been read. */
  async roll({ hub, fish }: Prize, number = fish.fishDeadMultiple) {
    const most = 10 ** this.digits.children.length - 1;
    await new Promise<void>((stand) => this.digits.rollTo(Math.min(most, Math.floor(number)), FIRST, stand));
    (this.cabinet ?? this.digits).run(sequence(scaleTo(0.1, 1.15), scaleTo(0.3, 1, 1, backOut)));
    this.stand();
    await hub.pause(READ);
  }

  /** What else happens when all digits stand. */
  protected stand() {}
}
