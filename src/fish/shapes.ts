// What of a picture can be hit: circles that cover it, as parts of its width, from its middle, as it was painted.
import { LOOKS } from './looks';

type Part = readonly [x: number, y: number, radius: number];

const SHAPES: Readonly<Record<string, readonly Part[]>> = {
  fish: [[-0.02, -0.02, 0.37]],
  tropicalFish: [[0, 0, 0.41]],
  blowfish: [[-0.02, 0, 0.38]],
  shrimp: [
    [0.07, -0.04, 0.36],
    [-0.24, 0.12, 0.19],
  ],
  jellyfish: [
    [0, 0.12, 0.32],
    [0, -0.22, 0.24],
  ],
  squid: [
    [0, 0.18, 0.3],
    [0, -0.16, 0.36],
  ],
  lobster: [
    [0, -0.13, 0.28],
    [0.28, 0.24, 0.16],
    [-0.28, 0.24, 0.16],
  ],
  turtle: [[0, -0.08, 0.4]],
  crab: [[0, 0, 0.4]],
  seal: [
    [-0.15, -0.08, 0.34],
    [0.22, -0.12, 0.26],
  ],
  dolphin: [
    [0.04, 0.09, 0.34],
    [-0.2, -0.26, 0.18],
  ],
  octopus: [[0, 0, 0.43]],
  crocodile: [
    [0.1, -0.04, 0.34],
    [0, 0.26, 0.22],
    [0, -0.26, 0.22],
  ],
  snake: [
    [0.24, 0.26, 0.24],
    [-0.1, -0.05, 0.38],
    [0.24, -0.24, 0.24],
  ],
  shark: [
    [0.07, 0.02, 0.38],
    [-0.26, 0.15, 0.22],
  ],
  whale: [[0, -0.02, 0.42]],
  dragon: [
    [0.22, -0.2, 0.26],
    [-0.15, 0.18, 0.28],
    [-0.24, -0.24, 0.22],
  ],
  shell: [[0, 0, 0.42]],
  mermaid: [
    [0.04, 0.16, 0.3],
    [0.06, -0.22, 0.26],
  ],
  seaGod: [
    [-0.02, 0.2, 0.3],
    [0, -0.2, 0.28],
  ],
  pirateShip: [
    [0, 0.06, 0.38],
    [0.24, -0.26, 0.2],
    [-0.24, -0.26, 0.2],
  ],
  twoDragons: [
    [-0.24, 0, 0.28],
    [0.24, 0, 0.28],
  ],
};

/** Faces and other round things. */
const ROUND: readonly Part[] = [[0, 0, 0.44]];
const SAME: Readonly<Record<string, string>> = {
  clownfish: 'fish',
  lionfish: 'fish',
  lanternfish: 'fish',
  piranha: 'fish',
  angelfish: 'tropicalFish',
  lordTurtle: 'turtle',
  marshalPrawn: 'shrimp',
  crocodileKing: 'crocodile',
  sharkFace: 'shark',
  whaleFace: 'whale',
  spoutingWhale: 'whale',
  crabFace: 'crab',
  octopusKing: 'octopus',
  gunTurtle: 'turtle',
  snakeKing: 'snake',
  eel: 'snake',
};

const whole = (value: number) => Math.round(value * 10) / 10;

/** By type: circles around the middle of the fish, in units, with y upwards. Rooms change colours, not shapes. */
export const fishCollisions: Readonly<Record<number, readonly Part[]>> = Object.fromEntries(
  Object.entries(LOOKS).map(([type, { skin, size }]) => {
    const shape = SHAPES[SAME[skin] ?? skin] ?? ROUND;
    return [type, shape.map(([x, y, radius]): Part => [whole(x * size), whole(y * size), whole(radius * size)])];
  }),
);
