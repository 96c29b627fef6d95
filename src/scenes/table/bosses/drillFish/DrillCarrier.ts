// The drill fish in the sea. When it is caught, it flies to the winner's cannon, turns over on its way, and lands with its drill ahead.

import { ConstantVals } from '#core/base/ConstantVals';
import { TableConfig } from '#core/fish/TableConfig';
import { isOwn } from '#core/player/GameUtil';
import type { FishStateItem } from '#core/proto/schema';
import { sineInOut, sineOut } from '#engine/ease';
import { bus } from '#engine/events';
import { distance, getAngleChange, type Point } from '#engine/geometry';
import { call, delay, moveTo, parallel, rotateBy, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { glow, moving, pulse } from '#ui';
import { Fish } from '../../sea/Fish';
import { FishUtil } from '../../sea/FishUtil';
import { putBehind } from '../../sea/fireworks';
import { tellWhose, whose } from '../whose';

/** Seconds in which its winner reads what he has got. It flies after that, and no words lie on it. */
export const READ = 1.4;
/** Seconds in which it swells meanwhile. */
const SWELLS = 0.6;
/** How much it grows then. */
const SWELLS_TO = 1.25;
/** Units a second, on its way; but all see it fly for so many seconds at least. */
const SPEED = 600;
const SEEN = 1;
/** Seconds for which it waits there at most, until the drill on the cannon takes its place. */
const WAITS = 2;
/** Its size when it comes to the cannon: that of the drill there. */
const FITS = 0.66;
/** From the pivot of a cannon to the middle of the drill on it. */
export const ON_CANNON = 66;
/** So far ahead of its middle, towards the open sea, stands whose drill it is. */
const WINNER_AHEAD = 140;
/** Above this, there is no room over it. */
const HIGH = 365;

/** Seconds in which it rolls over half-way: seen from its edge, it has no face. */
const ROLLS = 0.12;

/** Where it lands. */
function landingOf(chairId: number): Point {
  const { x, y } = TableConfig.BULLETS_POS[FishUtil.getRelativeChairId(chairId)]!;
  return { x, y: FishUtil.isAcross(chairId) ? y - ON_CANNON : y + ON_CANNON };
}

/** Whose drill it is, in words for a neighbour's that has landed. */
export function winnerOnCannon(chairId: number) {
  const { x, y } = landingOf(chairId);
  const ahead = FITS * (FishUtil.isAcross(chairId) ? -WINNER_AHEAD : WINNER_AHEAD);
  return whose(chairId, 'drill_whose').at(x, y + ahead);
}

/** Seconds in which the fish flies from that place to the cannon of that seat. */
export const flightTo = (chairId: number, from: Readonly<Point>) =>
  Math.max(SEEN, distance(from, landingOf(chairId)) / SPEED);

/** The same picture, but never mirrored from left to right: on its way, it can roll around its drill until its belly is below. */
function unmirror(body: Node) {
  if (body.scaleX > 0) return;
  body.setScale(-body.scaleX, -body.scaleY);
  body.angle += 180;
}

export class DrillCarrier extends Fish {
  /** A seat that already has another weapon gets gold instead of the drill. Then the fish dies like any other. */
  override die(state?: FishStateItem, chairId?: number) {
    if (state?.fishScore || chairId === undefined) return super.die(state, chairId);
    const { node, fishNode } = this;
    const { x, y } = landingOf(chairId);
    const flies = flightTo(chairId, node);
    putBehind(this, [moving(glow(150, '120,220,255', 0.8), pulse(1.2, 0.3))]);
    const isAbove = !FishUtil.isAcross(chairId) && node.y < HIGH;
    if (!isOwn(chairId)) tellWhose(node, chairId, 'drill_whose', isAbove ? WINNER_AHEAD : -WINNER_AHEAD, SWELLS_TO);
    unmirror(fishNode);
    const gone = () => FishUtil.removeFish(node);
    bus.on(ConstantVals.PREPARE_BULLET_FIRE, (drill) => drill.chairId === chairId && gone(), this);
    bus.on('seatCleared', (chair) => chair === chairId && gone(), this);
    const turn = getAngleChange(fishNode.angle, FishUtil.isAcross(chairId) ? 90 : -90);
    const rolls = sequence(delay((flies - ROLLS) / 2), scaleTo(ROLLS, 1, 1));
    const turns = parallel(rotateBy(flies, turn, sineInOut), rolls);
    fishNode.run(sequence(delay(READ), turns));
    node.run(
      sequence(
        scaleTo(SWELLS, SWELLS_TO, SWELLS_TO, sineOut),
        delay(READ - SWELLS),
        parallel(moveTo(flies, x, y, sineInOut), scaleTo(flies, FITS, FITS, sineInOut)),
        delay(WAITS),
        call(gone),
      ),
    );
  }
}
