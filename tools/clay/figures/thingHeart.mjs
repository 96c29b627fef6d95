// A heart with a ribbon: follow us.
import { ball, GOLD, tube, turned } from '../shapes.mjs';

const RIBBON = { gloss: 1.4, glow: 0.25 };
export const layers = {
  body: turned([
    { area: [[128, 58], [128, 58], [98, 26], [52, 22], [14, 54], [12, 110], [58, 178], [128, 242], [128, 242], [198, 178], [244, 110], [242, 54], [204, 22], [158, 26]], z: 0, round: 56, colour: '#e8202c', tip: '#f0303a', gloss: 1.6, glow: 0.15 },
    // the ribbon around it, and its bow
    tube([[56, 196, -4, 14], [82, 168, 40, 14], [120, 128, 58, 14], [178, 78, 58, 14]], GOLD.main, GOLD.main, { ...RIBBON, flat: 0.6 }),
    ...[[-2.5, 0.5], [-0.5, -0.5]].map(([a, bend]) => tube([[178, 78, 60, 9], [178 + Math.cos(a - bend) * 34, 78 + Math.sin(a - bend) * 34, 64, 22], [178 + Math.cos(a) * 54, 78 + Math.sin(a) * 54, 64, 26]], GOLD.main, GOLD.light, { ...RIBBON, flat: 0.8 })),
    ...[1, 2.1].map((a) => tube([[178, 78, 56, 12], [178 + Math.cos(a) * 40, 78 + Math.sin(a) * 40, 56, 16], [178 + Math.cos(a) * 72, 78 + Math.sin(a) * 72, 50, 18]], GOLD.main, GOLD.light, { ...RIBBON, flat: 0.6 })),
    ball(178, 78, 76, 19, GOLD.dark, RIBBON),
  ], 128, 128, -7, 0.97),
};
