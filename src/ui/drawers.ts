// What lies in the drawers of the panel: one look while something is missing, and a golden one when it can be had.
import { face, glow, glowing, moving, sparkle } from '.';
import { pillFace } from './surfaces';

export const DRAWER = [222, 64] as const;
/** The middle of the picture. */
export const PICTURE_X = -84;
/** The middle of the two lines beside it. */
export const LINES = { x: 22, upper: 14, lower: -15 } as const;
/** Size of a bar that takes the place of a line. */
export const DRAWER_BAR = [160, 23] as const;

export function drawerBoard() {
  // names and fish behind them must not mix with their letters
  const boardSpriteFrameList = [
    pillFace(DRAWER[1], '#0d3c70', '#4aa6ee', 3, 18),
    pillFace(DRAWER[1], '#964c0e', '#ffd764', 4, 18),
  ] as const;
  const stars = [-102, -66].map((x, i) => moving(sparkle(12 - i * 3).at(x, 18 - i * 8), glowing(1.1 + i * 0.5)));
  const light = moving(glow(56, '255,214,90', 0.9), glowing(1.4)).at(PICTURE_X, 0, { active: false });
  return { board: face(boardSpriteFrameList[0], DRAWER), boardSpriteFrameList, light, stars };
}
