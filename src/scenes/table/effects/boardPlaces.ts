// Where something stands that comes by itself while fish swim: not over who leads the eye, nor over anything that can be read.
import { pause } from '#engine/frame';
import type { Box, Point } from '#engine/geometry';
import { fadeOut, leave, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { HEIGHT } from '#engine/stage';
import { isGreat, leads } from '../rank';
import { FishLayer } from '../sea/FishLayer';
import { EffectLayer } from './EffectLayer';
import { CENTRE } from './heights';
import { keptPlaces, overlaps, takenPlaces } from './places';
import { isWinningAt } from './prizeRoad';

type Size = Readonly<Record<'width' | 'height', number>>;

/** Seconds for which a board is there at most: so long it keeps clear of who leads. */
const READS = 3;
/**
 * The upper or lower edges of its places, the best one first: below the upper bars, above the tray of skills, and where neither is free,
 * further inwards, clear of a world boss's bar.
 */
const EDGES = [{ top: HEIGHT - 56 }, { bottom: 148 }, { top: HEIGHT - 154 }, { bottom: 214 }];
/** Whatever is read there is out of the way of the player's own shots. */
const HIGH = EDGES.filter(({ top }) => top);
/** It waits so many seconds at most until one of them is free. */
const WAITS = 4;
/** Seconds between two looks whether one is. */
const LOOKS = 0.5;
/** Seconds in which a board fades that has been read. */
const FADES = 0.25;

export const boxAt = ({ x, y }: Point, { width, height }: Size): Box => ({
  x: x - width / 2,
  y: y - height / 2,
  width,
  height,
});

const sea = () => FishLayer.instance as FishLayer | undefined;
const hub = () => sea()?.effectLayer?.get(EffectLayer);

/** Whether nothing that can be read is in that part of the sea; `isStaged`: while a boss has the stage. */
function isBlank(box: Box, isStaged = false) {
  const news = hub();
  const kept = isStaged ? [] : keptPlaces(); // what leaves for him comes back after him
  return !!news && ![...takenPlaces(news, { isBoard: true, isStaged }), ...kept].some((taken) => overlaps(taken, box));
}

/** Whether a board there would cover neither anything that can be read, nor for so many seconds such a fish, usually one that leads. */
export function isFree(place: Point, size: Size, seconds = 0, isMeant = leads, isStaged = false) {
  const box = boxAt(place, size);
  return isBlank(box, isStaged) && !sea()?.isBossIn(box, seconds, isMeant);
}

/** The first place where a board covers nobody great, or at least nobody who leads. */
export const firstFree = (places: readonly Point[], size: Size, seconds: number, isStaged = false) =>
  places.find((one) => isFree(one, size, seconds, isGreat, isStaged)) ??
  places.find((one) => isFree(one, size, seconds, leads, isStaged));

/** Whether the middle of the sea is free, so many units wide and high, and nobody wins. */
export function isMiddleFree(size: number) {
  const news = hub();
  const isWon = !news || [0, 1, 2, 3].some((seat) => isWinningAt(news, seat));
  return !isWon && isFree(CENTRE, { width: size, height: size });
}

const placesFor = ({ height }: Size, edges = EDGES) =>
  edges.flatMap(({ top, bottom = 0 }) => {
    const y = top ? top - height / 2 : bottom + height / 2;
    return [0, -200, 200].map((aside) => ({ x: CENTRE.x + aside, y }));
  });

/** The best place for the middle of a board of that size, as things are now. */
export function placeNow(size: Size, places: readonly Point[] = placesFor(size)): Point {
  return firstFree(places, size, READS) ?? places.find((one) => isBlank(boxAt(one, size))) ?? places[0]!;
}

let end = () => {};
/** The board that is read aside makes room for who can't wait. */
export const endReading = () => end();

/**
 * Shows a board there as soon as it covers nobody, for so many seconds, unless it has to make room. Everybody fires on meanwhile;
 * `isHigh`: far from the player's own cannon.
 */
export async function readAside(board: Node, seconds: number, isHigh = false) {
  const ended = new Promise<boolean>((over) => {
    end = () => over(true);
  });
  const endsWithin = (time: number) => Promise.race([pause(time).then(() => false), ended]);
  let isOver = false;
  board.active = false;
  const places = placesFor(board, isHigh ? HIGH : EDGES);
  const isAnyFree = () => places.some((one) => isFree(one, board, READS));
  for (let waited = 0; waited < WAITS && !isOver && !isAnyFree(); waited += LOOKS) isOver = await endsWithin(LOOKS);
  if (!board.isValid) return; // the table has gone
  const { x, y } = placeNow(board, places);
  board.at(x, y, { active: true, opacity: isOver ? 0 : 255 }); // unseen, since rewards still fly home from it
  await endsWithin(seconds);
  if (board.isValid) board.run(sequence(fadeOut(FADES), leave()));
}
