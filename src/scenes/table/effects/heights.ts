// Where effects stand: the middle of the sea, and which lies above which.
import type { Point } from '../../../engine/geometry';
import { HEIGHT, WIDTH } from '../../../engine/stage';

/** In the space that the effects share with the fish. */
export const CENTRE: Readonly<Point> = { x: WIDTH / 2, y: HEIGHT / 2 };

/** On the effect layer itself: level 0 lies on top, level 5 below all others. */
export const zIndexLevel0 = 60;
export const zIndexLevel1 = 50;
export const zIndexLevel2 = 40;
export const zIndexLevel3 = 30;
export const zIndexLevel4 = 20;
export const zIndexLevel5 = 10;

/** On its second node, for numbers, coins, explosions and lightning: level 1 lies on top. */
export const zIndex2Level1 = 40;
export const zIndex2Level2 = 30;
export const zIndex2Level3 = 20;
export const zIndex2Level4 = 10;
