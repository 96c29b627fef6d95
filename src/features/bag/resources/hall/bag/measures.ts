// The size that all three panes of the bag have.
import type { Size } from '#ui';

const WIDTH = 980;
export const HEIGHT = 576;
export const SIZE: Size = [WIDTH, HEIGHT];
