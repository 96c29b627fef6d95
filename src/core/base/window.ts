// How much more than the field the window shows.
import type { Point } from '#engine/geometry';
import { HEIGHT, stage, WIDTH } from '#engine/stage';

/** How much wider than the field the window is; 1 when it is not. */
export const getScaleX = () => Math.max(1, stage.frameWidth / stage.frameHeight / (WIDTH / HEIGHT));

/**
 * Whether a point of the field lies beyond what the window shows at its sides, or above or below the field. Spare: nothing
 * uses it at present.
 */
export const isPointOutScreen = ({ x, y }: Point) =>
  x < -stage.sideMargin || x > WIDTH + stage.sideMargin || y < 0 || y > HEIGHT;
