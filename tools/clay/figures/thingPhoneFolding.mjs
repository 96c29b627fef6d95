// A phone that folds.
import { BLUE, GREEN, lit, pane, RED, slab, VIOLET } from '../shapes/panes.mjs';

const half = (corners, screen, side) => [
  ...slab(pane(corners, 14), 0, [3, 12], { colour: '#ffffff', tip: '#c8d4ec', gloss: 1.6 }, side),
  { area: pane(screen, 6), sharp: true, paint: true, colour: '#2a2a78', tip: '#141440', gloss: 1.8 },
];
const app = (x, y, lean, colours) => ({ area: pane([[x, y], [x + 34, y + lean], [x + 34, y + 36 + lean], [x, y + 36]], 8), sharp: true, z: 8, round: 7, ...lit(colours, { glow: 0.3 }) });
export const layers = { body: [
  ...half([[14, 62], [126, 28], [126, 204], [14, 232]], [[28, 76], [120, 47], [120, 190], [28, 214]], '#7484a8'),
  ...half([[130, 28], [242, 62], [242, 232], [130, 204]], [[136, 47], [228, 76], [228, 214], [136, 190]], '#7484a8'),
  app(36, 94, -10, RED), app(78, 82, -10, GREEN), app(36, 146, -9, VIOLET), app(78, 135, -9, BLUE),
  app(144, 72, 10, BLUE), app(186, 85, 10, VIOLET), app(144, 125, 9, GREEN), app(186, 136, 9, RED),
] };
