// The whale: someone told it a joke, and now it spouts.
import { ball, eye, GOLD, ground, line, METAL, moved, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  blue: { skin: '#2a7af0', skin2: '#54b4ff', far: '#1a4fc0', pale: '#e4f4ff', groove: '#9cc4f0', mouth: '#7a1048', tongue: '#ff7a9a', iris: '#1c63d8', water: '#7fe0ff', water2: '#f0fcff' },
  gold: { skin: GOLD.main, skin2: GOLD.light, far: GOLD.dark, pale: GOLD.belly, groove: GOLD.main, mouth: '#7a1048', tongue: '#ff7a9a', iris: '#1488e0', water: '#38c8ff', water2: '#d8f8ff', ...METAL },
};
export const layers = (c) => {
  const body = [tube([[88, 148, 0, 70], [132, 156, 0, 66], [180, 160, 0, 44], [212, 132, 0, 25], [220, 96, 0, 14]], c.skin)];
  const on = ground(body);
  return swimmer(moved([
    tube([[92, 92, -20, 9], [92, 56, -16, 8], [74, 32, -14, 9], [54, 38, -14, 8], [46, 54, -14, 4]], c.water, c.water2, { glow: 0.35 }),
    tube([[92, 92, -18, 9], [94, 56, -14, 8], [114, 30, -12, 9], [134, 38, -12, 8], [140, 56, -12, 4]], c.water, c.water2, { glow: 0.35 }),
    ball(92, 22, -14, 9, c.water2, { glow: 0.35 }), ball(30, 70, -14, 8, c.water2, { glow: 0.35 }), ball(156, 72, -14, 9, c.water2, { glow: 0.35 }),
    tube([[220, 100, 0, 13], [206, 72, 0, 15], [178, 62, 0, 5]], c.skin, c.skin2, { flat: 0.6, blend: 4 }),
    tube([[220, 100, 2, 13], [236, 76, 0, 14], [250, 50, 0, 4]], c.skin, c.skin2, { flat: 0.6, blend: 4 }),
    ...body,
    tube([[36, 182, 0, 34], [80, 206, 0, 40], [130, 214, 0, 33], [176, 204, 0, 16], [206, 178, 0, 3]], c.pale, c.pale, { paint: true }),
    ...[0, 1, 2, 3].map((i) => line([[40 + i * 4, 196 + i * 7, 0.6], [86 + i * 2, 188 + i * 10], [136 - i * 4, 186 + i * 9, 0.6]], c.groove, 2, { gloss: 0.5 })),
    // laughing
    tube([[33, 150, 0, 4], [50, 163, 0, 13], [78, 163, 0, 14], [104, 142, 0, 4]], c.mouth, c.mouth, { paint: true, gloss: 0.3, smile: true }),
    ball(66, 174, 0, 11, c.tongue, { paint: true, cut: [0.1, 1, 180], smile: true }),
    // until it is hit
    tube([[52, 170, 0, 10], [66, 154, 0, 11], [82, 168, 0, 11], [52, 170, 0, 10]], c.mouth, c.mouth, { paint: true, gloss: 0.3, cry: true }), ball(68, 174, 0, 7, c.tongue, { paint: true, cry: true }),
    tube([[126, 184, 56, 20], [146, 214, 58, 19], [178, 232, 52, 5]], c.skin2, c.skin, { flat: 0.55 }),
    ...eye(94, 122, on(94, 122) - 4, 18, { iris: c.iris, look: [-0.22, 0.04], size: 0.74, pupil: 0.7 }),
  ], -8, 3), c, c.skin);
};
