// A rice cooker, full and steaming.
import { ball, egg, oval, tube } from '../shapes.mjs';

const SHINE = { gloss: 1.6, glow: 0.12 };
const rice = [[62, 108, 24], [96, 92, 30], [134, 84, 34], [170, 96, 28], [198, 110, 22], [112, 108, 28], [152, 110, 28]];
export const layers = { body: [
  ...[[96, 0], [150, 10]].map(([x, dy]) => tube([[x, 66 + dy, -20, 12], [x - 12, 42 + dy, -20, 11], [x + 8, 24 + dy, -20, 8], [x, 8 + dy, -20, 3]], '#ffffff', '#ffffff', { glow: 0.6 })),
  ...rice.map(([x, y, r]) => ball(x, y, -10, r, '#fffaf0', { glow: 0.3, rough: [9, 4, 3] })),
  { way: egg(128, 176, 0, 108, 74), colour: '#ff6a5a', tip: '#e8303c', flat: 0.6, cut: [0, -1, -122], ...SHINE },
  tube([[24, 128, 20, 11], [70, 138, 44, 13], [128, 142, 52, 14], [186, 138, 44, 13], [232, 128, 20, 11]], '#ffffff', '#dce6fa', SHINE),
  ...[18, 238].map((x) => tube([[x, 154, 0, 13], [x, 172, 0, 13]], '#ffffff', '#dce6fa', SHINE)),
  { area: oval(128, 190, 38, 24), z: 40, round: 12, colour: '#fff3cf', glow: 0.2 }, ball(118, 190, 0, 9, '#2fae3a', { paint: true, glow: 0.6 }), ball(142, 190, 0, 9, '#ff9d1c', { paint: true, glow: 0.6 }),
] };
