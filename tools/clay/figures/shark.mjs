// The shark: it smiles before it bites, and shows its golden tooth.
import { eye, GOLD, ground, lid, line, METAL, moved, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  blue: { skin: '#2a78c8', skin2: '#58aef0', far: '#1a4f98', pale: '#eaf4ff', mouth: '#7a0c34', tongue: '#ff5a78', tooth: '#ffffff', special: '#ffc21e', iris: '#ffb010', line: '#123f80' },
  gold: { skin: GOLD.main, skin2: GOLD.light, far: GOLD.dark, pale: GOLD.belly, mouth: GOLD.ink, tongue: '#ff7a2a', tooth: '#fffbe8', special: '#ff3050', iris: '#c04a00', line: GOLD.ink, ...METAL },
};
export const layers = (c) => {
  const body = [tube([[84, 116, 0, 46], [124, 110, 0, 50], [168, 118, 0, 37], [204, 132, 0, 20], [226, 138, 0, 11]], c.skin)];
  const snout = [tube([[104, 108, 4, 47], [54, 100, 14, 32], [20, 96, 14, 15]], c.skin, c.skin2, { blend: 10 })];
  const on = ground([...body, ...snout]);
  const fang = (x, y, long, r, colour = c.tooth, z = 44) => tube([[x, y, z, r], [x - 1, y + long * 0.5, z, r * 0.72], [x - 2, y + long, z, 0.8]], colour, colour, { flat: 0.6 });
  return swimmer(moved([
    tube([[136, 76, -6, 28], [156, 44, -6, 20], [180, 18, -6, 4]], c.skin, c.skin2, { blend: 6, flat: 0.6 }),
    tube([[222, 138, 0, 13], [236, 106, 0, 15], [250, 70, 0, 4]], c.skin, c.skin2, { flat: 0.6, blend: 4 }),
    tube([[222, 138, 0, 13], [232, 162, 0, 12], [246, 186, 0, 4]], c.skin, c.skin2, { flat: 0.6, blend: 4 }),
    ...body,
    tube([[104, 158, 0, 22], [140, 154, 0, 20], [180, 150, 0, 13], [212, 148, 0, 5]], c.pale, c.pale, { paint: true }),
    // jaw, throat, teeth
    tube([[100, 144, 6, 30], [68, 160, 10, 20], [42, 164, 10, 11]], c.pale, c.pale, { blend: 6 }),
    tube([[96, 132, 30, 20], [66, 140, 26, 20], [44, 148, 18, 11]], c.mouth, c.mouth, { flat: 0.4, gloss: 0.3 }),
    tube([[84, 148, 34, 11], [62, 152, 30, 9]], c.tongue, c.tongue, { flat: 0.6 }),
    ...snout,
    tube([[30, 112, 0, 9], [60, 126, 0, 10], [96, 134, 0, 9]], c.pale, c.pale, { paint: true }),
    tube([[110, 140, -34, 20], [92, 180, -36, 17], [88, 210, -38, 4]], c.far, c.far, { flat: 0.6 }),
    ...[[30, 114, 13], [43, 119, 16], [57, 123, 18], [72, 126, 17], [86, 127, 14]].map(([x, y, l], i) => fang(x, y, l, 6.4, i === 2 ? c.special : c.tooth)),
    ...[[46, 166, -12], [60, 168, -14], [75, 166, -14], [90, 160, -12]].map(([x, y, l]) => fang(x, y, l, 5.6, c.tooth, 40)),
    ...[124, 136, 148].map((x, i) => line([[x, 96 + i * 2, 0.7], [x + 5, 112], [x + 1, 128 - i * 2, 0.7]], c.line, 2.6, { gloss: 0.5 })),
    tube([[128, 140, 40, 20], [150, 178, 46, 19], [184, 204, 42, 4]], c.skin2, c.skin, { flat: 0.55 }),
    ...eye(72, 84, on(72, 84) - 4, 16, { iris: c.iris, look: [-0.22, 0.04], pupil: 0.7, size: 0.66 }),
    ...lid(72, 84, on(72, 84) - 4, 16, c.skin, 0.36, -0.4),
  ], 0, 14), c, c.skin, { stares: 1.3 });
};
