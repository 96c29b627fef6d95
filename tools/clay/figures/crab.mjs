// The crab: half a hand high, and looks for a fight.
import { ball, eye, GOLD, ground, lid, METAL, mirror, moved, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { skin: '#ff2f45', skin2: '#ff6a5a', far: '#c4143c', pale: '#ffd9b0', mouth: '#6a0a28', tooth: '#fffdf0', iris: '#ffb010' },
  gold: { skin: GOLD.main, skin2: GOLD.light, far: GOLD.dark, pale: GOLD.belly, mouth: '#7a0a24', tooth: '#fff8d8', iris: '#d81838', ...METAL },
};
const claw = (c, by) => {
  const at = (x, y, z, r) => [46 + (x - 46) * by, 96 + (y - 96) * by, z, r * by];
  return [
    tube([at(46, 96, 20, 17), at(34, 70, 24, 25), at(30, 46, 24, 17), at(52, 20, 22, 4)], c.skin, c.skin2, { blend: 2 }),
    tube([at(54, 78, 26, 15), at(70, 56, 26, 13), at(62, 30, 24, 3.4)], c.skin, c.skin2, { blend: 2 }),
    ball(...at(46, 50, 30, 3), c.pale, { flat: 0.8 }),
  ];
};
export const layers = (c) => {
  const shell = [tube([[92, 150, 0, 38], [128, 146, 4, 50], [164, 150, 0, 38]], c.skin)];
  const on = ground(shell);
  const legs = [[178, 236, 236], [166, 254, 206], [152, 254, 168]].map(([y, x, end], i) =>
    tube([[172, y, -12 - i * 6, 12], [(172 + x) / 2 + 12, (y + end) / 2 - 16, -8 - i * 6, 11], [x - 6, end, -14 - i * 6, 3]], i % 2 ? c.skin : c.far, c.skin2));
  const arm = [tube([[74, 130, -6, 16], [44, 124, 8, 14], [46, 100, 18, 13]], c.far, c.skin)];
  return swimmer(moved([
    ...legs, ...mirror(legs, 128),
    ...arm, ...mirror(arm, 128),
    tube([[108, 108, -2, 10], [102, 84, 2, 9]], c.skin), tube([[148, 108, -2, 10], [154, 84, 2, 9]], c.skin),
    ...shell,
    tube([[90, 156, 0, 7], [128, 154, 0, 12], [166, 156, 0, 7]], c.mouth, c.mouth, { paint: true, gloss: 0.3, smile: true }),
    tube([[110, 158, 0, 11], [128, 142, 0, 13], [146, 158, 0, 11], [110, 158, 0, 11]], c.mouth, c.mouth, { paint: true, gloss: 0.3, cry: true }),
    ...[[98, 166, 22, 9], [118, 170, 15, 8], [138, 170, 15, 8], [158, 166, 22, 9]].map(([x, y, l, r]) => tube([[x, y, on(x, y) + 1, r], [x, y - l, on(x, y) + 1, r * 0.36]], c.tooth, c.tooth, { flat: 0.6, smile: true })),
    tube([[88, 176, on(88, 176) - 8, 15], [128, 182, on(128, 182) - 9, 20], [168, 176, on(168, 176) - 8, 15]], c.pale, c.pale, { blend: 3 }),
    ...claw(c, 0.92), ...mirror(claw(c, 1.08), 128),
    ...eye(100, 82, 8, 23, { iris: c.iris, pupil: 0.7, look: [0.14, 0.14], size: 0.64 }),
    ...eye(156, 82, 8, 23, { iris: c.iris, pupil: 0.7, look: [-0.14, 0.14], size: 0.64 }),
    ...lid(100, 82, 8, 23, c.skin, 0.32, -0.42), ...lid(156, 82, 8, 23, c.skin, 0.32, 0.42),
  ], 0, 4), c, c.skin);
};
