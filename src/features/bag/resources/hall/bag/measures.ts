// The room that the three panes of the bag share.
import type { Size } from '../../../../../ui';

export const [WIDTH, HEIGHT] = [980, 576];
export const SIZE: Size = [WIDTH, HEIGHT];
