// The drill fish: a miner who goes with his nose through the wall. Whoever catches him, shoots with his drill.
import { ball, egg, eye, lids, mix, ring, struck, tube, web } from '../shapes.mjs';

export const size = [390, 290];
const SKIN = '#ffb80c';
const DEEP = '#e87a0c';
const BELLY = '#fff0b4';
const BLACK = '#2c2440';
const STEEL = '#b8cae4';
const IRON = '#4c5a7c';
const gold = { colour: '#ff8a1c', gloss: 1.6 };
export const hidden = ['drill1', 'drill2', 'ember', 'puffed'];

/** Where the drill begins. */
const BASE = [134, 158];
const TIP = [6, 166];
const HALF = [[0, 58], [0.06, 63], [0.14, 62], [1, 2]];
const wideAt = (t) => (t < 0.14 ? 62 : 62 - ((t - 0.14) / 0.86) * 60);
const COLD = { base: IRON, tip: STEEL, thread: () => '#e4eefc' };
/** Red at its base, white-hot at its tip. */
const HOT = { base: '#d01c08', tip: '#ffe01a', thread: (part) => mix('#ff9a1c', '#ffffa0', part), glow: 0.9 };
/** A cone with a thread round it; three of them, shown in turn, make it spin. */
const drill = (phase, { base, tip, thread, glow = 0 } = COLD) => {
  const threads = [];
  let way = [];
  const turns = 4;
  for (let s = -0.5; s <= turns; s += 1 / 18) {
    const t = 0.1 + 0.88 * ((s + phase) / turns);
    const a = s * Math.PI * 2;
    if (Math.cos(a) > -0.15 && t > 0.08 && t < 0.97) {
      const w = wideAt(t);
      way.push([BASE[0] + (TIP[0] - BASE[0]) * t, BASE[1] + (TIP[1] - BASE[1]) * t + Math.sin(a) * w, Math.max(0, Math.cos(a)) * w, 2.2 + w * 0.11]);
    } else if (way.length) {
      threads.push(way);
      way = [];
    }
  }
  if (way.length) threads.push(way);
  return [
    { spun: { from: [...BASE, 0], to: [...TIP, 0], wide: HALF }, sharp: true, colour: base, tip, gloss: 1.8, glow },
    ...threads.filter((one) => one.length > 2).map((one, i) => ({ way: one, colour: thread(i / threads.length), gloss: 2, blend: 1, glow })),
    { way: [[14, 165, 2, 6], [3, 166, 2, 1.5]], colour: '#ffffff', gloss: 2, glow },
  ];
};

const propeller = [0, 1, 2].map((k) => (k / 3) * Math.PI * 2 + 0.5).flatMap((a) => {
  const at = (far, side) => [348 + Math.cos(a) * far * 0.42 - Math.sin(a) * side * 0.42, 150 + Math.sin(a) * far + Math.cos(a) * side];
  return [{ area: [at(6, -5), at(34, -17), at(62, -12), at(66, 6), at(42, 17), at(8, 8)], z: -14, round: 9, ...gold, tip: '#ffd23a' }];
}).concat([{ way: [[336, 150, -4, 14], [354, 150, -2, 11], [366, 150, -2, 3]], colour: STEEL, gloss: 1.8 }]);

const body = [
  ...web([196, 76], [282, 92], [[236, 14], [268, 22], [296, 42], [312, 70]], { z: -30, colour: DEEP, tip: '#ff4a2a', ray: '#ff6a1c', r: 7, notch: 0.82 }),
  ...web([212, 226], [262, 214], [[232, 280], [262, 276], [286, 254]], { z: -30, colour: DEEP, tip: '#ff4a2a', ray: '#ff6a1c', r: 6 }),
  { way: [[206, 152, 0, 77], [240, 152, -4, 70], [290, 150, -14, 38], [330, 150, -18, 19]], colour: SKIN },
  { way: [[170, 212, 20, 20], [216, 204, 24, 28], [270, 180, 6, 20]], colour: BELLY, blend: 24 },
  // warning stripes
  ...[0, 1, 2].map((k) => ({ way: [[262 + k * 22, 90 + k * 12, 200, 5], [252 + k * 22, 150, 200, 6.5 - k], [262 + k * 22, 210 - k * 12, 200, 5]], colour: BLACK, paint: true, soft: 1 })),
  // the socket of the drill
  { spun: { from: [120, 157, 0], to: [152, 155, 0], wide: [[0, 66], [0.2, 74], [0.8, 76], [1, 72]] }, colour: IRON, gloss: 1.5 },
  ...[-58, -36, -12, 12, 36, 58].map((dy) => ({ way: [[136, 156 + dy, Math.sqrt(74 ** 2 - dy ** 2) + 1, 6]], ...gold })),
  // the mouth: teeth clenched
  { area: [[168, 196], [204, 200], [238, 184], [236, 200], [206, 218], [172, 212]], round: 10, dig: 10, colour: '#5a0a24', gloss: 0, smile: true },
  ...[[178, 204], [192, 206], [206, 205], [220, 199]].map(([x, y], i) => ({ area: [[x - 6, y - 7], [x + 6, y - 8], [x + 6, y + 6 - i], [x - 6, y + 7]], z: 54, round: 5, colour: '#ffffff', gloss: 1.6, smile: true })),
  // goggles
  { way: [[240, 115, 54, 9], [262, 116, 50, 9], [292, 122, 26, 8], [300, 124, 10, 6]], colour: '#9a3c10', gloss: 0.8 },
  ...[[167, 118, 24, 54], [222, 122, 27, 56]].flatMap(([x, y, r, z]) => [
    { way: ring(x, y, z + 18, r + 3, 7), colour: STEEL, gloss: 1.8 },
    ...eye(x, y, z, r, { look: [-0.38, 0.2], iris: '#1ca0f0', rim: '#3a1020', size: 0.66 }),
    { way: [[x - r * 0.7, y - r * 0.1, z + 60, 2], [x - r * 0.3, y - r * 0.66, z + 60, 3.5], [x + r * 0.2, y - r * 0.78, z + 60, 2]], colour: '#ffffff', paint: true, soft: 1, glow: 1 },
  ]),
  { way: [[140, 98, 76, 4], [156, 90, 90, 9], [180, 98, 98, 9], [196, 112, 92, 3]], colour: DEEP, brow: true },
  { way: [[200, 114, 92, 4], [216, 98, 100, 10], [242, 90, 94, 10], [262, 94, 74, 3]], colour: DEEP, brow: true },
  // the lamp on his forehead
  { way: [[204, 76, 40, 15], [194, 60, 44, 17]], colour: IRON, gloss: 1.5 },
  { way: ring(182, 58, 62, 17, 6, 1.1, 0), ...gold },
  { way: [[182, 58, 60, 16]], colour: '#fff2a0', glow: 1, flat: 0.5 },
  { way: [[178, 54, 100, 8]], colour: '#ffffff', paint: true, soft: 6, glow: 1 },
];
const gasp = [...struck(body), { way: egg(204, 204, 0, 22, 17), colour: '#5a0a24', dig: 16, gloss: 0.2 }];
/** About to burst: red, with wide eyes, and cheeks full of air on both sides of a mouth that is pressed shut. */
const FLUSHED = '#ffa418';
const puffed = [
  ...struck(body, 1.32).map((l) => (l.colour === SKIN ? { ...l, colour: FLUSHED } : l)),
  ball(172, 200, 46, 36, '#ff5234', { blend: 8, gloss: 1.3 }),
  ball(250, 194, 44, 42, '#ff5234', { blend: 8, gloss: 1.3 }),
  tube([[200, 206, 84, 6], [208, 199, 88, 8], [216, 205, 84, 6]], '#7a1020'),
];
const flipper = web([228, 178], [232, 200], [[290, 180], [298, 204], [288, 230], [262, 244]], { z: 70, colour: DEEP, tip: '#ff4a2a', ray: '#ff6a1c', r: 7 });

export const layers = { propeller, drill0: drill(0), drill1: drill(1 / 3), drill2: drill(2 / 3), ember: drill(0, HOT), body, gasp, puffed, lid: lids(body, DEEP), flipper };
/** Where each layer turns, and what it hangs on. */
export const joints = { propeller: [348, 150, 'body'], drill0: [134, 158, 'body'], drill1: [134, 158, 'body'], drill2: [134, 158, 'body'], ember: [134, 158, 'body'], body: [210, 150], gasp: [210, 150, 'body'], puffed: [210, 150, 'body'], lid: [210, 150, 'body'], flipper: [230, 188, 'body'] };
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { body: [0, 0, 2], flipper: [0, 0, 14] },
  hit: { body: [6, 0, 8], flipper: [0, 0, -20] },
  win: { body: [-12, 0], flipper: [0, 0, 20] },
  die: { body: [0, 0, 30], propeller: [0, 0, 8], flipper: [0, 0, 40] },
  boil: { body: [0, 0, 0, 1.1], flipper: [42, 14, 14] },
};
