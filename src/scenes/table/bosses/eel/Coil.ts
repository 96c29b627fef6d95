// The curled body of the caught eel. It turns its mouth to where its lightning will strike.
import { sineOut } from '#engine/ease';
import { DEGREE, getAngleChange } from '#engine/geometry';
import { moveTo, parallel, rotateBy } from '#engine/motion';
import { Node } from '#engine/node';
import type { Living } from '#ui';
import { Serpent, serpent } from '#ui/table';

/** Curled up, it leans forward by so many degrees. */
const LEANS = 15;
/** While it is aimed, its mouth is so far from the middle, however it writhes. */
const MOUTH_AHEAD = 100;
/** While it strikes, it stands upright, and raises or lowers its head by this part of the angle. */
const NODS = 0.35;
/** Seconds in which it turns. */
export const TURNS = 0.12;

const isToRight = (angle: number) => Math.cos(angle * DEGREE) > 0;

export class Coil extends Node {
  private readonly eel: Serpent;

  constructor(size: number) {
    super();
    this.name = 'coil';
    this.eel = serpent('eel', size);
    this.add(this.eel);
  }

  /** Curls up from how it has just swum. */
  takesAfter(swam?: Living) {
    this.eel.wake(); // or it would be missing in the frame in between
    if (swam instanceof Serpent) this.eel.takesAfter(swam);
  }

  /** The middle of its open mouth, as that node sees it. */
  mouthIn(node: Node) {
    const { x, y } = this.eel.mouth;
    return node.toLocal(this.eel.toWorld(x, y));
  }

  /** Its mouth comes to the line that leaves the middle at that angle, at once: the player turns it anew in each frame. */
  lookAlong(angle: number) {
    this.swing(angle, true);
    const { x, y } = this.mouthIn(this.parent!);
    this.at(Math.cos(angle * DEGREE) * MOUTH_AHEAD - x, Math.sin(angle * DEGREE) * MOUTH_AHEAD - y);
  }

  /** Looks to the side where that fish is. */
  lookAt(angle: number) {
    const level = isToRight(angle) ? 0 : 180;
    this.swing(level + getAngleChange(level, angle) * NODS);
  }

  /** To the right, its back is on the other side, or it would lie on that. */
  private swing(angle: number, isAtOnce = false) {
    const { looks } = this.eel;
    const side = isToRight(angle) ? -1 : 1;
    const mirrored = looks.isRolled ? -side : side;
    const turn = getAngleChange(this.angle, angle - mirrored * looks.angle + side * LEANS);
    this.stop();
    // turning over slowly, it would be as thin as paper
    if (isAtOnce || mirrored !== this.scaleY) this.at(0, 0, { angle: this.angle + turn, scale: [1, mirrored] });
    else this.run(parallel(rotateBy(TURNS, turn, sineOut), moveTo(TURNS, 0, 0, sineOut)));
  }
}
