// The curled body of the caught eel. While it is aimed, it stops rolling, and its mouth comes to the line that its lightning will take.
import { sineOut } from '#engine/ease';
import { DEGREE, getAngleChange } from '#engine/geometry';
import { moveTo, parallel, rotateBy, scaleTo } from '#engine/motion';
import { Node } from '#engine/node';
import { glow, type Living } from '#ui';
import { Serpent, serpent } from '#ui/table';

/** Curled up, it looks ahead from above its middle: it comes down so far, and leans forward by so many degrees. */
const AIMED = { lower: 50, leans: 15 };
/** Seconds in which it turns. */
const TURNS = 0.15;

export class Coil extends Node {
  private readonly eel: Serpent;

  constructor(size: number) {
    super();
    this.name = 'coil';
    this.eel = serpent('eel', size);
    // the light lies before its coils, since their shadow would turn it grey
    this.add(this.eel, glow(58, '220,255,236', 1).place({ name: 'heart' }));
  }

  /** Curls up from how it has just swum. */
  takesAfter(swam?: Living) {
    this.eel.wake(); // or it would be missing in the frame in between
    if (swam instanceof Serpent) this.eel.takesAfter(swam);
  }

  /** It stays as it lay when its parent still rolled. */
  rest() {
    this.angle += this.parent!.angle;
  }

  /** Looks there, in degrees. To the right, its back is on the other side, or it would lie on that. */
  lookAlong(angle: number) {
    const { looks } = this.eel;
    const side = Math.abs(angle) < 90 ? -1 : 1;
    const mirrored = looks.isRolled ? -side : side;
    const turn = getAngleChange(this.angle, angle - mirrored * looks.angle + side * AIMED.leans);
    const below = (angle + side * 90) * DEGREE;
    this.stop();
    this.run(
      parallel(
        rotateBy(TURNS, turn, sineOut),
        scaleTo(TURNS, 1, mirrored, sineOut),
        moveTo(TURNS, Math.cos(below) * AIMED.lower, Math.sin(below) * AIMED.lower, sineOut),
      ),
    );
  }

  /** Its parent rolls again, around its middle. */
  roll() {
    this.run(moveTo(TURNS, 0, 0, sineOut));
  }
}
