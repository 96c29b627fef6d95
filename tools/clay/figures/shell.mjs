// "To let", says the sea. "It is not", says who lives in it.
import { eye, lid, line, swimmer, tube } from '../shapes.mjs';

export const palettes = { plain: { shell: '#fff2ea', rose: '#ff9ac0', stripe: '#ff7ab0', lip: '#fff0d0', dark: '#3a0c5a', lid: '#ff6a2c' } };
// whorls: middle, half their length across, height, thickness
const WHORLS = [[42, 34, 3, 14], [56, 52, 12, 18], [76, 74, 22, 24], [102, 102, 36, 33]];
export const layers = (c) => swimmer([
  ...WHORLS.flatMap(([x, y, w, r], i) => [
    tube([[x - w * 0.75, y + w * 0.75, i * 4 - 20, r], [x + w * 0.75, y - w * 0.75, i * 4 - 20, r]], c.rose, c.shell, { flat: 0.9 }),
  ]),
  tube([[108, 168, 0, 64], [144, 138, 0, 68], [170, 160, -2, 56]], c.rose, c.shell, { flat: 0.85 }),
  line([[48, 172, 4], [84, 158, 7], [126, 116, 8], [170, 78, 5]], c.stripe, 1, { soft: 4 }),
  line([[66, 208, 4], [106, 186, 7], [150, 144, 8], [186, 104, 5]], c.stripe, 1, { soft: 4 }),
  tube([[200, 118, 14, 22], [214, 162, 20, 34], [198, 206, 18, 28], [168, 228, 10, 12]], c.lip, c.lip, { blend: 4 }),
  line([[200, 126, 12], [208, 164, 25], [194, 202, 18], [176, 218, 6]], c.dark, 1, { gloss: 0.2 }),
  ...eye(186, 170, 46, 20, { look: [-0.34, 0.1] }), ...eye(220, 162, 44, 18, { look: [-0.34, 0.1] }), ...lid(186, 170, 46, 20, c.lid, 0.32, -0.2), ...lid(220, 162, 44, 18, c.lid, 0.32, 0.24),
], c, c.lid, { stares: 1.2 });
