// The crocodile, from above: it swims stretched out, with beating tail and paddling legs, and cannot help grinning.
import { ball, eye, fine, framed, GOLD, ground, lid, lids, METAL, polished, struck, tube, turned } from '../shapes.mjs';

export const palettes = {
  plain: { skin: '#2fae4e', skin2: '#7fd84a', far: '#1a7a48', plate: '#ffd23a', tooth: '#fffdf0', iris: '#ffb010', nose: '#10502c' },
  gold: { skin: GOLD.main, skin2: GOLD.light, far: GOLD.dark, plate: '#12b460', tooth: '#fffbe8', iris: '#12a050', nose: GOLD.ink, ...METAL },
};

const trunk = [[112, 176, 0, 27], [146, 174, 2, 35], [190, 174, 2, 37], [228, 175, 0, 31], [244, 175, -2, 27]];
const tail = [[232, 175, -2, 30], [270, 175, -4, 21], [314, 175, -6, 14], [356, 175, -8, 8], [384, 175, -10, 3]];
/** Where the legs turn, and where thighs and feet point. */
const HIPS = { armFar: [142, 150, -1.95, -2.45], arm: [142, 198, 1.95, 2.45], legFar: [216, 152, -1.2, -0.6], leg: [216, 198, 1.2, 0.6] };

const parts = (c) => {
  /** Rows of plates, three abreast where there is room. */
  const plates = (places) =>
    places.flatMap(([x, y, z, r]) => (r > 17 ? [-0.5, 0, 0.5] : [0]).map((s) => ball(x, y + r * s, z + r * Math.sqrt(1 - s * s) - 1, r * 0.2 + 2, c.plate)));
  const paddle = ([x, y, a, b]) => {
    const [kx, ky] = [x + Math.cos(a) * 34, y + Math.sin(a) * 34], [fx, fy] = [kx + Math.cos(b) * 20, ky + Math.sin(b) * 20];
    return [tube([[x, y, -10, 16], [kx, ky, -8, 13], [fx, fy, -10, 12]], c.far, c.skin), ...[-0.6, 0, 0.6].map((t) => tube([[fx, fy, -8, 7], [fx + Math.cos(b + t) * 19, fy + Math.sin(b + t) * 19, -10, 4]], c.skin, c.skin2))];
  };
  const skull = [tube([[116, 176, 2, 30], [88, 182, 12, 36]], c.skin, c.skin, { blend: 12 }), tube([[90, 182, 10, 31], [54, 198, 10, 24], [30, 206, 12, 22]], c.skin, c.skin2, { blend: 10 })];
  const on = ground(skull);
  const eyes = [[80, 160, on(84, 168) - 6, 18], [94, 200, on(92, 194) - 6, 18]];
  const head = turned([
    ...[[20, 188], [36, 180], [52, 173], [32, 227], [50, 223], [68, 216]].map(([x, y], i) => tube([[x, y, 6, 8], [x - 3, y + (i < 3 ? -12 : 12), 4, 1.6]], c.tooth)),
    ...skull,
    ...[[22, 196], [26, 213]].flatMap(([x, y]) => [ball(x, y, on(x, y) - 3, 6.5, c.skin2, { blend: 3 }), ball(x - 1, y, 0, 3.2, c.nose, { paint: true })]),
    ...eyes.flatMap((at, i) => [...eye(...at, { iris: c.iris, look: [-0.22, 0.04], size: 0.74, pupil: 0.7 }), ...lid(...at, c.skin2, 0.34, i ? 0.1 : -0.1)]),
  ], 116, 176, 17);
  const made = {
    ...Object.fromEntries(Object.entries(HIPS).map(([name, hip]) => [name, paddle(hip)])),
    body: [tube(trunk, c.skin), ...plates(fine(trunk, 6).slice(2, 6))],
    // grows out of the body
    tail: [tube(tail, c.skin, c.skin2), { way: [[226, 175, 0, 32]], fade: true, colour: c.skin }, ...plates(fine(tail, 10).slice(1))],
    head,
    gasp: struck(head),
    lid: lids(head, c.skin2, undefined, undefined, 0.5),
  };
  return Object.fromEntries(Object.entries(made).map(([name, lumps]) => [name, polished(lumps, c)]));
};
const hips = Object.fromEntries(Object.entries(HIPS).map(([name, [x, y]]) => [name, [x, y, 'body']]));
export const { size, layers, joints } = framed(parts, palettes, { ...hips, tail: [236, 175, 'body'], body: [180, 175], head: [118, 176, 'body'], gasp: [118, 176, 'head'], lid: [0, 0, 'head'] });
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { body: [0, 0, 3], head: [0, 0, -7], tail: [0, 0, -12], arm: [0, 0, 26], armFar: [0, 0, 26], leg: [0, 0, -24], legFar: [0, 0, -24] },
  hit: { body: [0, 0, -4], head: [0, 0, 12], tail: [0, 0, -16] },
  win: { head: [0, 0, 8], tail: [0, 0, 14], arm: [0, 0, -20], armFar: [0, 0, 20] },
  die: { body: [0, 0, 10], head: [0, 0, 14], tail: [0, 0, 26], arm: [0, 0, 36], armFar: [0, 0, -36], leg: [0, 0, -30], legFar: [0, 0, 30] },
};
