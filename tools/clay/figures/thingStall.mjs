// A stall on the market: what points buy.
import { box, lit, PAPER, RED, WOOD } from '../shapes/panes.mjs';
import { star, tube } from '../shapes.mjs';

const stripe = (i) => [[30 + i * 39, 30], [69 + i * 39, 30], [66 + i * 45 - 4, 104], [21 + i * 45 - 4, 104]];
export const layers = { body: [
  { area: box(36, 84, 220, 200, 4), sharp: true, z: -60, round: 6, colour: '#7a3a14', tip: '#5a2410' },
  ...[40, 216].map((x) => tube([[x, 90, -10, 10], [x, 190, -10, 10]], WOOD[1], WOOD[0])),
  { area: box(22, 166, 234, 244, 12), sharp: true, z: 0, round: 12, ...lit(WOOD, { glow: 0.2 }) },
  { area: box(14, 154, 242, 182, 12), sharp: true, z: 10, round: 12, ...lit(['#ffb000', '#ffe24e'], { glow: 0.3, gloss: 1.5 }) },
  { area: star(128, 214, 27, 13), sharp: true, z: 16, round: 9, colour: '#ffe24e', glow: 0.4 },
  ...[[84, '#1e86e0'], [128, '#8a44f0'], [172, '#2fae3a']].map(([x, colour]) => tube([[x, 140, 0, 17], [x, 132, 0, 17]], colour, colour, { gloss: 1.8, glow: 0.25 })),
  ...[0, 1, 2, 3, 4].flatMap((i) => {
    const look = i % 2 ? lit([PAPER[1], '#ffffff'], { glow: 0.3 }) : lit(RED, { glow: 0.2 });
    const [, , [right, low], [left]] = stripe(i);
    return [{ area: stripe(i), sharp: true, z: 30, round: 8, ...look }, tube([[(left + right) / 2, low, 22, 23], [(left + right) / 2, low + 4, 22, 23]], look.tip, look.tip, { flat: 0.6, glow: 0.2 })];
  }),
] };
