// Where things stand at the four seats, and how bullets fly. Tables are indexed by the seat as it is drawn: 0 lower right,
// 1 lower left, 2 upper left, 3 upper right; the own seat is always one of the lower two.
import type { Point } from '../../engine/geometry';

type Place = Readonly<Point>;

/** A seat on the right; the others are its mirror images. */
const seats = (x: number, left: number, low: number, high: number): readonly Place[] => [
  { x, y: low },
  { x: left, y: low },
  { x: left, y: high },
  { x, y: high },
];

/** Foot of the cannon. */
export const _CHAIRS_POS = seats(842, 307, 0, 640);
/** Around this point the cannon turns; shots are aimed from here. */
export const BULLETS_POS = seats(842, 307, 41.6, 598.4);
/** Where coins and prizes are collected. */
export const CHAIRS_CIRCLE_POS = seats(842, 307, 50, 590);
/** The small prize wheel and the badges. */
export const BADGES_POS = seats(842, 307, 200, 440);
/** The small rollers that show what another seat has won. */
export const GOODLUCK_OTHER_POS = seats(842, 307, 140, 500);
export const PLAYERS_POS = seats(1049, 87, 40, 603);
/** The amount that has just been won. */
export const PLAYERS_GOLD_POS = seats(1044, 92, 112, 528);

/** A copy, which the caller may change. */
export const getChairPos = (seat: number): Point => ({ ..._CHAIRS_POS[seat]! });

const three = (...places: readonly [x: number, y: number][]): readonly Place[] => places.map(([x, y]) => ({ x, y }));

/** Where the piranhas of a seat stand. This one goes by the server's chair, because the sea is mirrored as a whole. */
export const PIRANHA_FISH_POS = [
  three([741, 169], [838, 203], [935, 169]),
  three([210, 169], [307, 203], [404, 169]),
  three([210, 475], [307, 437], [404, 475]),
  three([741, 475], [838, 437], [935, 475]),
];
/** Where the gold waits that they have bitten away. */
export const PIRANHA_GOLD_POS = [
  three([712, 212], [842, 270], [972, 212]),
  three([173, 212], [304, 270], [435, 212]),
  three([173, 428], [304, 370], [435, 428]),
  three([712, 428], [842, 370], [972, 428]),
];

/** Speeds of a bullet and of a free one, in units a second. */
export const FISH_SPEED = 1000;
export const FISH_SPEED_ACC = 1400;
/** Shots this close to the horizontal are not fired. */
export const DEGREE_LIMIT = 0;
/** With more bullets than this on the sea, no shot is fired. */
export const BULLET_COUNT_LIMIT = 50;
/** Bullets start so far from the point around which the cannon turns. */
export const BARREL_LENGTH = 70;
