// What of a fish can be hit: circles that cover its figure, found when that is baked from clay (`npm run clay`).
import { LOOKS } from './looks';
import SHAPES from './shapes.json';

/** Right and up from the middle, and the radius: as parts of the width. */
type Part = readonly [x: number, y: number, radius: number];

const shapes = SHAPES as unknown as Readonly<Record<string, readonly Part[]>>;

/** Great serpents, whose circles move with them: this is what counts where nobody sees them. */
const LONG: readonly Part[] = [
  [-0.57, 0, 0.2],
  [-0.2, 0, 0.17],
  [0.2, 0, 0.17],
  [0.6, 0, 0.17],
];

const whole = (value: number) => Math.round(value * 10) / 10;

/** By type: circles around the middle of the fish, in units, with y upwards. */
export const fishCollisions: Readonly<Record<number, readonly Part[]>> = Object.fromEntries(
  Object.entries(LOOKS).map(([type, { skin, size }]) => {
    const shape = shapes[skin] ?? LONG;
    return [type, shape.map(([x, y, radius]): Part => [whole(x * size), whole(y * size), whole(radius * size)])];
  }),
);
