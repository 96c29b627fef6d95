// Where the name of a fish stands: directly above or below the fish, so that it can't pass for another's, and on nobody great.
import { LOOKS } from '#core/fish/looks';
import { BUTTONS_REACH } from '#core/fish/openField';
import { RUSH } from '#core/fish/rush';
import { type Box, clamp, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import { isSerpent } from '#ui/table';
import { isGreat } from '../rank';
import { edgesOfFigure } from '../resources/game/table/fishArt';
import { fishOf } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';
import { placeIn, trackOf } from '../sea/FishPlaces';
import { CANNONS, Spotlight } from '../sea/Spotlight';
import { boxAt, firstFree, placeNow } from './boardPlaces';
import { overlaps } from './places';

export const NAME_SIZE = { width: 300, height: 80 } as const;
/** Seconds for which a name is shown. */
export const NAMED = 2.8;

/** Between a fish and its name. */
const GAP = 12;
/** How far a name below or above its fish may make room for others: it still lies across the middle of its own. */
const MAKES_ROOM = [0, -0.245, 0.245, -0.49, 0.49].map((part) => part * NAME_SIZE.width);
/** Rather than stand beside its fish, a name covers so much of its hat or its feet while it boasts. */
const TIP = 48;
/** How much further it reaches when it boasts, in parts of its size. */
const BOASTS = 0.08;
/** Left, right, lower and upper edge of a winding fish, from its middle, in parts of its size. */
const WINDS = [-0.85, 0.85, -0.5, 0.5] as const;
/** Where the middle of a name may be: clear of the buttons at the sides, the tray of skills and the upper seats. */
const ASIDE = BUTTONS_REACH + GAP + NAME_SIZE.width / 2;
const FIELD = { left: ASIDE, right: WIDTH - ASIDE, bottom: 185, top: 520 };
/** No higher than this, it also covers no muzzle: only above a tall fish there may be no room for that. */
const BELOW_CANNONS = CANNONS - NAME_SIZE.height / 2;

/** Beside a winding fish, its box leaves no room; but its ends leave a corner of the sea free. Its paws hang down: the upper ones first. */
const CORNERS: readonly Point[] = [FIELD.top, FIELD.bottom].flatMap((y) =>
  [FIELD.right, FIELD.left].map((x) => ({ x, y })),
);

const intoField = ({ x, y }: Point): Point[] =>
  [BELOW_CANNONS, FIELD.top].map((top) => ({
    x: clamp(x, FIELD.left, FIELD.right),
    y: clamp(y, FIELD.bottom, top),
  }));

/** The best place that no board takes. */
export function placeForName(fish: Node): Point {
  const { apart, places } = placesAround(fish);
  const { iFishType: own } = fishOf(fish).fishData;
  const { instance: sea } = FishLayer;
  const clear = places.filter(
    (one) => !sea.isCoveredBy(boxAt(one, NAME_SIZE), (type) => type !== own && isGreat(type)),
  );
  const isCrossed = (one: Point) => sea.isCrossed(boxAt(one, NAME_SIZE), NAMED / 2, (type) => type !== own);
  const besideNobody = clear.filter((one) => apart.includes(one));
  const inOpenWater = besideNobody.filter((one) => !isCrossed(one));
  const belowCannons = [...inOpenWater, ...besideNobody].filter(({ y }) => y <= BELOW_CANNONS);
  const isStaged = !!Spotlight.instance?.isArriving(fish);
  return (
    firstFree([...belowCannons, ...inOpenWater, ...clear, ...places], NAME_SIZE, NAMED, isStaged) ?? placeNow(NAME_SIZE)
  );
}

/** All places that its body leaves free, the nearest ones first. Those that are `apart` from its hat and its feet come before others. */
function placesAround(fish: Node) {
  const { x, y, width, height } = takenBy(fish);
  const middle = { x: x + width / 2, y: y + height / 2 };
  const [above, aside] = [(height + NAME_SIZE.height) / 2 + GAP, (width + NAME_SIZE.width) / 2 + GAP];
  const across = (away: number) =>
    [-away, away].flatMap((up) => MAKES_ROOM.map((by) => ({ x: middle.x + by, y: middle.y + up })));
  const beside = [-aside, aside].map((by) => ({ ...middle, x: middle.x + by }));
  const winds = isSerpent(LOOKS[fishOf(fish).fishData.iFishType]!.skin);
  const isOnFish = (one: Point, tip: number) =>
    winds ? swimsInto(fish, one) : overlaps(boxAt(one, NAME_SIZE), { x, y: y + tip, width, height: height - 2 * tip });
  // one that is far away for a part of the time would pass for another's
  const bodies = [RUSH, NAMED].map((after) => takenBy(fish, [after]));
  const away = (one: Point) => Math.max(...bodies.map((body) => gapBetween(boxAt(one, NAME_SIZE), body)));
  const nearestFirst = (places: readonly Point[], tip = 0) =>
    places
      .flatMap(intoField)
      .filter((one) => !isOnFish(one, tip))
      .sort((one, other) => away(one) - away(other));
  const apart = nearestFirst(across(above));
  const onTip = nearestFirst(across(above - TIP), TIP);
  return { apart, places: [...apart, ...onTip, ...nearestFirst(winds ? [...beside, ...CORNERS] : beside)] };
}

function gapBetween(a: Box, b: Box) {
  const across = Math.max(a.x - b.x - b.width, b.x - a.x - a.width, 0);
  const up = Math.max(a.y - b.y - b.height, b.y - a.y - a.height, 0);
  return Math.hypot(across, up);
}

/** What the fish covers between these seconds, also when it boasts; usually while its name is shown. */
function takenBy(fish: Node, seconds: readonly number[] = [RUSH, NAMED]): Box {
  const { iFishType: type } = fishOf(fish).fishData;
  const { size = 0, skin = '' } = LOOKS[type] ?? {};
  const [left, right, low, high] = isSerpent(skin) ? WINDS : edgesOfFigure(type);
  const way = seconds.map((after) => placeIn(after, fish) ?? fish);
  const xs = way.map(({ x }) => x);
  const ys = way.flatMap(({ y }) => [y, trackOf(fish).lifted(y)]); // a boss who has come in above his name goes down again
  const [x, y] = [Math.min(...xs) + (left - BOASTS) * size, Math.min(...ys) + (low - BOASTS) * size];
  const end = { x: Math.max(...xs) + (right + BOASTS) * size, y: Math.max(...ys) + (high + BOASTS) * size };
  return { x, y, width: end.x - x, height: end.y - y };
}

/** Whether any part of a serpent is where its name would stand, or will be there while that is shown. */
function swimsInto(fish: Node, name: Point) {
  const { iFishType: type } = fishOf(fish).fishData;
  const size = { width: NAME_SIZE.width + 2 * GAP, height: NAME_SIZE.height + 2 * GAP };
  return [0, RUSH, NAMED / 2, NAMED].some((after) => {
    const there = placeIn(after, fish) ?? fish;
    const place = { x: name.x - there.x + fish.x, y: name.y - there.y + fish.y }; // its body moves along
    return FishLayer.instance.isCoveredBy(boxAt(place, size), (one) => one === type);
  });
}
