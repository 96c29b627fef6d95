// Where each fish can be hit: circles that cover its figure. `npm run clay` finds them when it makes the pictures.
import { LOOKS } from './looks';
import SHAPES from './shapes.json';

/** x and y from the middle of the fish, and the radius; all as parts of the fish's width. */
type Part = readonly [x: number, y: number, radius: number];

const shapes = SHAPES as unknown as Readonly<Record<string, readonly Part[]>>;

/**
 * For long serpents. On the screen their circles move with the body; these are used where nothing is drawn, as on the
 * server.
 */
const LONG: readonly Part[] = [
  [-0.57, 0, 0.2],
  [-0.2, 0, 0.17],
  [0.2, 0, 0.17],
  [0.6, 0, 0.17],
];

const whole = (value: number) => Math.round(value * 10) / 10;

/** By type: circles around the middle of the fish, in units; y points up. */
export const fishCollisions: Readonly<Record<number, readonly Part[]>> = Object.fromEntries(
  Object.entries(LOOKS).map(([type, { skin, size }]) => {
    const shape = shapes[skin] ?? LONG;
    return [type, shape.map(([x, y, radius]): Part => [whole(x * size), whole(y * size), whole(radius * size)])];
  }),
);
