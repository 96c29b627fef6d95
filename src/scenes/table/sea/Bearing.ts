// How the figure of a fish follows its way: it looks to where it swims, turns round at the ends, and stands still in a freeze.
import { clamp, getAngleChange, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { type Living, livingIn } from '#ui';

/** How fast a fish turns round: from one side (-1) to the other (1) in a quarter of a second. */
const TURN_SPEED = 8;
/** Halfway through a turn its picture keeps this part of its width, so that it doesn't look like paper. */
const THINNEST = 0.8;
/** An upright fish throws its head round: by so many degrees it leans to its new side halfway. */
const LEANS = 14;
/** Degrees by which most fish tilt at most when they climb or dive: steeper ones seem to stand on their heads. */
const STEEPEST = 50;
export const widthAt = (turned: number) =>
  (turned < 0 ? -1 : 1) * Math.hypot(turned, THINNEST * Math.sqrt(1 - turned * turned));

/** How far it has turned to that side so many seconds later. */
export function turnedTo(side: number, turned: number, seconds: number) {
  const most = seconds * TURN_SPEED;
  return clamp(side, turned - most, turned + most);
}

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
    private readonly steepest = STEEPEST,
  ) {
    livingIn(body, (it) => {
      if (it.steer) this.steered.push(it);
    });
    if (!isUpright && !this.steered.length) body.scaleX = -1;
  }

  /** It stays upright, and is mirrored when it turns round. */
  get mirrors() {
    return this.isUpright && !this.steered.length;
  }

  /** The fish is at that place, and swims in that direction; `side` is 1 for the right and -1 for the left. */
  follow(angle: number, side: number, { x, y }: Point) {
    for (const it of this.steered) it.steer!(angle, side, x, y);
    if (!this.isUpright && !this.steered.length) this.body.angle = this.tiltTo(angle);
  }

  /** The angle of the figure for a direction. While it turns round, it passes from one side's to the other's. */
  private tiltTo(direction: number) {
    const tiltFrom = (level: number) => level + clamp(getAngleChange(level, direction), -this.steepest, this.steepest);
    const toRight = tiltFrom(0);
    const toLeft = tiltFrom(180);
    return toRight + (getAngleChange(toRight, toLeft) * (1 - this.turned)) / 2;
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
    this.turned = turnedTo(wanted, turned, seconds);
    body[isUpright ? 'scaleX' : 'scaleY'] = widthAt(this.turned);
    if (isUpright) body.angle = wanted * LEANS * (1 - this.turned ** 2);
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
