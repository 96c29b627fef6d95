// The drill fish in the sea. When it is caught, it turns its nose to the winner's cannon and dives into it.
import { TableConfig } from '#core/fish/TableConfig';
import type { FishStateItem } from '#core/proto/schema';
import { backOut, sineInOut, sineOut } from '#engine/ease';
import { distance, getAngleChange, type Point } from '#engine/geometry';
import { call, delay, moveTo, parallel, rotateBy, scaleTo, sequence } from '#engine/motion';
import { glow, moving, pulse } from '#ui';
import { Fish } from '../../sea/Fish';
import { FishUtil } from '../../sea/FishUtil';
import { looksRight, putBehind } from '../../sea/fireworks';

/** Seconds in which its winner reads what he has got. It flies after that, and no words lie on it. */
export const READ = 1.4;
/** Seconds in which it takes aim meanwhile. */
const AIMS = 0.6;
/** How much it grows meanwhile. */
const SWELLS_TO = 1.25;
/** Units a second, on its way; but all see it fly for so many seconds at least. */
const SPEED = 600;
const SEEN = 1;
/** Its size when it comes to the cannon: that of the drill there. */
const FITS = 0.7;

const seatOf = (chairId: number) => TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(chairId)]!;

/** Seconds from the catch at that place until the fish is in the cannon of that seat. */
export const arrivesAfter = (from: Readonly<Point>, chairId: number) =>
  READ + Math.max(SEEN, distance(from, seatOf(chairId)) / SPEED);

export class DrillCarrier extends Fish {
  /** A seat that already has another weapon gets gold instead of the drill. Then the fish dies like any other. */
  override die(state?: FishStateItem, chairId?: number) {
    if (state?.fishScore || chairId === undefined) return super.die(state, chairId);
    const { node, fishNode } = this;
    const { x, y } = seatOf(chairId);
    if (looksRight(this) !== x > node.x) {
      // it turns round first, or it would dive on its back
      fishNode.scaleX *= -1;
      fishNode.angle *= -1;
    }
    const nose = fishNode.angle + (fishNode.scaleX > 0 ? 180 : 0);
    const turn = getAngleChange(nose, FishUtil.getFireDegree({ x, y }, node));
    const dives = arrivesAfter(node, chairId) - READ;
    putBehind(this, [moving(glow(150, '120,220,255', 0.8), pulse(1.2, 0.3))]);
    fishNode.run(rotateBy(AIMS, turn, backOut));
    node.run(
      sequence(
        scaleTo(AIMS, SWELLS_TO, SWELLS_TO, sineOut),
        delay(READ - AIMS),
        parallel(moveTo(dives, x, y, sineInOut), sequence(delay(dives / 2), scaleTo(dives / 2, FITS))),
        call(() => FishUtil.removeFish(node)),
      ),
    );
  }
}
