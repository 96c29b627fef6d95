// The queen of the desert: she slept for four thousand years in gold, and was woken. Her wings are her sails, her cobra sees you first.
import { ball, eye, fine, ground, lid, lids, mirror, moved, on, shifted, tube, turned } from '../shapes.mjs';

const GOLD = '#ffc21e', PALE = '#ffe98a', DARK = '#e08a0c', BLUE = '#1824ac', LIGHT = '#2f55ee', TURQ = '#12c9b4', MINT = '#8affe0', RED = '#f0283c', KOHL = '#1a1250', LIP = '#c8143c', SKIN = '#d98a56', BLUSH = '#f0603c';
const CX = 180;
/** Half of the headdress's width at a height. */
const wide = [[54, 20], [66, 42], [84, 58], [110, 68], [140, 76], [168, 80], [190, 74]];
const at = (y) => {
  const i = Math.max(1, wide.findIndex(([h]) => h >= y));
  const [[a, p], [b, q]] = [wide[i - 1], wide[i]];
  return p + ((q - p) * (y - a)) / (b - a);
};
const rows = Array.from({ length: 13 }, (_, i) => 56 + i * 10.6);
const BONE = fine([[226, 262, 0, 1], [262, 232, 0, 1], [286, 188, 0, 1], [294, 140, 0, 1], [286, 96, 0, 1]], 40);
/** A wing of three rows of feathers to the right; the other one is its mirror. */
const wing = () => {
  const lumps = [];
  const bone = (t) => BONE[Math.round(t * 40)];
  const row = (n, from, to, long, r, z, colour, tip, turn) => {
    for (let i = n - 1; i >= 0; i--) {
      const t = from + ((to - from) * i) / (n - 1);
      const [x, y] = bone(t);
      const a = turn - t * 2.1;
      const l = long * (0.8 + 0.3 * Math.sin(t * 2.6));
      lumps.push(tube([[x, y, z, r * 0.8], [x + Math.cos(a) * l * 0.5, y + Math.sin(a) * l * 0.5, z + 2, r], [x + Math.cos(a + 0.12) * l, y + Math.sin(a + 0.12) * l, z - 2, r * 0.55]], colour, tip, { flat: 0.6 }));
    }
  };
  row(11, 0, 1, 74, 11.5, -40, BLUE, LIGHT, 1.5);
  row(10, 0, 1, 50, 10.5, -26, TURQ, MINT, 1.45);
  row(9, 0, 0.96, 27, 9.5, -14, RED, '#ff8a5a', 1.4);
  lumps.push(tube([0, 0.25, 0.5, 0.75, 1].map((t, i) => [bone(t)[0], bone(t)[1], -4, 12 - i * 1.7]), GOLD, PALE));
  return lumps;
};
const CASE = [[180, 204, -8, 36], [180, 244, -8, 35], [180, 284, -8, 23], [180, 308, -8, 15]];
const caseAt = (y) => (y < 244 ? 35.5 : y < 284 ? 35 - (y - 244) * 0.3 : 23 - (y - 284) * 0.33);
const skull = [ball(176, 118, 0, 50, SKIN), tube([[172, 134, 6, 42], [167, 154, 8, 27]], SKIN, SKIN, { blend: 16 })];
const high = ground(skull);
const parts = {
  wingFar: wing(),
  wingNear: mirror(wing(), CX),
  headdress: rows.slice().reverse().map((y, k) => {
    const i = rows.length - 1 - k, w = at(y);
    return tube([[CX - w, y + 7, -26, 7], [CX - w * 0.5, y - 1, -10, 8], [CX, y - 4, -4, 8.4], [CX + w * 0.5, y - 1, -10, 8], [CX + w, y + 7, -26, 7]], i % 2 ? BLUE : GOLD, i % 2 ? BLUE : GOLD, { blend: 1.5 });
  }),
  body: [
    // a tail of feathers
    ...[-0.75, 0.75, -0.4, 0.4, 0].map((a, i) => tube([[180, 306, -24, 9], [180 + Math.sin(a) * 26, 306 + Math.cos(a) * 22, -22 + i, 10], [180 + Math.sin(a) * 44, 306 + Math.cos(a) * 36, -22 + i, 5]], i < 2 ? BLUE : i < 4 ? TURQ : RED, i < 2 ? LIGHT : i < 4 ? MINT : '#ff8a5a', { flat: 0.6 })),
    tube([[174, 160, -6, 17], [180, 190, -6, 20]], SKIN, SKIN),
    { way: CASE, colour: GOLD, tip: DARK, blend: 6 },
    tube([[177, 172, 6, 18], [180, 198, 8, 26]], SKIN),
    ...Array.from({ length: 8 }, (_, i) => {
      const y = 308 - i * 10.4, r = caseAt(y), bow = r * 0.24;
      return tube([-1, -0.72, 0, 0.72, 1].map((k) => [CX + k * r * 0.98, y + bow * (1 - k * k), -8 + Math.sqrt(1.02 - k * k) * r * 0.98, 5.4]), i % 2 ? GOLD : BLUE, i % 2 ? PALE : LIGHT, { blend: 1, flat: 0.7 });
    }),
    // the broad collar
    ...[[58, 238, RED], [54, 228, TURQ], [48, 217, GOLD], [42, 207, BLUE]].map(([w, y, c], i) => tube([[CX - w, y - 26, 2, 6], [CX - w * 0.6, y - 7, 20 + i * 2, 7], [CX, y, 30 + i * 2, 7.4], [CX + w * 0.6, y - 7, 20 + i * 2, 7], [CX + w, y - 26, 2, 6]], c, c, { blend: 1 })),
  ],
  head: [
    ...skull,
    ball(204, 146, 0, 9, BLUSH, { paint: true, soft: 8 }), ball(133, 146, 0, 6, BLUSH, { paint: true, soft: 6 }),
    ...eye(142, 122, 31, 17, { iris: '#12b8a8', look: [-0.2, 0.1], size: 0.72, ring: KOHL }),
    ...eye(192, 122, 36, 20, { iris: '#12b8a8', look: [-0.2, 0.1], size: 0.72, ring: KOHL }),
    tube(on(high, [[165, 132, 4], [161, 143, 5.4]], 0.2), SKIN, SKIN, { blend: 6 }),
    tube(on(high, [[147, 155.4, 1], [157, 155, 3.4], [163, 157, 3], [170, 155, 3.6], [184, 154, 1]]), LIP, LIP, { blend: 1 }),
    tube(on(high, [[152, 159, 1.6], [165, 163.4, 5], [179, 158.4, 1.6]]), '#e8284c', '#e8284c', { blend: 1 }),
  ],
  eyelids: [...lid(142, 122, 31, 17, TURQ, 0.3, 0.04, KOHL, -1), ...lid(192, 122, 36, 20, TURQ, 0.3, -0.04, KOHL)],
  lid: [],
  band: [
    tube([[128, 106, 22, 5], [142, 88, 40, 7], [176, 78, 48, 8], [210, 88, 40, 7], [226, 108, 20, 5]], GOLD, PALE),
    // the ends of the headdress, over the shoulders
    ...[-1, 1].flatMap((side) => Array.from({ length: 7 }, (_, k) => {
      const i = 6 - k, y = 172 + i * 11, x = side < 0 ? 120 : 236;
      return tube([[x - 9 - (side < 0 ? i : 0), y + 1, 18, 7], [x, y, 22, 7.4], [x + 9 + (side > 0 ? i : 0), y + 1, 18, 7]], i % 2 ? GOLD : BLUE, i % 2 ? GOLD : BLUE, { blend: 1.5 });
    })),
  ],
  cobra: [
    tube([[166, 70, 42, 8], [164, 50, 42, 22], [162, 30, 42, 10]], '#0a8f96', TURQ, { flat: 0.4 }),
    tube([[170, 84, 50, 8], [176, 62, 52, 8], [166, 44, 52, 8], [160, 30, 54, 8]], TURQ, MINT),
    tube([[166, 26, 60, 10], [152, 28, 62, 8]], TURQ, TURQ, { blend: 4 }),
    ...eye(156, 20, 66, 6, { iris: RED, size: 0.7 }),
    ...eye(170, 20, 66, 6.6, { iris: RED, size: 0.7 }),
    tube([[146, 32, 64, 2], [136, 36, 64, 1.6], [128, 33, 64, 0.6]], RED, RED),
  ],
};
parts.cobra = moved(parts.cobra, -2, -14);
for (const name of ['head', 'eyelids', 'band']) parts[name] = turned(parts[name], 178, 180, 0, 1.18);
for (const name of ['headdress', 'head', 'eyelids', 'band', 'cobra']) parts[name] = turned(parts[name], 180, 200, 0, 1.2);
parts.body = turned(parts.body, 180, 200, 0, 1.04);
parts.lid = lids(parts.head, SKIN, KOHL);
export const size = [408, 410];
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { wingFar: [230, 260, 'body'], wingNear: [130, 260, 'body'], headdress: [180, 194, 'head'], body: [180, 210], head: [178, 184, 'body'], lid: [178, 184, 'head'], eyelids: [178, 184, 'head'], band: [180, 184, 'head'], cobra: [166, 44, 'head'] } }, 24, 52);
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { body: [0, -7, 2], wingFar: [0, -4, 22], wingNear: [0, -4, -22], head: [0, -3, 4], cobra: [0, 0, 12] },
  hit: { body: [6, 0, 5], cobra: [0, 0, -24], head: [0, 0, 8], wingFar: [0, 0, -16], wingNear: [0, 0, 16] },
  win: { body: [0, -12], wingFar: [4, -8, 34], wingNear: [-4, -8, -34], head: [0, -6, -5], cobra: [0, -6, -14] },
  die: { wingFar: [0, 0, -35], wingNear: [0, 0, 35], head: [0, 6, 4], cobra: [0, 40, 0, 0.8] },
};
