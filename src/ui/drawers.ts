// What lies in the drawers of the panel: one look while something is missing, and a golden one when it can be had.
import { pillFace } from './surfaces';

export const DRAWER = [222, 64] as const;
/** The middle of the picture. */
export const PICTURE_X = -84;
/** The middle of the two lines beside it. */
export const LINES = { x: 22, upper: 14, lower: -15 } as const;
/** Size of a bar that takes the place of a line. */
export const DRAWER_BAR = [160, 23] as const;
/** Size of a drawer that only says that a draw is ready. */
export const DRAWER_READY = [172, 58] as const;
/** Size of what is left of a drawer that the player has seen. */
export const DRAWER_TAG = [86, 54] as const;

/** The ground of a drawer: names and fish behind it must not mix with its letters. */
export const drawerFace = () => pillFace(DRAWER[1], '#0d3c70', '#4aa6ee', 3, 18);
