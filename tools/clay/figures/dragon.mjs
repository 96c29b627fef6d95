// The young dragon: it has found its first pearl, has coiled itself around it, and laughs at whoever wants it.

import { laughing } from '../shapes/dragon.mjs';
import { along, ball, eye, fine, flame, framed, GOLD, ground, lids, METAL, mix, polished, struck, tube, turned } from '../shapes.mjs';

export const palettes = {
  gold: { skin: GOLD.main, light: GOLD.light, belly: GOLD.pale, line: GOLD.deep, horn: GOLD.pale, hornTip: '#fff6c0', mane: '#e42a08', maneTip: '#ffb800', mouth: '#7a0c1c', tongue: '#ff6a5a', iris: '#e83a10', ink: GOLD.ink, pearl: '#ff2a5c', shine: '#ff9ab4', ...METAL },
};

const coil = [[108, 104, 20, 25], [158, 80, 10, 28], [208, 108, 4, 31], [224, 166, 2, 29], [190, 214, 4, 25], [136, 232, 8, 20], [84, 234, 8, 15], [40, 226, 4, 10], [14, 202, 0, 6]];
const beads = along(coil, 1);
/** At a part of its length: place, radius, and direction. */
const place = (t) => { const i = Math.max(1, Math.min(beads.length - 1, Math.round(t * (beads.length - 1)))), [a, b] = [beads[i - 1], beads[i]], d = Math.hypot(b[0] - a[0], b[1] - a[1]) || 1; return [...b.slice(0, 4), (b[0] - a[0]) / d, (b[1] - a[1]) / d]; };
/** On the body: part of its length, and from -1 (back) to 1 (belly) across. */
const at = (t, side, r, up = 0) => { const [x, y, z, R, dx, dy] = place(t); return [x - dy * R * side, y + dx * R * side, z + R * Math.sqrt(Math.max(0, 1 - side * side)) + up, r]; };

/** The coil is a chain, so that a wave can run through it: where each piece begins and ends, and what it hangs on. */
const CHAIN = { body: [0, 0.3], waist: [0.3, 0.48, 'body'], loin: [0.48, 0.66, 'waist'], tail: [0.66, 1, 'loin'] };
/** A piece lies over the end of the one before, and grows out of it along so much of the coil. */
const GROWS = 0.12;
/** Beads along the whole coil: all pieces begin and end at one. */
const STEPS = 50;
/** The fins along its back: where they stand, and how long they are. Each sways by itself, a little later than the coil. */
const FINS = { finA: [0.14, 46], finB: [0.24, 50], finC: [0.34, 50], finD: [0.44, 46], finE: [0.54, 42], finF: [0.64, 36], finG: [0.74, 30], finH: [0.84, 24] };
const SCALES = [[0.26, -0.5], [0.3, -0.2], [0.31, -0.75], [0.47, -0.5], [0.51, -0.2], [0.52, -0.72], [0.67, -0.5], [0.71, -0.18], [0.72, -0.72]];

const parts = (c) => {
  const tuft = (x, y, a, l, bend, r, z) => ({ way: flame(x, y, a, l, bend, r, z), colour: c.mane, tip: c.maneTip, blend: 2 });
  const fin = ([t, size]) => { const [x, y, z, R, dx, dy] = place(t), a = Math.atan2(-dx, dy) + 0.62; return [tuft(x + dy * R * 0.72, y - dx * R * 0.72, a, size, 0.5, size * 0.27, z - 4)]; };
  const piece = ([from, to, on]) => {
    const start = on ? from - GROWS : 0, isOn = ([t]) => t > start && t < to + 0.03;
    const colourAt = (t) => mix(c.skin, c.light, t);
    return [
      tube(fine(coil, STEPS).slice(Math.round(start * STEPS), Math.round(to * STEPS) + 1), colourAt(start), colourAt(to), { metal: c.metal }),
      ...SCALES.filter(isOn).map(([t, side]) => tube([at(t - 0.014, side - 0.14, 0.8), at(t + 0.008, side - 0.08, 2.2), at(t + 0.008, side + 0.08, 2.2), at(t - 0.014, side + 0.14, 0.8)], c.line, c.line, { paint: true })),
      // belly: plates, the front ones over the others
      ...Array.from({ length: 22 }, (_, i) => [0.93 - i * 0.041]).filter(isOn).map(([t]) => { const w = 5 + place(t)[3] * 0.16; return tube([at(t, 0.22, w * 0.55, -w * 0.42), at(t, 0.55, w, -w * 0.42), at(t, 0.88, w * 0.95, -w * 0.2)], c.belly, c.belly, { flat: 0.62 }); }),
      ...(on ? [{ way: [[...place(start).slice(0, 2), 0, 50]], fade: true, colour: c.skin }] : []),
    ];
  };
  const skull = [ball(96, 78, 40, 42, c.skin), tube([[80, 96, 44, 32], [44, 104, 46, 25]], c.skin, c.skin, { blend: 16 }), ball(30, 92, 52, 13, c.skin, { blend: 8 })];
  const high = ground(skull);
  const finger = (x, y, x1, y1) => tube([[x, y, 34, 7], [(x + x1) / 2, (y + y1) / 2 - 2, 42, 7], [x1, y1, 38, 3]], c.skin, c.light, { blend: 2 });
  const face = turned([
    // horns
    tube([[94, 44, 10, 10], [104, 20, 10, 8], [124, 4, 8, 2]], c.horn, c.hornTip),
    ...skull,
    ...laughing(c),
    tube([[40, 112, 62, 5], [40, 126, 64, 0.6]], '#fffaf0', '#ffffff', { metal: 0 }), tube([[80, 112, 66, 5], [79, 125, 66, 0.6]], '#fffaf0', '#ffffff', { metal: 0 }),
    ball(24, 90, 0, 3.6, c.ink, { paint: true, gloss: 0 }),
    ...eye(53, 64, high(53, 64) - 16, 19, { iris: c.iris, look: [-0.1, 0.08], size: 0.68 }),
    ...eye(92, 66, high(92, 66) - 10, 25, { iris: c.iris, look: [-0.24, 0.08], size: 0.68 }),
    tube([[126, 56, 40, 13], [142, 28, 42, 10], [166, 12, 38, 2]], c.horn, c.hornTip, { blend: 4 }),
    tuft(126, 96, 0.3, 46, -0.4, 11, 58),
  ], 116, 96, -3, 1.16);
  const head = face.filter((l) => !l.cry);
  const made = {
    tuft: [[-2.5, 34], [-0.8, 36], [-1.5, 52]].map(([a, l], i) => tuft(14, 208, a, l, i === 2 ? 0.2 : i ? -0.5 : 0.5, 11, -6 + i * 3)),
    ...Object.fromEntries(Object.entries(FINS).map(([name, it]) => [name, fin(it)])),
    pearl: [ball(142, 166, -4, 34, c.pearl, { gloss: 2.2, glow: 0.25, metal: 0 }), ball(130, 154, 0, 12, c.shine, { paint: true, soft: 10, glow: 0.5, metal: 0 }), ball(126, 148, 0, 5, '#ffffff', { paint: true, soft: 2, glow: 1, metal: 0 })],
    ...Object.fromEntries(Object.entries(CHAIN).map(([name, it]) => [name, piece(it)])),
    // the paw on its pearl
    arm: [tube([[192, 96, 14, 18], [190, 130, 32, 14], [166, 146, 36, 11]], c.skin, c.skin, { blend: 12 }), finger(164, 140, 144, 134), finger(162, 148, 140, 148), finger(164, 154, 144, 162), { way: [[192, 88, 0, 38]], fade: true, colour: c.skin }],
    mane: [[-0.75, 62], [0.75, 50], [-0.35, 72], [0.35, 62], [0, 74]].map(([a, l], i) => tuft(116, 84 + a * 22, a, l, a < 0 ? 0.5 : -0.5, 14, 26 + i * 2)),
    head, gasp: struck(face, 1.24), lid: lids(head, c.light, undefined, undefined, 0.5),
  };
  return Object.fromEntries(Object.entries(made).map(([name, lumps]) => [name, polished(lumps, c)]));
};

const joint = (t, on) => [...place(t).slice(0, 2), ...(on ? [on] : [])];
const bearerOf = (t) => Object.keys(CHAIN).find((name) => t < CHAIN[name][1]);
export const { size, layers, joints } = framed(parts, palettes, {
  ...Object.fromEntries(Object.entries(CHAIN).map(([name, [from, , on]]) => [name, on ? joint(from, on) : [170, 96]])),
  ...Object.fromEntries(Object.entries(FINS).map(([name, [t]]) => [name, joint(t, bearerOf(t))])),
  tuft: [14, 206, 'tail'], arm: [192, 96, 'body'], pearl: [166, 146, 'arm'], mane: [112, 92, 'head'], head: [124, 96, 'body'], gasp: [124, 96, 'head'], lid: [124, 96, 'head'],
});
const fins = (degrees) => Object.fromEntries(Object.keys(FINS).map((name) => [name, [0, 0, degrees]]));
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { body: [0, 3, 3], head: [0, 0, -4], waist: [0, 0, 6], loin: [0, 0, 8], tail: [0, 0, 11], arm: [0, 0, 5], ...fins(14) },
  hit: { head: [4, 0, 8], waist: [0, 0, 6], loin: [0, 0, 6], tail: [0, 0, 10], ...fins(-14) },
  win: { head: [0, -4, 8], arm: [0, 0, 8], tail: [0, 0, 14], ...fins(-10) },
  die: { head: [0, 0, 10], waist: [0, 0, -6], loin: [0, 0, -8], tail: [0, 0, -14], arm: [0, 0, 12], ...fins(-16) },
};
