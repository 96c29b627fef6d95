// The seal: caught in the act, with the fish still in its mouth.
import { ball, eye, GOLD, ground, METAL, moved, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { skin: '#b4c2da', skin2: '#dbe6f4', far: '#7f8eb4', spot: '#7486b0', muzzle: '#ffffff', nose: '#231a3a', iris: '#4a3020', white: '#2a1a2c', rim: '#5c6a94', prey: '#ff8418', prey2: '#ffc23a' },
  gold: { skin: GOLD.main, skin2: GOLD.light, far: GOLD.dark, spot: GOLD.dark, muzzle: GOLD.belly, nose: '#5a2000', iris: '#6a2a00', white: '#3a1400', rim: GOLD.dark, prey: '#2468f0', prey2: '#5cc0ff', ...METAL },
};
export const layers = (c) => {
  const head = [tube([[82, 86, 20, 50], [78, 104, 22, 48]], c.skin2)];
  const on = ground(head);
  const places = [[50, 52, 15, 0.06], [100, 98, 17, 0.02]];
  const eyes = (white, size, face) =>
    places.flatMap(([x, at, r, look]) => eye(x, 84, on(at, 84) - 6, r, { iris: c.iris, white, pupil: 0.7, look: [look, 0], size })).map((l) => ({ ...l, ...face }));
  // white eyes would melt into its white face
  const rims = places.map(([x, at, r]) => ball(x, 84, on(at, 84) - 8, r * 1.34, c.rim, { flat: 0.7, cry: true }));
  return swimmer(moved([
    tube([[222, 130, -14, 14], [212, 96, -14, 15], [194, 70, -16, 6]], c.far, c.skin, { flat: 0.7 }),
    tube([[86, 150, 0, 48], [118, 178, 0, 50], [166, 178, 0, 38], [206, 158, 0, 26], [226, 126, 0, 15]], c.skin),
    tube([[226, 130, 0, 14], [236, 98, 0, 16], [244, 66, -2, 6]], c.skin, c.skin2, { flat: 0.7, blend: 6 }),
    ...[[150, 150, 9], [174, 156, 12], [196, 146, 7], [160, 176, 6]].map(([x, y, r]) => ball(x, y, 0, r, c.spot, { paint: true })),
    tube([[70, 150, 4, 36], [84, 186, 8, 36]], c.skin2, c.skin2, { blend: 12 }),
    tube([[54, 178, 16, 17], [36, 206, 20, 17], [14, 222, 18, 6]], c.skin, c.skin2, { flat: 0.6, blend: 2 }),
    tube([[124, 184, 40, 18], [134, 212, 42, 18], [160, 228, 38, 6]], c.skin, c.skin2, { flat: 0.6, blend: 2 }),
    ...head,
    ball(98, 46, 0, 8, c.spot, { paint: true }), ball(116, 58, 0, 5, c.spot, { paint: true }),
    // the fish across its mouth
    tube([[108, 136, 62, 5], [124, 128, 60, 9], [146, 110, 56, 2]], c.prey, c.prey2, { flat: 0.6 }), tube([[108, 136, 62, 5], [126, 142, 60, 9], [148, 158, 56, 2]], c.prey, c.prey2, { flat: 0.6 }),
    tube([[60, 144, 60, 8], [74, 156, 58, 7], [88, 162, 56, 1.5]], c.prey, c.prey2, { flat: 0.6 }),
    tube([[30, 136, 58, 9], [58, 135, 64, 18], [92, 135, 64, 12], [112, 136, 62, 5]], c.prey, c.prey),
    tube([[82, 124, 0, 3.6], [84, 136, 0, 3.6], [81, 150, 0, 3.6]], c.prey2, c.prey2, { paint: true }),
    ball(40, 132, 74, 7, '#ffffff'), ball(39, 132, 0, 4, '#1a0a2a', { paint: true }),
    ball(58, 116, on(62, 116) - 4, 19, c.muzzle), ball(88, 116, on(86, 116) - 4, 19, c.muzzle),
    ...[[50, 114], [56, 122], [46, 122], [92, 114], [88, 122], [98, 122]].map(([x, y]) => ball(x, y, 0, 1.7, c.nose, { paint: true })),
    tube([[66, 102, on(74, 102) + 4, 7], [80, 102, on(74, 102) + 4, 7]], c.nose, c.nose, { gloss: 1.6 }),
    // they are all dark, until it is hit; then they stay as large and dark as a seal's, within their white
    ...eyes(c.white, 0.9, { smile: true }), ...rims, ...eyes('#fffdf4', 1.4, { cry: true }),
  ], 0, -7), c, c.skin, { stares: 1.25 });
};
