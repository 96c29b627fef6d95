// Whom the eel's lightning strikes, from the middle of the sea. Angles are degrees, as the player aims.

import { DEGREE, distance, getAngleChange, wholeTurn } from '#engine/geometry';
import type { Node } from '#engine/node';
import { CENTRE } from '../../effects/heights';
import { multipleOf } from '../../rank';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import { FREE } from '../../sea/Spotlight';
import { isPrey, strikeAround } from '../journeys';

/** Each time that it looks round, the eel strikes so many, one after the other. More bolts than these would be a tangle. */
export const STRUCK = 6;
/** How far from the line that the player has aimed its lightning still finds fish. */
const BESIDE_LINE = 60;
/** Who is nearer to its middle swims behind it. */
const NEAR = 165;
/** The place of its sum begins so far below its middle, and reaches so far to both sides. */
const SUM_PLACE = { below: 105, aside: 190 };

/** How near a fish has to be to the explosion for a hit. */
const BLAST_RADIUS = 250;
/** Where fewer are as near, its bolts run out to the next ones: most of what it pays comes then, and never out of empty water. */
export const LAST_STRUCK = 10;

export const degreesTo = (node: Node) => FishUtil.getFireDegree(node, CENTRE);

/** Nobody sees who is caught behind the sum. */
const isBehindSum = ({ x, y }: Node) => Math.abs(x - CENTRE.x) < SUM_PLACE.aside && y < CENTRE.y - SUM_PLACE.below;

/** A bolt to a button or behind a cannon would strike nobody, and who swims behind the eel is left to its end. */
export const canStrike = (node: Node) =>
  isPrey(node) &&
  node.y > FREE.bottom &&
  node.get(Fish)!.isInOpenField() &&
  distance(node, CENTRE) > NEAR &&
  !isBehindSum(node);

const preyNow = () => FishLayer.instance.fishArray.filter(canStrike);
const byDistance = (a: Node, b: Node) => distance(a, CENTRE) - distance(b, CENTRE);

/** Those nearest to where the player has aimed. */
export function nearestTo(angle: number) {
  const aside = (node: Node) => Math.abs(getAngleChange(angle, degreesTo(node)));
  return preyNow()
    .sort((a, b) => aside(a) - aside(b))
    .slice(0, STRUCK);
}

/** Those on his line, from the eel on. */
export function onLine(angle: number) {
  const isOn = (node: Node) => {
    const aside = getAngleChange(angle, degreesTo(node)) * DEGREE;
    return Math.cos(aside) > 0 && Math.abs(Math.sin(aside)) * distance(node, CENTRE) < BESIDE_LINE;
  };
  return nearestTo(angle).filter(isOn).sort(byDistance);
}

/** Lightning always finds somebody: where nobody is on a line, it is drawn to who is nearest. */
export function drawnFrom(angle: number) {
  const [nearest] = nearestTo(angle);
  return nearest && !onLine(angle).length ? degreesTo(nearest) : angle;
}

const worthOf = (node: Node) => multipleOf(node.get(Fish)!.fishData.iFishType);
export const bestOf = (prey: readonly Node[], most: number) =>
  [...prey].sort((a, b) => worthOf(b) - worthOf(a)).slice(0, most);

/** Those that pay most, wherever they are, in the order in which the eel sees them as it looks round. */
export function bestAround(angle: number) {
  const turnTo = (node: Node) => wholeTurn(degreesTo(node) - angle);
  return bestOf(preyNow(), STRUCK).sort((a, b) => turnTo(a) - turnTo(b));
}

/** Those that its explosion strikes. */
export function lastPrey(isMine: boolean) {
  const near = strikeAround(CENTRE, BLAST_RADIUS, isMine, (node) => isPrey(node) && !isBehindSum(node));
  const next = preyNow().filter((node) => !near.includes(node));
  return [...near, ...next.sort(byDistance).slice(0, Math.max(0, LAST_STRUCK - near.length))];
}

/** Those on the side where most of them are: looking there, it throws no bolt over its back. */
export function onFullSide(prey: readonly Node[]) {
  const left = prey.filter(({ x }) => x < CENTRE.x);
  const right = prey.filter(({ x }) => x >= CENTRE.x);
  return left.length > right.length ? left : right;
}
