// Places at the four seats, and the speed of bullets. Tables are indexed by the seat as this screen shows it: 0 lower
// right, 1 lower left, 2 upper left, 3 upper right. The player's own seat is always one of the lower two.
import type { Point } from '#engine/geometry';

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
/** What the other players see of a prize game. */
export const GOODLUCK_OTHER_POS = seats(842, 307, 140, 500);
/** The purses, with names and balances. */
export const PLAYERS_POS = seats(1049, 87, 40, 603);
/** Where a gain appears, beside the balance. */
export const PLAYERS_GOLD_POS = seats(1044, 92, 112, 528);

/** A copy, which the caller may change. */
export const getChairPos = (seat: number): Point => ({ ..._CHAIRS_POS[seat]! });

const three = (...places: readonly [x: number, y: number][]): readonly Place[] => places.map(([x, y]) => ({ x, y }));

/**
 * Where the piranhas of a seat stand. This table is indexed by the server's chair, because the whole sea is mirrored
 * for the upper seats.
 */
export const PIRANHA_FISH_POS = [
  three([741, 169], [838, 203], [935, 169]),
  three([210, 169], [307, 203], [404, 169]),
  three([210, 475], [307, 437], [404, 475]),
  three([741, 475], [838, 437], [935, 475]),
];
/** Where the gold lies that the piranhas have bitten off. */
export const PIRANHA_GOLD_POS = [
  three([712, 212], [842, 270], [972, 212]),
  three([173, 212], [304, 270], [435, 212]),
  three([173, 428], [304, 370], [435, 428]),
  three([712, 428], [842, 370], [972, 428]),
];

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
