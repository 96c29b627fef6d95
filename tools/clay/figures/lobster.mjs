// The lobster: hands up! It has heard of the pot.
import { ball, eye, GOLD, ground, METAL, mirror, moved, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { skin: '#ff5418', skin2: '#ff8a3a', far: '#d0301a', pale: '#ffd08a', mouth: '#6a1018', iris: '#28a0e0' },
  gold: { skin: GOLD.main, skin2: GOLD.light, far: '#d42440', pale: GOLD.belly, mouth: GOLD.ink, iris: '#1488e0', ...METAL },
};
export const layers = (c) => {
  const shell = [tube([[128, 86, 6, 26], [128, 112, 10, 38], [128, 144, 4, 34]], c.skin)];
  const on = ground(shell);
  const half = [
    // feeler, arm, claw, legs, and a leaf of the tail
    tube([[142, 70, 14, 4.5], [150, 38, 12, 4], [164, 20, 10, 3.6], [180, 30, 8, 3.2], [172, 44, 8, 2.6]], c.far, c.skin2),
    tube([[156, 124, -6, 11], [192, 132, -2, 11], [206, 104, 4, 10]], c.far, c.skin),
    tube([[208, 104, 10, 14], [222, 76, 12, 24], [232, 48, 12, 17], [218, 18, 10, 4]], c.skin, c.skin2, { blend: 2 }),
    tube([[202, 88, 14, 13], [192, 62, 14, 12], [196, 34, 12, 3.4]], c.skin, c.skin2, { blend: 2 }),
    ...[[146, 206, 158], [160, 204, 180], [172, 196, 200]].map(([y, x, end], _i) => tube([[150, y, -16, 7], [x - 14, (y + end) / 2 - 6, -16, 7], [x, end, -18, 2.4]], c.far, c.skin2)),
    tube([[136, 216, -8, 9], [156, 232, -8, 13], [170, 240, -10, 7]], c.far, c.skin2, { flat: 0.6 }),
  ];
  return swimmer(moved([
    ...half, ...mirror(half, 128),
    tube([[128, 216, -4, 10], [128, 236, -4, 14]], c.skin, c.skin2, { flat: 0.6 }),
    ...[[210, 17], [194, 22], [176, 27], [156, 31]].map(([y, r], i) => tube([[128 - r * 0.4, y, -6 + i * 3, r * 0.72], [128 + r * 0.4, y, -6 + i * 3, r * 0.72]], i % 2 ? c.skin : c.skin2)),
    ...shell,
    ball(128, 130, on(128, 130) - 5, 12, c.skin, { blend: 3 }), ball(128, 130, 0, 8.5, c.mouth, { paint: true, gloss: 0.3 }),
    tube([[128, 132, on(128, 132) - 7, 17], [128, 140, on(128, 140) - 7, 17]], c.skin, c.skin, { blend: 3, cry: true }), tube([[128, 132, 0, 11], [128, 141, 0, 11]], c.mouth, c.mouth, { paint: true, gloss: 0.3, metal: 0, cry: true }),
    ...eye(105, 92, on(112, 94) - 4, 23, { iris: c.iris, pupil: 0.7, look: [0.1, -0.1], size: 0.56 }),
    ...eye(151, 92, on(144, 94) - 4, 23, { iris: c.iris, pupil: 0.7, look: [-0.1, -0.1], size: 0.56 }),
  ], 0, -4), c, c.skin, { stares: 1.2 });
};
