// A bomb whose fuse burns.
import { ball, GOLD, line, METAL, tube } from '../shapes.mjs';

/** The middle of the ball. */
const X = 112;
const Y = 154;
export const layers = { body: [
  tube([[168, 92, 30, 8], [190, 58, 30, 8], [214, 54, 30, 7]], '#ffe0b0', '#fff3cf', { gloss: 0.6 }),
  ball(X, Y, 0, 92, '#4a4ee6', { gloss: 2, glow: 0.15 }),
  ball(X + 18, Y + 26, 0, 74, '#2c22a8', { paint: true, soft: 60, gloss: 2 }),
  line([[52, 132], [66, 104], [92, 84]], '#d8e0ff', 8, { soft: 4, glow: 0.8 }),
  tube([[146, 110, 50, 27], [170, 84, 40, 25]], GOLD.main, GOLD.pale, METAL),
  // the spark
  { area: Array.from({ length: 16 }, (_, i) => [216 + Math.cos((i * Math.PI) / 8) * (i % 2 ? 17 : 38), 50 + Math.sin((i * Math.PI) / 8) * (i % 2 ? 17 : 38)]), sharp: true, z: 40, round: 10, colour: '#ff6a1c', tip: '#ffb000', glow: 0.8 },
  ball(216, 50, 46, 17, '#fff6b0', { glow: 1, flat: 0.5 }),
] };
