// Places at the four seats, and the speed of bullets. Tables are indexed by the seat as this screen shows it: 0 lower
// right, 1 lower left, 2 upper left, 3 upper right. The player's own seat is always one of the lower two.
import { HEIGHT, type Point, WIDTH } from '#engine/geometry';

type Place = Readonly<Point>;

/** Places for all four seats. `x`, `left`: at the right and left seats; `low`, `high`: at the lower and upper seats. */
const seats = (x: number, left: number, low: number, high: number): readonly Place[] => [
  { x, y: low },
  { x: left, y: low },
  { x: left, y: high },
  { x, y: high },
];

/** The foot of the cannon. */
export const _CHAIRS_POS = seats(842, 307, 0, 640);
/** The point that the cannon turns around; shots are aimed from here. */
export const BULLETS_POS = seats(842, 307, 41.6, 598.4);
/** Height of that point above the foot of the cannon. */
export const PIVOT = BULLETS_POS[0]!.y;
/** Where coins and prizes are collected. */
export const CHAIRS_CIRCLE_POS = seats(842, 307, 50, 590);
/** Badges, and the small prize wheels. */
export const BADGES_POS = seats(842, 307, 200, 440);
/** The purses, with names and balances. */
export const PLAYERS_POS = seats(1049, 87, 40, 603);
/** Where a gain appears, beside the balance. */
export const PLAYERS_GOLD_POS = seats(1044, 92, 112, 528);

/** A copy, which the caller may change. */
export const getChairPos = (seat: number): Point => ({ ..._CHAIRS_POS[seat]! });

const three = (...places: readonly [x: number, y: number][]): readonly Place[] => places.map(([x, y]) => ({ x, y }));

/** The seat across has the same places, as if the sea were turned round. */
const across = (places: readonly Place[]) => places.map(({ x, y }) => ({ x: WIDTH - x, y: HEIGHT - y })).reverse();

const [PIRANHAS_RIGHT, PIRANHAS_LEFT] = [
  three([668, 186], [805, 246], [950, 250]),
  three([180, 240], [312, 252], [456, 188]),
];
/**
 * Where the piranhas of a seat swim: in a half circle around the mouth of the cannon. No two of them meet, nor those of the opposite
 * seat. This table is indexed by the server's chair, because the whole sea is turned round for the upper seats.
 */
export const PIRANHA_FISH_POS = [PIRANHAS_RIGHT, PIRANHAS_LEFT, across(PIRANHAS_RIGHT), across(PIRANHAS_LEFT)];

/** Speed of a bullet, in units a second. */
export const FISH_SPEED = 1000;
/** Speed of one from the free gun. */
export const FISH_SPEED_ACC = 1400;
/** Least angle between a shot and the horizontal, in degrees. */
export const DEGREE_LIMIT = 0;
/** With more bullets than this in the sea, no shot is fired. */
export const BULLET_COUNT_LIMIT = 50;
/** Distance from the point that the cannon turns around to the mouth of its barrel. */
export const BARREL_LENGTH = 70;
