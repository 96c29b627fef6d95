// A treasure chest: full of gold, open or closed, in the colours of what it is worth.

import { hull, plate, solid, starCoin, view } from '../shapes/solids.mjs';
import { ball } from '../shapes.mjs';

/** Shadow, main colour and light of its wood, and of what it is trimmed with. */
const WOOD = { wood: ['#5a2a10', '#9a541f', '#d8904a'], trim: ['#d87800', '#ffb000', '#ffe24e'] };
const BLUE = { ...WOOD, wood: ['#0e3a94', '#1c6cdc', '#6cc0ff'] };
const VIOLET = { ...WOOD, wood: ['#4a1a98', '#7c34d8', '#cc98ff'] };
const of = (colours, isOpen, isFull) => ({ ...colours, isOpen, isFull });
export const palettes = {
  full: of(WOOD, true, true),
  open: of(WOOD, true),
  closed: of(WOOD),
  blue: of(BLUE, true, true),
  blueOpen: of(BLUE, true),
  blueClosed: of(BLUE),
  violet: of(VIOLET, true, true),
  violetOpen: of(VIOLET, true),
  violetClosed: of(VIOLET),
  bronze: of({ wood: ['#6a240c', '#b04a24', '#f0946a'], trim: ['#8a4a1c', '#d8843c', '#ffc490'] }),
  silver: of({ wood: ['#44587c', '#8296b8', '#dce8f8'], trim: ['#7c8cac', '#d4e0f0', '#ffffff'] }),
  golden: of({ wood: ['#b85800', '#ffa81c', '#ffe676'], trim: ['#a80c24', '#e8202c', '#ff8a6a'] }),
};

const to = view(123, 143, 99, -0.36, 0.34);
const SHINE = { round: 7, gloss: 1.6, glow: 0.3 };
/** The lid stands up behind, and shows its inside. */
const upright = (x) => Array.from({ length: 13 }, (_, i) => { const a = (i / 12) * Math.PI; return [x, 0.1 - (0.5 - 0.5 * Math.cos(a)) * 1.26, -0.6 - Math.sin(a) * 0.4]; });
const wall = (x, low, high) => [[-x, low, -0.6], [x, low, -0.6], [x, high, -0.6], [-x, high, -0.6]];
const front = (x0, x1, y0, y1) => [[x0, y0, 0.62], [x1, y0, 0.62], [x1, y1, 0.62], [x0, y1, 0.62]];
const side = (z0, z1, y0, y1) => [[1, y0, z0], [1, y0, z1], [1, y1, z1], [1, y1, z0]];
const heap = [[-0.55, 0, -0.1, 40], [0.55, 0, -0.1, 40], [0, -0.1, -0.1, 52], [-0.3, 0, 0.3, 40], [0.4, 0, 0.3, 40]];

const openLid = ({ wood, trim }) => [
  { area: hull([...upright(-1), ...upright(1)].map(to)), sharp: true, z: -50, round: 16, colour: wood[1], tip: wood[2], glow: 0.2 },
  plate(wall(1, 0.1, -1.16), to, -34, trim[1], trim[2], SHINE),
  plate(wall(0.83, -0.1, -1), to, 0, '#4a1210', '#7a2c1c', { paint: true, glow: 0.2 }),
  { ...plate(wall(0.83, -0.1, -1), to, 0, '#4a1210', '#8a3420', { round: 12 }), dig: 12 },
];
const hoard = [
  ...heap.map(([x, y, z, r]) => { const [a, b] = to([x, y, z]); return ball(a, b, -36, r, '#e88a00', { tip: '#ffb000', flat: 0.6, gloss: 1.2, glow: 0.3 }); }),
  ...starCoin(view(66, 105, 32, -0.4, 0.5, -0.3), 0),
  ...starCoin(view(192, 107, 30, 0.4, 0.5, 0.3), 0),
  ...starCoin(view(130, 85, 44, -0.2, 0.3, 0.1), 10),
];
/** A part of the closed lid, as round as a barrel. */
const barrel = (x0, x1, r, colours, z) => {
  const bow = Array.from({ length: 11 }, (_, i) => [-0.12 - Math.sin((i / 10) * Math.PI) * 0.62 * r, Math.cos((i / 10) * Math.PI) * 0.62 * r]);
  const end = (x) => bow.map(([b, c]) => [x, b, c]);
  const slats = bow.slice(1).map((to, i) => [[x0, ...bow[i]], [x1, ...bow[i]], [x1, ...to], [x0, ...to]]);
  return solid([...slats, end(x0), end(x1)], to, colours, { z, edge: 0, round: 12, gloss: 1.4, glow: 0.4, strong: 0.7 });
};
const closedLid = ({ wood, trim }) => [
  ...barrel(-1, 1, 1, wood, -10),
  ...[[-1.02, -0.74], [0.74, 1.02]].flatMap(([x0, x1]) => barrel(x0, x1, 1.06, trim, -4)),
];

export const layers = (look) => {
  const { wood, trim: [dark, main, light], isOpen, isFull } = look;
  return { body: [
    ...(isOpen ? openLid(look) : closedLid(look)),
    ...(isFull ? hoard : []),
    plate(side(-0.62, 0.62, -0.12, 0.86), to, 20, wood[1], wood[0], { round: 8, glow: 0.2 }),
    plate(front(-1, 1, -0.12, 0.86), to, 24, wood[2], wood[1], { round: 8, glow: 0.3 }),
    plate(side(-0.62, 0.62, -0.14, 0.1), to, 30, dark, main, { ...SHINE, glow: 0.15 }),
    plate(side(-0.62, -0.36, -0.14, 0.88), to, 30, dark, main, { ...SHINE, glow: 0.15 }),
    plate(front(-1.02, 1.02, -0.14, 0.1), to, 34, main, light, SHINE),
    plate(front(-1.02, -0.74, -0.14, 0.88), to, 35, main, light, SHINE), plate(front(0.74, 1.02, -0.14, 0.88), to, 35, main, light, SHINE),
    plate([[-0.24, -0.08, 0.62], [0.24, -0.08, 0.62], [0.24, 0.36, 0.62], [0, 0.54, 0.62], [-0.24, 0.36, 0.62]], to, 42, '#ffe24e', '#fff0a0', { ...SHINE, round: 10 }),
    ball(...to([0, 0.2, 0.62]).slice(0, 2), 0, 8, '#7a2c04', { paint: true }),
  ] };
};
