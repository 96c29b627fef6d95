// Whom the eel's lightning strikes, from the middle of the sea. Angles are degrees, as the player aims.

import { LOOKS } from '#core/fish/looks';
import { DEGREE, distance, getAngleChange, type Point, wholeTurn } from '#engine/geometry';
import type { Node } from '#engine/node';
import { CENTRE } from '../../effects/heights';
import { CANNON_BOXES, overlaps } from '../../effects/places';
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
/** The winner's line begins so far from the middle: right before its mouth. */
const MOUTH = 130;
/** Behind the last fish there, that line fades within so many units. Where nobody is, it ends before all cannons: it would seem to aim at them. */
const FADES = 60;
const BEFORE_CANNONS = 280;
/** It is drawn aside by fewer degrees: the eel looks where the player aims. */
const DRAWN = 30;
/** How far it reaches around its middle. */
export const REACHES = 135;
/** The place of its words and its sum begins so far below the middle of the sea, and reaches so far to both sides. */
const SUM_PLACE = { below: 70, aside: 190 };

/** How near a fish has to be to the explosion for a hit. */
const BLAST_RADIUS = 250;
/** Where fewer are as near, its bolts run out to the next ones: most of what it pays comes then, and never out of empty water. */
export const LAST_STRUCK = 10;

/** Where the eel is now, and how far it reaches there. */
export interface Body extends Readonly<Point> {
  readonly radius: number;
}

const degreesTo = (node: Node) => FishUtil.getFireDegree(node, CENTRE);

/** Nobody sees who is caught behind the sum. */
const isBehindSum = ({ x, y }: Node) => Math.abs(x - CENTRE.x) < SUM_PLACE.aside && y < CENTRE.y - SUM_PLACE.below;

const isBehindCannon = ({ x, y }: Node) => CANNON_BOXES.some((box) => overlaps(box, { x, y, width: 0, height: 0 }));

/** A bolt to a button or behind a cannon would strike nobody. */
const isInReach = (node: Node) =>
  isPrey(node) && node.y > FREE.bottom && !isBehindCannon(node) && node.get(Fish)!.isInOpenField();

const typeOf = (node: Node) => node.get(Fish)!.fishData.iFishType;

const isBehind = (node: Node, eel: Body) => distance(node, eel) < eel.radius + (LOOKS[typeOf(node)]?.size ?? 0) / 2;

/** While it hunts, who swims behind it or its sum is left to its end. */
export const canStrike = (node: Node, eel: Body) => isInReach(node) && !isBehind(node, eel) && !isBehindSum(node);

const preyOf = (eel: Body) => FishLayer.instance.fishArray.filter((node) => canStrike(node, eel));
const byDistance = (a: Node, b: Node) => distance(a, CENTRE) - distance(b, CENTRE);

/** Those nearest to where the player has aimed. */
export function nearestTo(angle: number, eel: Body) {
  const aside = (node: Node) => Math.abs(getAngleChange(angle, degreesTo(node)));
  return preyOf(eel)
    .sort((a, b) => aside(a) - aside(b))
    .slice(0, STRUCK);
}

/** Those on his line, from its mouth on. */
export function onLine(angle: number) {
  const isOn = (node: Node) => {
    const aside = getAngleChange(angle, degreesTo(node)) * DEGREE;
    const away = distance(node, CENTRE);
    return Math.cos(aside) * away > MOUTH && Math.abs(Math.sin(aside)) * away < BESIDE_LINE;
  };
  const prey = FishLayer.instance.fishArray.filter((node) => isInReach(node) && isOn(node));
  return prey.sort(byDistance).slice(0, STRUCK);
}

/** From its mouth to the last fish on that line, and to the end. */
export function wayFrom(angle: number) {
  const last = onLine(angle).at(-1);
  const struck = last ? distance(last, CENTRE) : BEFORE_CANNONS - FADES;
  const [x, y] = [Math.cos(angle * DEGREE), Math.sin(angle * DEGREE)];
  return [MOUTH, struck, struck + FADES].map((away) => ({ x: CENTRE.x + x * away, y: CENTRE.y + y * away }));
}

/** Where nobody is on a line, it is drawn to who is close to it. */
export function drawnFrom(angle: number, eel: Body) {
  const [nearest] = nearestTo(angle, eel);
  if (!nearest || onLine(angle).length) return angle;
  const turn = getAngleChange(angle, degreesTo(nearest));
  return Math.abs(turn) < DRAWN ? angle + turn : angle;
}

const worthOf = (node: Node) => multipleOf(typeOf(node));
export const bestOf = (prey: readonly Node[], most: number) =>
  [...prey].sort((a, b) => worthOf(b) - worthOf(a)).slice(0, most);

/** Those that pay most, wherever they are, in the order in which the eel sees them as it looks round. */
export function bestAround(angle: number, eel: Body) {
  const turnTo = (node: Node) => wholeTurn(degreesTo(node) - angle);
  return bestOf(preyOf(eel), STRUCK).sort((a, b) => turnTo(a) - turnTo(b));
}

/** Those that its explosion strikes. */
export function lastPrey(isMine: boolean, eel: Body) {
  const near = strikeAround(CENTRE, BLAST_RADIUS, isMine, (node) => isPrey(node) && !isBehindSum(node));
  const next = preyOf(eel).filter((node) => !near.includes(node));
  return [...near, ...next.sort(byDistance).slice(0, Math.max(0, LAST_STRUCK - near.length))];
}

/** Those on the side of the eel where most of them are: looking there, it throws no bolt over its back. */
export function onFullSide(prey: readonly Node[], eelX: number) {
  const left = prey.filter(({ x }) => x < eelX);
  const right = prey.filter(({ x }) => x >= eelX);
  return left.length > right.length ? left : right;
}
