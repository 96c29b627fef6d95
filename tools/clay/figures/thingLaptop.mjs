// A laptop.
import { box, pane, slab } from '../shapes/panes.mjs';
import { ball, turned } from '../shapes.mjs';

export const layers = { body: turned([
  { area: box(34, 26, 222, 166, 16), sharp: true, z: -10, round: 12, colour: '#f4f8ff', tip: '#b8c8e0', gloss: 1.4 },
  { area: box(50, 42, 206, 152, 6), sharp: true, paint: true, colour: '#5ad0ff', tip: '#1e60d8', glow: 0.5, gloss: 1.6 },
  ball(96, 92, 0, 20, '#ffe24e', { paint: true, glow: 0.9 }),
  { area: [[50, 152], [50, 132], [94, 112], [130, 128], [170, 104], [206, 128], [206, 152]], paint: true, colour: '#2fc45a', glow: 0.5 },
  ...slab(pane([[34, 168], [222, 168], [250, 222], [6, 222]], 9), 14, [0, 14], { colour: '#f4f8ff', tip: '#c4d2e8' }, '#8496b4'),
  ...[182, 196].map((y, i) => ({ area: pane([[50 - i * 6, y - 4], [206 + i * 6, y - 4], [209 + i * 6, y + 5], [47 - i * 6, y + 5]], 3), sharp: true, paint: true, colour: '#4a5a7c' })),
  { area: box(100, 207, 156, 216, 3), sharp: true, paint: true, colour: '#93a4c0' },
], 128, 128, -4, 0.98) };
