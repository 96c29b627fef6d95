// Where the number of a catch can stand: near the fish, but over nobody who matters, and over nothing that is read or touched.
import { LOOKS } from '#core/fish/looks';
import { isBoss, speciesWith } from '#core/fish/species';
import { type Box, clamp, distance, type Point } from '#engine/geometry';
import { HEIGHT, WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { isGreat, isWorthIt, leads } from '../rank';
import { FishLayer } from '../sea/FishLayer';
import { Spotlight } from '../sea/Spotlight';
import type { EffectLayer } from './EffectLayer';
import type { Gain } from './gainLook';
import { around, CANNON_BOXES, overlaps, ownSeat, takenPlaces } from './places';

/** How far above the catch a number appears, or below the fish that has paid. */
const ABOVE = 20;
export const BELOW = 20;
/** How far a fish reaches from its middle, as a part of its width. */
export const BODY = 0.4;
/** What a neighbour's shield pays belongs to his seat so far around the place where it is told. */
const AT_SEAT = 150;
/** Least distance of a number from the sides of the screen. */
const EDGE = 8;
/** The same where buttons stand at the sides. */
const BUTTONS = 80;
/** How far it rises at the end. */
export const RISES = 20;
/** The part of a label's height that its letters fill. */
const LETTERS = 0.75;
/** Letters keep so far away from the lower and the upper edge: there are the tray of skills, purses and bars. */
const RIM = 80;
/** The tray of skills while it has two rows. */
const TRAY: Box = { x: WIDTH / 2 - 145, y: 0, width: 290, height: 155 };
/**
 * Where the gold of a broken layer of a shield bursts out, and its sum is read: between the cannons, above the tray, and below the boss, who
 * fights on.
 */
const LAYER_PAYS: Point = { x: WIDTH / 2, y: 128 };
export const layerPaysAt = ({ isFunctionAreaUp }: EffectLayer): Point =>
  isFunctionAreaUp ? { ...LAYER_PAYS, y: TRAY.height + RIM / 2 } : LAYER_PAYS;
/**
 * A number looks for its place in columns and rows around the catch, so far apart, from the first to the last of them: up to above a great
 * fish that dies low in the sea.
 */
const COLUMNS = { apart: 30, first: -10, last: 10 };
const ROWS = { apart: 20, first: -10, last: 18 };
const stepsOf = ({ apart, first, last }: typeof ROWS) =>
  Array.from({ length: last - first + 1 }, (_, i) => (first + i) * apart);
/** The ways from a catch to the places around it. */
const AROUND = stepsOf(COLUMNS).flatMap((x) => stepsOf(ROWS).map((y) => ({ x, y })));
/** So many times as far it looks where somebody who leads the eye fills all of that, as a world boss does. */
const FAR = 2;
/** Seconds for which a number should hide nobody. */
const READ = 2;
/**
 * So much further from its catch it goes for each look at which it would hide a fish: a great one, who is worth his shot, or small fry. Far
 * away it would pass for another's, which is worse than to hide somebody for a second.
 */
function goesFor(type: number) {
  if (isGreat(type)) return 40;
  return isWorthIt(type) ? 10 : 3;
}
/** What needs no telling is not told where it would hide more than one of the small fry, or so far from its catch. */
const HIDES_MOST = 18;
const BELONGS = 60;
/** Beside its catch, a number likes the wished place best: how much of the way to it counts. */
const ASIDE = 0.2;
/** A sum so close to a great fish would pass for its prize, if it didn't show who has paid. */
const BESIDE = 75;
/** Name of the sum of the boss that has the stage. */
export const SUM_OF_STAGE = 'sumOfStage';
/** What a neighbour has won from a boss who fights on: nothing else tells it. */
export const SUM_OF_SHIELD = 'sumOfShield';
/** Whether a number belongs to the boss who has the stage. */
export const isOfStage = ({ name }: Label) => name === SUM_OF_STAGE;

/** Whether a number tells what a neighbour has caught, and no more: it is left out where it would cover anybody who is worth his shot. */
export const isOfNeighbour = ({ name }: Label) => !name;

/**
 * The box of a number at full size, with who has paid it, and the way that it rises. Letters don't fill the whole height of their
 * label.
 */
export function placeAt(
  { width, height, children }: Pick<Label, 'width' | 'height' | 'children'>,
  x: number,
  y: number,
): Box {
  const [face] = children;
  const high = Math.max(height * LETTERS, face?.height ?? 0);
  const before = face?.width ?? 0;
  return { x: x - width / 2 - before, y: y - high / 2, width: before + width, height: high + RISES };
}

/** Moves a number inwards, so that the edge of the screen doesn't cut it. */
export function inside(x: number, label: Label) {
  const box = placeAt(label, 0, 0);
  return clamp(x, EDGE - box.x, WIDTH - EDGE - box.x - box.width);
}

/** Moves a number to where no button, purse or bar covers it. */
export function inField(label: Label, { x, y }: Point): Point {
  const box = placeAt(label, 0, 0);
  return {
    x: clamp(x, BUTTONS - box.x, WIDTH - BUTTONS - box.x - box.width),
    y: clamp(y, RIM - box.y, HEIGHT - RIM - box.y - box.height),
  };
}

/**
 * Whether a number would cover a boss who has the stage there, or rushes in. His own may, and so may those of his prey, who have it,
 * too.
 */
export function coversBoss(label: Label, at: Point) {
  const { instance: stage } = Spotlight;
  if (!stage?.isOn || isOfStage(label)) return false;
  const { x, width } = placeAt(label, at.x, at.y);
  return [x, at.x, x + width].some(
    (part) => stage.isAt({ x: part, y: at.y }) || stage.isRushedAt({ x: part, y: at.y }),
  );
}

/** Whether a number would lie on who leads the eye. His own may, when he has moved below it. */
export const liesOnLeader = (label: Label, { x, y }: Point) =>
  label.name !== SUM_OF_STAGE && !!FishLayer.instance?.isCoveredBy(placeAt(label, x, y), leads);

/** Whether a great fish is there, or will be before the number has been read: it would seem to have paid. */
export const isBesideGreat = (label: Label, at: Point) =>
  !!FishLayer.instance?.isCrossed(around(placeAt(label, at.x, at.y), BESIDE), READ, isGreat);

const WORLD_BOSSES = speciesWith('isWorldBoss');
/** World bosses pay for each hit, and that is told beside the balance; what all others pay would be read where they are. */
export const paysInSea = (type: number) => isBoss(type) && !WORLD_BOSSES[type];

/** Whether such a boss swims or dies so close to that place, or will before a sum there has been read. */
export const isBesideBoss = (place: Box, isMeant = isBoss) =>
  !!FishLayer.instance?.isBossIn(around(place, BESIDE), READ, isMeant);

/** The places around the wished one where a number covers nothing that is read or touched, up to so many times as far as usual. */
function blankAround(hub: EffectLayer, label: Label, wished: Point, others: readonly Box[], reach = 1) {
  const tray = hub.isFunctionAreaUp ? [TRAY] : [];
  const taken = [...others, ...takenPlaces(hub), ...CANNON_BOXES, ownSeat(), ...tray];
  return AROUND.map(({ x, y }) => inField(label, { x: wished.x + x * reach, y: wished.y + y * reach })).filter(
    (at) => !coversBoss(label, at) && !taken.some((box) => overlaps(box, placeAt(label, at.x, at.y))),
  );
}

/** How far it is from one box to another. */
const gapBetween = (a: Box, b: Box) =>
  Math.hypot(
    Math.max(0, a.x - b.x - b.width, b.x - a.x - a.width),
    Math.max(0, a.y - b.y - b.height, b.y - a.y - a.height),
  );

/**
 * Where a number covers nothing that is read, and touches its catch, or stands as near as it can without hiding who matters more. Who leads
 * the eye is covered only where there is no other place. `others`: where other numbers are.
 */
export function placeNear(hub: EffectLayer, label: Label, wished: Point, others: readonly Box[], caught: Box) {
  const bodies = FishLayer.instance?.bodiesAhead(READ) ?? [];
  const isOptional = isOfNeighbour(label);
  const nearestFirst = (reach?: number) =>
    blankAround(hub, label, wished, others, reach)
      .map((at) => {
        const place = placeAt(label, at.x, at.y);
        const gap = gapBetween(place, caught);
        return { at, place, gap, away: gap + ASIDE * distance(at, wished) };
      })
      .filter(({ gap }) => !isOptional || gap < BELONGS)
      .sort((one, other) => one.away - other.away);
  const near = nearestFirst();
  const best = (places = near, mayHideLeader = false) => {
    let found: Point | undefined;
    let least = Number.POSITIVE_INFINITY;
    for (const { at, place, away } of places) {
      if (away >= least) break;
      const hides = bodies.reduce((sum, body) => (overlaps(body, place) ? sum + goesFor(body.type) : sum), 0);
      if (away + hides >= least || (isOptional && hides > HIDES_MOST)) continue;
      if (mayHideLeader || !liesOnLeader(label, at)) [found, least] = [at, away + hides];
    }
    return found;
  };
  return best() ?? (isOptional ? undefined : (best(nearestFirst(FAR)) ?? best(near, true)));
}

export const sizeOfPayer = ({ payer }: Gain) => LOOKS[payer!]?.size ?? 0;

/** Where the fish that has paid still tumbles, or the seat at which a neighbour's shield is told. */
export const bodyOf = (gain: Gain): Box =>
  around({ ...gain.collisionPos, width: 0, height: 0 }, gain.sign ? AT_SEAT : sizeOfPayer(gain) * BODY);

/** Where a number would like to stand: below the fish that has paid it. */
export function wishedFor(gain: Gain, label: Label) {
  const { x, y } = gain.collisionPos;
  const size = sizeOfPayer(gain);
  return inField(label, { x, y: size ? y - size / 2 - BELOW : y + ABOVE });
}
