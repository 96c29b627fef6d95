// The turtle with the Gatling gun: an old soldier who chews on a cartridge. Whoever catches him, gets his gun.
import { eye, lids, moved, oval, star, struck } from '../shapes.mjs';

export const size = [390, 330];
const SKIN = '#86d24a';
const DARK = '#1c7a4a';
const LIGHT = '#e0f794';
const SHELL = '#8a3412';
const PLATE = '#e8801c';
const CREAM = '#ffdf9a';
const STEEL = '#b4c4dc';
const IRON = '#46526e';
const gold = { colour: '#ffbe20', gloss: 1.6 };
export const hidden = ['barrels1'];

const paddle = (way, colour, tip) => [
  { way, colour, tip, flat: 0.5 },
  { way: way.map(([x, y, z, r], i) => [x - r * 0.5, y + 2, z + r * 0.3, i ? 4 : 2]), colour: LIGHT, blend: 4, flat: 0.6 },
];
const farFlipper = [{ way: [[152, 226, -50, 20], [118, 262, -50, 24], [80, 288, -50, 17], [44, 296, -50, 3]], colour: DARK, tip: '#2f9a55', flat: 0.5 }];
const flipper = paddle([[172, 222, 40, 22], [160, 254, 44, 27], [176, 288, 44, 22], [214, 318, 40, 3]], SKIN, '#b4ec6a');
const rearFlipper = paddle([[290, 222, 30, 17], [312, 246, 30, 18], [346, 262, 28, 3]], SKIN, '#b4ec6a');

const hex = (x, y, w, h, lean = 0) => [[x - w, y], [x - w * 0.5 + lean, y - h], [x + w * 0.5 + lean, y - h], [x + w, y], [x + w * 0.5 - lean, y + h], [x - w * 0.5 - lean, y + h]];
const shell = [
  { way: [[318, 214, -14, 12], [346, 216, -14, 8], [366, 208, -14, 1]], colour: SKIN },
  { way: [[152, 220, -6, 26], [220, 230, 0, 28], [292, 220, -6, 24]], colour: CREAM, tip: '#e8b060' },
  { way: [[182, 182, 0, 64], [222, 168, 4, 72], [268, 184, 0, 60]], colour: SHELL },
  ...[hex(222, 150, 38, 27), hex(166, 168, 25, 25, 6), hex(280, 168, 25, 25, -6), hex(194, 202, 25, 17, 4), hex(250, 202, 25, 17, -4), hex(192, 116, 22, 14, 8), hex(252, 116, 22, 14, -8)].map((area) => ({ area, sharp: true, round: 9, dig: -9, colour: PLATE, tip: '#ffab3a' })),
  { way: [[112, 210, 10, 9], [150, 224, 52, 13], [222, 230, 70, 14], [296, 222, 50, 13], [334, 206, 10, 9]], colour: CREAM, tip: CREAM, blend: 3 },
  { area: star(222, 150, 17, 7.5), round: 4, sharp: true, dig: -4, colour: '#fff4d0' },
];

const helmet = [
  { spun: { from: [92, 98, 6], to: [78, 158, 6], wide: [[0, 2], [0.06, 16], [0.22, 32], [0.5, 45], [0.8, 51], [1, 52]] }, colour: '#6a7a3a', tip: '#55642c', gloss: 1.2 },
  { way: [[24, 144, 6, 6], [50, 158, 46, 8], [82, 166, 62, 9], [116, 166, 46, 8], [138, 158, 6, 6]], colour: '#7e9046', gloss: 1.2, blend: 2 },
  { area: star(72, 134, 16, 7), round: 4, sharp: true, dig: -4, colour: '#ffd23a', gloss: 1.5 },
  { way: [[126, 164, 30, 4], [124, 196, 32, 4], [100, 232, 34, 4]], colour: '#5a3414' },
];

/** Lumps of a face, with the helmet so much higher. */
const headWith = (up) => [
  { way: [[156, 210, -20, 27], [120, 206, -12, 28], [96, 196, -4, 32]], colour: SKIN, tip: SKIN },
  ...eye(38, 176, -2, 21, { look: [-0.3, 0.1], iris: '#ffb01c', rim: '#3a1020', size: 0.66 }),
  { way: [[96, 184, 0, 41], [70, 190, 4, 34]], colour: SKIN, blend: 10 },
  { way: [[66, 196, 10, 30], [44, 204, 14, 22], [28, 208, 14, 13]], colour: SKIN, tip: LIGHT, blend: 14 },
  // the cartridge that he chews
  { way: [[52, 226, 40, 9], [22, 234, 44, 9]], ...gold },
  { way: [[18, 235, 44, 8], [2, 240, 44, 2]], colour: '#d8602c', gloss: 1.6 },
  // a jaw like a brick
  { way: [[112, 220, 14, 16], [78, 234, 20, 18], [50, 238, 20, 13]], colour: SKIN, tip: LIGHT, blend: 6 },
  { way: [[118, 204, 100, 1], [98, 218, 100, 3.4], [70, 222, 100, 3.4], [36, 218, 100, 2.4]], colour: '#0a3c3a', paint: true, gloss: 0.2 },
  { way: [[24, 198, 100, 3], [26, 201, 100, 2.6]], colour: '#0a3c3a', paint: true, soft: 0.6 },
  { way: [[84, 180, 28, 31]], colour: DARK, blend: 5, flat: 0.7 },
  ...eye(82, 181, 36, 27, { look: [-0.36, 0.14], iris: '#ffb01c', rim: '#3a1020', size: 0.66 }),
  { way: [[50, 178, 56, 4], [66, 164, 64, 9], [90, 160, 66, 10], [112, 166, 54, 5]], colour: DARK, smile: true },
  ...moved(helmet, 0, -up),
];
const head = headWith(0);
/** His helmet leaps up, so that all see how he stares. */
const gasp = struck(headWith(15), 1.3);

// the gun: six barrels that turn; two pictures, shown in turn, make them spin
/** What the mouths of the barrels turn around. */
const LEFT = 58;
const TOP = 50;
const barrels = (phase) =>
  Array.from({ length: 6 }, (_, i) => ((i + phase) / 6) * Math.PI * 2)
    .map((a) => [LEFT - Math.cos(a) * 9, TOP + Math.sin(a) * 23, Math.cos(a) * 20])
    .sort((a, b) => a[2] - b[2])
    .flatMap(([x, y, z]) => [
      { way: [[x + 8, y + 1, z, 9.5], [x + 122, y + 13, z, 9.5]], colour: STEEL, tip: IRON, gloss: 1.8 },
      { area: oval(x + 2, y, 6, 10.5, 0.1), z: z + 9, round: 3, colour: '#dce8f8', gloss: 1.6 },
      { area: oval(x + 1.4, y, 3.4, 6.1, 0.1), paint: true, colour: '#1a1430', gloss: 0 },
    ])
    .concat([{ spun: { from: [102, 55, 0], to: [116, 56.5, 0], wide: [[0, 33], [0.2, 36], [0.8, 36], [1, 33]] }, ...gold }]);

const gun = [
  // the mount
  { way: [[226, 84, -10, 17], [226, 116, 4, 20]], colour: IRON, gloss: 1.4 },
  { way: [[190, 122, 20, 9], [226, 128, 34, 10], [262, 122, 20, 9]], ...gold },
  // belt of cartridges, down to the shell
  ...Array.from({ length: 7 }, (_, i) => [258 + Math.sin(i / 2.2) * 26, 92 + i * 11]).map(([x, y]) => ({ way: [[x - 12, y - 2, 40, 5.4], [x + 10, y + 1, 40, 5.4], [x + 17, y + 2, 40, 1.5]], ...gold })),
  { spun: { from: [168, 62, 0], to: [256, 71, 0], wide: [[0, 36], [0.06, 39], [0.5, 39], [0.94, 36], [1, 32]] }, colour: '#d8341c', tip: '#a81c1c', gloss: 1.6 },
  { spun: { from: [164, 61.5, 0], to: [180, 63, 0], wide: [[0, 37], [0.2, 41], [0.8, 41], [1, 38]] }, ...gold },
  { spun: { from: [238, 69, 0], to: [250, 70, 0], wide: [[0, 36], [0.2, 39], [0.8, 39], [1, 36]] }, ...gold },
  { way: [[256, 71, -4, 24]], colour: IRON, gloss: 1.5 },
  { way: [[272, 70, 6, 6], [292, 66, 10, 6], [296, 50, 12, 6]], colour: STEEL, gloss: 1.6 },
  { way: [[297, 46, 14, 10]], ...gold },
];

const all = { farFlipper, shell, rearFlipper, head, gasp, lid: lids(head, LIGHT), flipper, barrels0: barrels(0.25), barrels1: barrels(0.75), gun };
export const layers = Object.fromEntries(Object.entries(all).map(([name, lumps]) => [name, moved(lumps, 8, 0)]));
/** Where each layer turns, and what it hangs on. */
export const joints = { farFlipper: [148, 232, 'shell'], shell: [230, 200], rearFlipper: [298, 222, 'shell'], head: [150, 206, 'shell'], gasp: [150, 206, 'head'], lid: [150, 206, 'head'], flipper: [174, 232, 'shell'], barrels0: [118, 58, 'gun'], barrels1: [118, 58, 'gun'], gun: [234, 110, 'shell'] };
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { flipper: [0, 0, 16], farFlipper: [0, 0, -12], rearFlipper: [0, 0, 10], head: [0, 0, 3] },
  hit: { shell: [12, 0, 7], head: [-6, -10, 12, 1.12], gun: [8, -6, 8], flipper: [0, 0, -40], farFlipper: [0, 0, 34], rearFlipper: [0, 0, -20] },
  win: { gun: [8, 0, 4], head: [0, -2, 4] },
  die: { shell: [0, 0, 4], head: [-10, -12, 10, 1.2], gun: [14, -12, 10], flipper: [0, 0, -50], farFlipper: [0, 0, 44], rearFlipper: [0, 0, -26] },
};
