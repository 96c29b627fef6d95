// Where a board stands that comes by itself: not over a boss, nor over anything else that can be read. While one is
// in sight, it looks for a place in the whole sea.
import { isBoss } from '#core/fish/species';
import { turns } from '#core/popups/turns';
import { pause } from '#engine/frame';
import { type Box, distance, type Point } from '#engine/geometry';
import { HEIGHT, WIDTH } from '#engine/stage';
import { leads } from '../rank';
import { FishLayer } from '../sea/FishLayer';
import { BulletLayer } from '../shots/BulletLayer';
import { EffectLayer } from './EffectLayer';
import { CENTRE } from './heights';
import { keptPlaces, overlaps, takenPlaces } from './places';
import { isWinningAt } from './prizeRoad';

/** Seconds for which a board is there at most: so long it keeps clear of bosses. */
const READS = 3;
type Place = readonly [x: number, y: number];
type Size = Readonly<Record<'width' | 'height', number>>;
/** Places for a board, counted from the middle of the sea, the best one first. The last ones reach a little behind the tray of skills. */
const PLACES: readonly [Place, ...Place[]] = [
  [0, 0],
  [0, 130],
  [0, -120],
  [-260, 100],
  [260, 100],
  [-260, -60],
  [260, -60],
  [-260, -120],
  [260, -120],
  [-330, 20],
  [330, 20],
  [0, -150],
  [-260, -140],
  [260, -140],
];
/** While a boss is in sight, a board looks for a place anywhere between the columns of buttons, the tray of skills and the upper seats. */
const FIELD = { left: 72, right: WIDTH - 72, bottom: 150, top: HEIGHT - 56 };
/** From one place that it tries to the next. */
const STEP = { x: 40, y: 24 };
/** The place that it would like best. */
const LIKED = { x: CENTRE.x, y: FIELD.top };
/** For how many seconds it is clear of bosses, and how far beyond their faces: the first that can be had. */
const CLEAR = [
  [READS, 90],
  [READS, 40],
  [READS, 0],
  [READS / 2, 0],
  [0, 0],
] as const;
/** A large board waits so many seconds at most until the boss has swum on. */
const WAITS = 4;
/** Seconds between two looks whether he has. */
const LOOKS = 0.5;

const hubOf = (sea: FishLayer | undefined) => sea?.effectLayer?.get(EffectLayer);

/** Whether neither a boss nor anything that can be read is in the middle of the sea, so many units wide and high, and nobody wins. */
export function isMiddleFree(size: number) {
  const sea = FishLayer.instance as FishLayer | undefined;
  const hub = hubOf(sea);
  const middle = { x: CENTRE.x - size / 2, y: CENTRE.y - size / 2, width: size, height: size };
  if (!hub || sea?.isBossIn(middle) || [0, 1, 2, 3].some((seat) => isWinningAt(hub, seat))) return false;
  return !takenPlaces(hub).some((box) => overlaps(box, middle));
}

/** While no boss leads: for how many seconds a place is clear, and of whom. The first that can be had. */
const USUALLY_CLEAR = [
  [READS, leads],
  [READS, isBoss],
  [READS / 2, leads],
  [READS / 2, isBoss],
  [0, leads],
  [0, isBoss],
] as const;

const boxAt = ({ x, y }: Point, { width, height }: Size, around = 0): Box => ({
  x: x - width / 2 - around,
  y: y - height / 2 - around,
  width: width + 2 * around,
  height: height + 2 * around,
});

/** The place for the middle of a board of that size. */
export function boardPlace(size: Size): Point {
  const sea = FishLayer.instance as FishLayer | undefined;
  const isFree = freeFor(size, sea);
  return (turns.isLed() && sea && besideBoss(sea, size, isFree)) || usualPlace(sea, size, isFree);
}

/** The same, as soon as no boss will cross it. */
export async function calmBoardPlace(size: Size) {
  const isCalm = (sea: FishLayer) => besideBoss(sea, size, freeFor(size, sea), READS);
  for (let waited = 0; waited < WAITS && turns.isLed() && !isCalm(FishLayer.instance); waited += LOOKS)
    await pause(LOOKS);
  return boardPlace(size);
}

function freeFor(size: Size, sea: FishLayer | undefined) {
  const hub = hubOf(sea);
  const taken = hub ? [...takenPlaces(hub), ...keptPlaces()] : [];
  return (place: Point) => !taken.some((box) => overlaps(box, boxAt(place, size)));
}

/** Nor in the middle while an eel charges its lightning there. */
function usualPlace(sea: FishLayer | undefined, size: Size, isFree: (place: Point) => boolean): Point {
  const isCharging = BulletLayer.instance?.isElectricityCatching;
  const fitting = PLACES.filter(([x, y]) => Math.abs(x) + size.width / 2 < WIDTH / 2 && !(isCharging && !y)).map(at);
  let places: readonly Point[] = [];
  for (const [seconds, isMeant] of USUALLY_CLEAR) {
    places = fitting.filter((one) => !sea?.isBossIn(boxAt(one, size), seconds, isMeant));
    if (places.length) break;
  }
  return places.find(isFree) ?? places[0] ?? at(PLACES[0]);
}

const at = ([x, y]: Place): Point => ({ x: CENTRE.x + x, y: CENTRE.y + y });

/** `least`: for how many seconds it has to be clear at least. */
function besideBoss(sea: FishLayer, size: Size, isFree: (place: Point) => boolean, least = 0) {
  const { left, right, bottom, top } = FIELD;
  const places: Point[] = [];
  for (let x = left + size.width / 2; x <= right - size.width / 2; x += STEP.x)
    for (let y = bottom + size.height / 2; y <= top - size.height / 2; y += STEP.y) places.push({ x, y });
  const free = places.filter(isFree).sort((one, other) => distance(one, LIKED) - distance(other, LIKED));
  for (const [seconds, away] of CLEAR.filter(([seconds]) => seconds >= least)) {
    const place = free.find((one) => !sea.isBossIn(boxAt(one, size, away), seconds));
    if (place) return place;
  }
  return undefined;
}
