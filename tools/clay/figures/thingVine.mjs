// A piece of a vine that hangs straight down: stacked, they are as long as one likes.
import { leaf, vine } from '../shapes/vine.mjs';

export const layers = {
  all: [
    vine([-40, 24, 88, 152, 216, 296].map((y) => [128, y, 0])),
    ...[[52, -0.6], [138, -2.5], [222, -0.7]].flatMap(([y, angle]) => leaf(128, y, angle, 46, 14, 6)),
  ],
};
