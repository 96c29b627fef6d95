// The crocodile: it glides along with a snapping jaw and a beating tail, and cannot help grinning.
import { ball, bite, eye, fine, framed, GOLD, ground, lid, lids, METAL, on, paddle, polished, struck, tooth, tube, turned } from '../shapes.mjs';

export const palettes = {
  plain: { skin: '#2fae4e', skin2: '#7fd84a', far: '#1a7a48', belly: '#f4e88a', fold: '#c8a840', seam: '#0c6a3c', plate: '#ffb81c', shine: '#fff08a', mouth: '#7a0c28', tongue: '#ff6a80', iris: '#ffb010', ink: '#10502c' },
  gold: { skin: GOLD.main, skin2: GOLD.light, far: GOLD.dark, belly: GOLD.belly, fold: GOLD.deep, seam: '#0a8a50', plate: '#08b868', shine: '#7affb0', mouth: '#7a0a24', tongue: '#ff6a78', iris: '#1cc066', ink: GOLD.ink, ...METAL },
};

const trunk = [[194, 142, 0, 40], [238, 120, 2, 48], [290, 128, 0, 46], [334, 160, -4, 35]];
const tail = [[326, 152, -4, 38], [362, 186, -6, 30], [404, 196, -8, 24], [442, 170, -10, 18], [452, 126, -10, 12], [432, 92, -10, 3]];

/** A place on a way, seen as its back: at a part of its length, so many radii above its middle. */
const spot = (way, part, up) => {
  const beads = fine(way, 60), i = Math.round(Math.min(1, part) * 60), [x, y, z, r] = beads[i];
  const [[ax, ay], [bx, by]] = [beads[Math.max(0, i - 1)], beads[Math.min(60, i + 1)]], long = Math.hypot(bx - ax, by - ay);
  return [x + ((by - ay) / long) * up * r, y - ((bx - ax) / long) * up * r, z, r];
};

const parts = (c) => {
  /** Thorns along a back, at these parts of it; they lean towards its end. */
  const ridge = (way, places, up = 0.86, z = 0) =>
    places.map((part) => {
      const [x, y, own, r] = spot(way, part, up), [ox, oy] = spot(way, part, up - 1), size = 7 + r * 0.3, height = own + r * 0.4 + z;
      const to = (out, back) => [x + ((x - ox) * out - (y - oy) * back) * (size / r), y + ((y - oy) * out + (x - ox) * back) * (size / r), height];
      return tube([[...to(-0.5, -0.3), size * 0.66], [...to(0.5, 0.1), size * 0.46], [...to(1.5, 0.8), 0.8]], c.plate, c.shine, { facets: 3, gloss: 1.6, glow: 0.2 });
    });
  /** Hide between two parts of a back: rows of so many plates, whose edges lie so many radii above its middle. Between them, it is dark. */
  const hide = (way, from, to, count, edges) => {
    const at = (i, up) => spot(way, from + ((to - from) * i) / count, up);
    const [top, bottom] = [edges[0], edges.at(-1)];
    const ground = Array.from({ length: count * 2 + 1 }, (_, i) => at(i / 2, (top + bottom) / 2)).map(([x, y, , r]) => [x, y, 0, (r * (top - bottom)) / 2]);
    const plate = (i, high, low) => {
      const corners = [at(i + 0.04, high), at(i + 0.96, high), at(i + 0.96, low), at(i + 0.04, low)];
      // without its corners
      const area = corners.flatMap(([x, y], k) => [corners[(k + 3) % 4], corners[(k + 1) % 4]].map(([a, b]) => [x + (a - x) * 0.22, y + (b - y) * 0.22]));
      return { area, dig: -7, round: 9, colour: c.skin, tip: c.skin2 };
    };
    return [tube(ground, c.seam, c.seam, { paint: true }), ...edges.slice(1).flatMap((low, row) => Array.from({ length: count }, (_, i) => plate(i + (row % 2) / 2, edges[row], low)))];
  };
  const body = [
    ...ridge(trunk, [0.2, 0.42, 0.64, 0.86], 0.98, -50),
    tube(trunk, c.skin, c.skin),
    tube([[190, 172, 20, 22], [232, 156, 26, 30], [286, 162, 24, 26], [326, 184, 8, 14]], c.belly, c.belly, { blend: 6 }),
    ...[214, 234, 254, 274, 294].map((x, i) => tube([[x + 2, 134 + i * 3, 0, 1], [x - 4, 160 + i * 2, 0, 2.4], [x + 2, 200, 0, 1]], c.fold, c.fold, { paint: true })),
    ...hide(trunk, 0, 0.96, 5, [0.86, 0.3, -0.26]),
  ];
  /** His grin is the largest part of him. */
  const large = (lumps) => turned(lumps, 186, 134, 4, 1.14);
  const skull = [ball(156, 112, 10, 48, c.skin), tube([[146, 114, 16, 42], [104, 116, 18, 31], [62, 112, 18, 26], [32, 102, 20, 24]], c.skin, c.skin, { blend: 10 })];
  const up = ground(skull);
  const eyes = [[112, 76, 30, 24], [158, 72, 44, 31]];
  const head = large([
    ...skull,
    ...[[44, 80], [22, 84]].flatMap(([x, y]) => [ball(x, y, 28, 10, c.skin, { blend: 6 }), ball(x - 2, y - 1, 0, 4, c.ink, { paint: true })]),
    ...bite(up, [[20, 118, 6.5, 17], [38, 126, 7.5, 23], [57, 132, 6.5, 16], [75, 136, 8, 25], [94, 140, 6.5, 16], [112, 144, 7, 21], [130, 147, 6, 15]], { sunk: 0.2 }),
    tube(on(up, [[14, 110, 5], [40, 120, 8], [76, 129, 8.5], [116, 137, 9], [154, 138, 8], [180, 122, 4]], 0.2), c.skin, c.skin2, { blend: 4 }),
    ...eyes.flatMap(([x, y, z, r]) => [ball(x + 3, y + 4, z - r * 0.6, r * 1.16, c.skin, { blend: 8 }), ...eye(x, y, z, r, { iris: c.iris, size: 0.62, pupil: 0.64, look: [-0.26, 0.14] })]),
    ...eyes.flatMap((it, i) => lid(...it, c.skin2, 0.19, i ? 0.12 : -0.16)),
  ]);
  const jaw = large([
    tube([[160, 146, -4, 26], [136, 168, -4, 22], [94, 180, -4, 20], [50, 180, 0, 18]], c.mouth, c.mouth, { gloss: 0.3 }),
    tube([[158, 156, 10, 14], [112, 170, 12, 13], [78, 174, 14, 11]], c.tongue, c.tongue, { blend: 3 }),
    tube([[194, 142, 26, 16], [150, 180, 30, 17], [96, 196, 30, 16], [48, 192, 30, 16], [32, 182, 28, 13]], c.skin, c.skin2),
    tube([[170, 182, 30, 10], [124, 200, 32, 11], [74, 206, 32, 10], [44, 202, 30, 6]], c.belly, c.belly, { blend: 6 }),
    ...[[34, 170, 6, 17], [52, 178, 6, 14], [70, 182, 6.5, 18], [90, 182, 6, 14], [110, 179, 6.5, 17], [129, 172, 6, 14]].map(([x, y, r, l]) => tooth(x, y, 36, r, x, y - l)),
  ]);
  const made = {
    armFar: paddle([[208, 160, -10, 20], [184, 196, -10, 17], [156, 208, -10, 13]], 2.8, c.far, c.skin),
    legFar: paddle([[306, 164, -14, 24], [326, 204, -14, 18], [352, 216, -14, 13]], 0.3, c.far, c.skin),
    body: [...body, ...ridge(trunk, [0.1, 0.31, 0.53, 0.75])],
    // grows out of the body
    tail: [tube(tail, c.skin, c.skin2), ...hide(tail, 0.06, 0.84, 5, [0.86, 0.1, -0.6]), ...ridge(tail, [0.2, 0.37, 0.54, 0.7, 0.84]), { way: [[316, 144, 0, 38]], fade: true, colour: c.skin }],
    leg: paddle([[304, 152, 26, 30], [338, 190, 34, 21], [374, 204, 34, 15]], 0.2, c.skin, c.skin2),
    arm: paddle([[218, 156, 40, 23], [222, 204, 48, 18], [196, 232, 52, 14]], 2.5, c.skin, c.skin2),
    jaw, head, gasp: struck(head), lid: lids(head, c.skin2, undefined, undefined, 0.5),
  };
  return Object.fromEntries(Object.entries(made).map(([name, lumps]) => [name, polished(lumps, c)]));
};
export const { size, layers, joints } = framed(parts, palettes, { armFar: [208, 160, 'body'], legFar: [306, 164, 'body'], body: [250, 140], tail: [330, 150, 'body'], leg: [304, 152, 'body'], arm: [218, 156, 'body'], head: [190, 134, 'body'], gasp: [190, 134, 'head'], jaw: [180, 146, 'head'], lid: [0, 0, 'head'] });
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { body: [0, 0, 3], head: [0, 0, -5], jaw: [0, 0, -5], tail: [0, 0, -10], arm: [0, 0, 22], armFar: [0, 0, -20], leg: [0, 0, -18], legFar: [0, 0, 18] },
  hit: { body: [0, 0, -4], head: [0, 0, 10], jaw: [0, 0, -18], tail: [0, 0, -14] },
  win: { head: [0, 0, 6], jaw: [0, 0, 14], tail: [0, 0, 14], arm: [0, 0, -20], armFar: [0, 0, 20] },
  die: { body: [0, 0, 10], head: [0, 0, 14], jaw: [0, 0, -22], tail: [0, 0, 24], arm: [0, 0, 36], armFar: [0, 0, -36], leg: [0, 0, -30], legFar: [0, 0, 30] },
};
