// A party popper that goes off: events.
import { ball, GOLD, oval, ring, star, tube, turned } from '../shapes.mjs';

/** A streamer that waves from one place to the other. */
const streamer = (x, y, x1, y1, wave, colour, tip) => {
  const long = Math.hypot(x1 - x, y1 - y);
  return tube(Array.from({ length: 13 }, (_, i) => {
    const [t, out] = [i / 12, (Math.sin((i / 12) * 7.6) * wave) / long];
    return [x + (x1 - x) * t - (y1 - y) * out, y + (y1 - y) * t + (x1 - x) * out, 62, 15];
  }), colour, tip, { glow: 0.3 });
};
const bit = (x, y, r, colour, tip) => ball(x, y, 6, r, colour, { tip, glow: 0.35 });
const stripe = (y, r) => tube([[128 - r, y - 8, 0, 11], [128, y + 10, 0, 12], [128 + r, y - 8, 0, 11]], GOLD.light, GOLD.light, { paint: true, glow: 0.35 });
export const layers = {
  body: [
    // upright; then it leans to the right
    ...turned([
      { spun: { from: [128, 290, 0], to: [128, 128, 0], wide: [[0, 10], [0.04, 16], [1, 72]] }, sharp: true, colour: '#e8202c', tip: '#ff3a34', glow: 0.2 },
      stripe(258, 40), stripe(214, 60), stripe(170, 80),
      { area: oval(128, 128, 70, 26), z: 44, round: 3, colour: '#6a0c24', gloss: 0 },
      { way: ring(128, 128, 50, 66, 12, 0.38), colour: GOLD.main, tip: GOLD.main, gloss: 1.6, glow: 0.2 },
      streamer(98, 130, 84, 34, -15, '#7a34d8', '#b070f8'), streamer(160, 130, 176, 34, 15, '#2fae3a', '#8ae05a'),
    ], 128, 128, 42, 0.93),
    { area: star(190, 66, 46, 24, 1, 0.3), z: 80, round: 18, sharp: true, colour: GOLD.pale, glow: 0.6 },
    bit(64, 52, 18, '#e8202c', '#ff7a5a'), bit(208, 194, 18, '#ffffff', '#ffffff'), bit(112, 22, 14, '#ffffff', '#ffffff'), bit(236, 152, 14, '#e8202c', '#ff7a5a'),
  ],
};
