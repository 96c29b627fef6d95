// A globe: the language.
import { ball, GOLD, METAL, tube, turned } from '../shapes.mjs';

const land = (area) => ({ area, round: 1, paint: true, colour: '#2fae3a', tip: '#7ad84a', glow: 0.25 });
const arc = (r, fat) => Array.from({ length: 11 }, (_, i) => { const a = -1.75 + (i / 10) * 3.5; return [122 + Math.cos(a) * r, 108 + Math.sin(a) * r, -14, fat]; });
export const layers = {
  body: turned([
    { way: [[70, 236, -20, 16], [128, 230, -10, 20], [186, 236, -20, 16]], colour: GOLD.main, ...METAL },
    tube([[128, 200, -20, 14], [128, 230, -14, 18]], GOLD.main, GOLD.main, METAL),
    ...turned([
      ball(122, 108, 0, 88, '#2a9cf4', { gloss: 1.4, glow: 0.3, flat: 0.8 }),
      land([[60, 44], [104, 26], [136, 40], [124, 66], [104, 78], [96, 100], [70, 90], [48, 74]]),
      land([[92, 112], [124, 116], [140, 138], [124, 166], [106, 190], [96, 160], [82, 134]]),
      land([[160, 52], [204, 60], [224, 100], [204, 126], [186, 158], [170, 130], [150, 108], [152, 76]]),
      tube(arc(102, 13), GOLD.main, GOLD.light, { gloss: 1.6, glow: 0.15 }),
    ], 122, 108, 18),
  ], 128, 256, 0, 0.97),
};
