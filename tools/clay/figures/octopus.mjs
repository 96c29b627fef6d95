// The octopus: everything astonishes it, and it wants to hug it all.
import { ball, eye, GOLD, ground, METAL, moved, swimmer, tentacle, tube, wind } from '../shapes.mjs';

export const palettes = {
  plain: { skin: '#ff8a1c', arm: '#ff5a4a', tip: '#ff3f8e', far: '#d42a6a', cup: '#ffd9a0', spot: '#ffb347', mouth: '#7a1038', iris: '#18a8c8' },
  gold: { skin: GOLD.main, arm: GOLD.main, tip: GOLD.light, far: GOLD.dark, cup: '#2ee0d0', spot: '#20c8c0', mouth: GOLD.ink, iris: '#0898a8', ...METAL },
};
export const layers = (c) => {
  const head = [tube([[128, 80, 0, 60], [128, 122, 6, 52], [128, 152, 6, 40]], c.skin, c.arm)];
  const on = ground(head);
  const arm = (side, x, y, angle, long, r, a, b, z, far) =>
    tentacle(wind(128 + side * x, y, side > 0 ? angle : Math.PI - angle, long, r, (t) => side * (a + b * t ** 3), { z, rise: 6, end: 0.24, steps: 16, fat: 0.9 }), far ? c.far : c.arm, c.tip, c.cup, side, 0.5);
  const both = (...how) => [...arm(1, ...how), ...arm(-1, ...how)];
  return swimmer(moved([
    ...both(20, 168, 0.9, 90, 18, 0.2, -9, -36, true),
    ...both(34, 160, 0.3, 120, 19, -1.6, -7, -14),
    ...head,
    ball(128 - 34, 52, 60, 9, c.spot, { paint: true }), ball(128 + 30, 44, 60, 12, c.spot, { paint: true }), ball(128 + 46, 66, 60, 6, c.spot, { paint: true }),
    ...both(26, 172, 0.7, 104, 20, 0.3, -11, 6),
    ...both(10, 178, 1.35, 78, 18, 0.3, -10, 18),
    ball(128, 150, on(128, 150) - 4, 13, c.arm, { blend: 3 }), ball(128, 150, 0, 8, c.mouth, { paint: true, gloss: 0.3 }),
    tube([[128, 154, on(128, 154) - 6, 18], [128, 162, on(128, 160) - 6, 18]], c.arm, c.arm, { blend: 3, cry: true }), tube([[128, 153, 0, 11], [128, 163, 0, 12]], c.mouth, c.mouth, { paint: true, gloss: 0.3, metal: 0, cry: true }),
    ...eye(96, 112, on(96, 112) - 4, 26, { iris: c.iris, pupil: 0.7, look: [0.12, -0.04], size: 0.66 }),
    ...eye(160, 112, on(160, 112) - 4, 26, { iris: c.iris, pupil: 0.7, look: [-0.12, -0.04], size: 0.66 }),
  ], 0, -4), c, c.skin, { stares: 1.2 });
};
