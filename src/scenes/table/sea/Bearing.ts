// How the figure of a fish follows its way: it looks to where it swims, turns round at the ends, and stands still in a freeze.
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { type Living, livingIn } from '#ui';

export class Bearing {
  /** Figures that turn by themselves, and only need to know the direction. */
  private readonly steered: Living[] = [];
  /** The side that the fish looks to: 1 is right, -1 is left. */
  private side = 0;
  /** Figures that a freeze has stopped, and their speed before. */
  private readonly frozen = new Map<Living, number>();

  constructor(
    private readonly body: Node,
    /** The fish never tilts. */
    private readonly isUpright: boolean,
    /** The fish is never mirrored. */
    private readonly looksOneWay = false,
  ) {
    livingIn(body, (it) => {
      if (it.steer) this.steered.push(it);
    });
    if (!isUpright && !this.steered.length) body.scaleX = -1;
  }

  /** The fish is at that place, and swims in that direction; `side` is 1 for the right and -1 for the left. */
  follow(angle: number, side: number, { x, y }: Point) {
    for (const it of this.steered) it.steer!(angle, side, x, y);
    if (!this.isUpright && !this.steered.length) this.body.angle = angle;
  }

  /**
   * Pictures face left. An upright fish is mirrored when it turns round. Any other is rotated to its direction, and
   * mirrored so that it doesn't swim on its back.
   */
  turnRound(side: number) {
    if (this.steered.length || this.looksOneWay || side === this.side) return;
    this.side = side;
    if (this.isUpright) this.body.scaleX = -side;
    else this.body.scaleY = side;
  }

  freeze() {
    livingIn(this.body, (it) => {
      this.frozen.set(it, it.pace);
      it.pace = 0;
    });
  }

  thaw() {
    for (const [it, pace] of this.frozen) it.pace = pace;
    this.frozen.clear();
  }
}
