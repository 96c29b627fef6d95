// The middle of the sea, and the z-orders of effects.
import type { Point } from '#engine/geometry';
import { HEIGHT, WIDTH } from '#engine/stage';

/** In the coordinates of the effects, which are those of the fish. */
export const CENTRE: Readonly<Point> = { x: WIDTH / 2, y: HEIGHT / 2 };

/** On the effect layer itself: level 0 lies on top, level 5 at the bottom. */
export const zIndexLevel0 = 60;
export const zIndexLevel1 = 50;
export const zIndexLevel2 = 40;
export const zIndexLevel3 = 30;
export const zIndexLevel4 = 20;
export const zIndexLevel5 = 10;

/** On `effectNode2`, for numbers, coins, explosions and lightning: level 1 lies on top. */
export const zIndex2Level1 = 40;
export const zIndex2Level2 = 30;
export const zIndex2Level3 = 20;
export const zIndex2Level4 = 10;
