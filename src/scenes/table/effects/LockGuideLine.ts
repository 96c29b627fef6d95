// The dotted line from a cannon to the fish that it is locked on. It follows both until the lock ends.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import type { Node } from '#engine/node';

declare module '#engine/events' {
  interface Payloads {
    [seat: `REMOVE_GUIDE_LINE${number}`]: [];
  }
}

/** High enough for the dashes. */
const LINE_HEIGHT = 150;

export class LockGuideLine extends MyComponent {
  /** Dashes in order, from the cannon on. */
  readonly dashes!: readonly Node[];

  initGuideLine(chairId: number) {
    this.regEvent(`${ConstantVals.UPDATE_GUIDE_LINE}${chairId}`, this.aim);
    this.regEvent(`${ConstantVals.REMOVE_GUIDE_LINE}${chairId}`, () => this.node.destroy());
  }

  /** Points the line at the fish. It ends before the dash that the fish would cut in two. */
  aim(angle: number, length: number) {
    const cut = this.dashes.find(({ x, width }) => length > x - width / 2 && length < x + width / 2);
    this.node.angle = angle;
    this.node.setSize(length - (cut?.width ?? 0), LINE_HEIGHT);
  }
}
