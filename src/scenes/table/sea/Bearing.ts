// How the figure of a fish follows its way: it looks to where it swims, turns round at the ends, and stands still in a freeze.
import { clamp, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { type Living, livingIn } from '#ui';

/** How fast a fish turns round: from one side (-1) to the other (1) in a quarter of a second. */
const TURN_SPEED = 8;
/** Halfway through a turn its picture keeps this part of its width, so that it doesn't look like paper. */
const THINNEST = 0.6;
const widthAt = (turned: number) =>
  (turned < 0 ? -1 : 1) * Math.hypot(turned, THINNEST * Math.sqrt(1 - turned * turned));

export class Bearing {
  /** Figures that turn by themselves, and only need to know the direction. */
  private readonly steered: Living[] = [];
  /** Which way the fish faces, from -1 to 1; values between are halfway through a turn. */
  private turned = 0;
  /** Figures that a freeze has stopped, and their speed before. */
  private readonly frozen = new Map<Living, number>();

  constructor(
    private readonly body: Node,
    /** The fish never tilts. */
    private readonly isUpright: boolean,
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
   * mirrored so that it doesn't swim on its back. Without `seconds`, it has turned at once.
   */
  turnRound(side: number, seconds = 1) {
    if (this.steered.length) return;
    const { body, isUpright, turned } = this;
    const wanted = isUpright ? -side : side;
    if (turned === wanted) return;
    const most = seconds * TURN_SPEED;
    this.turned = clamp(wanted, turned - most, turned + most);
    body[isUpright ? 'scaleX' : 'scaleY'] = widthAt(this.turned);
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
