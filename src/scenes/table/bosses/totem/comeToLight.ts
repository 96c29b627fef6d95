// The light of the next blow draws the nearest schools, so that it never falls into empty water. Only its winner sees that: whoever
// outlives the blow goes back to where he was, and catches up with his way.
import { FishConfig } from '#core/fish/FishConfig';
import { sineInOut } from '#engine/ease';
import { distance, type Point } from '#engine/geometry';
import { call, delay, moveBy, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { fishOf } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishTrack } from '../../sea/FishTrack';
import { isPrey, NEAR } from '../journeys';
import { WIDEST } from './totemFigure';

/** With so many fish, the ring is full. The giant one draws them from the whole sea, the others only from nearby. */
const FULL = { giant: 14, others: 5 };
/** How near to its middle the middle of a school comes, in parts of its reach. */
const INSIDE = 0.5;
/** Seconds in which they come, and in which they go back. */
const MOVES = 0.8;
/** Seconds after the blow until it is known who has outlived it. */
const STRUCK = 0.4;

const middleOf = (school: readonly Node[]): Point => ({
  x: school.reduce((sum, { x }) => sum + x, 0) / school.length,
  y: school.reduce((sum, { y }) => sum + y, 0) / school.length,
});

/** Whoever has come to the last blow, or is frozen, doesn't come. */
const isFree = (node: Node) => !node.get(FishTrack)!.isPaused();

function schoolsNow() {
  const schools = new Map<number, Node[]>();
  for (const node of FishLayer.instance.fishArray.filter((one) => isPrey(one) && isFree(one))) {
    const { iMainID } = fishOf(node).fishData;
    schools.set(iMainID, [...(schools.get(iMainID) ?? []), node]);
  }
  return [...schools.values()];
}

/** `seconds`: until the blow. */
export function comeToLight(light: Readonly<Point>, reach: number, seconds: number) {
  const schools = schoolsNow().map((fish) => {
    const middle = middleOf(fish);
    return { fish, middle, away: distance(middle, light) };
  });
  const isGiant = reach === WIDEST;
  const full = isGiant ? FULL.giant : FULL.others;
  const furthest = isGiant ? Number.POSITIVE_INFINITY : reach + NEAR;
  let inside = 0;
  for (const { fish, middle, away } of schools.sort((a, b) => a.away - b.away)) {
    if (inside >= full || away > furthest) return;
    inside += fish.length;
    const part = 1 - (reach * INSIDE) / away;
    if (part <= 0) continue;
    const way = { x: (light.x - middle.x) * part, y: (light.y - middle.y) * part };
    for (const node of fish) come(node, way, seconds);
  }
}

function come(node: Node, { x, y }: Readonly<Point>, seconds: number) {
  const stays = seconds + STRUCK;
  node.get(FishTrack)!.stun(Math.ceil((stays + MOVES) * FishConfig.FramesPerSecond));
  const goBack = () => void (fishOf(node).isDie || node.run(moveBy(MOVES, -x, -y, sineInOut)));
  node.run(sequence(moveBy(MOVES, x, y, sineInOut), delay(stays - MOVES), call(goBack)));
}
