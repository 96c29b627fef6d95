// The dotted line from the own cannon to the fish that is locked on. It follows both until the lock ends.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import type { Node } from '../../../engine/node';

declare module '../../../engine/events' {
  interface Payloads {
    [seat: `REMOVE_GUIDE_LINE${number}`]: [];
  }
}

/** As high as its dashes need. */
const HEIGHT = 150;

export class LockGuideLine extends MyComponent {
  /** In a row from the muzzle on. */
  readonly dashes!: readonly Node[];

  initGuideLine(chairId: number) {
    this.regEvent(`${ConstantVals.UPDATE_GUIDE_LINE}${chairId}`, this.aim);
    this.regEvent(`${ConstantVals.REMOVE_GUIDE_LINE}${chairId}`, () => this.node.destroy());
  }

  /** Ends before the dash that the fish would cut. */
  aim(angle: number, length: number) {
    const cut = this.dashes.find(({ x, width }) => length > x - width / 2 && length < x + width / 2);
    this.node.angle = angle;
    this.node.setSize(length - (cut?.width ?? 0), HEIGHT);
  }
}
