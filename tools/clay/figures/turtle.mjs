// The turtle: it has all the time in the sea, and knows it.
import { ball, eye, GOLD, ground, lid, line, METAL, swimmer, tube, turned } from '../shapes.mjs';

export const palettes = {
  plain: { skin: '#8fe04a', skin2: '#5cbf3a', pale: '#f2dc6a', shell: '#5a2010', plate: '#c45a24', shine: '#ffa85c', rim: '#ffd24a', iris: '#ff9a10', line: '#1d5a2a', far: '#3f9a3a' },
  gold: { skin: GOLD.light, skin2: GOLD.main, pale: GOLD.belly, shell: '#b00c40', plate: GOLD.main, shine: GOLD.pale, rim: GOLD.belly, iris: '#c81440', line: GOLD.ink, far: GOLD.dark, ...METAL },
};
export const layers = (c) => {
  const dome = [tube([[112, 112, 0, 46], [147, 98, 4, 64], [187, 114, 0, 47]], c.shell)];
  /** Where a place of its shell is seen, in radians right and down from the middle; it turns away from us there. */
  const seen = (right, down) => { const far = Math.hypot(right, down) || 1, out = Math.sin(Math.min(1.5, far)) / far; return [150 + right * out * 92, 100 + down * out * 70]; };
  /** Six-sided plates, raised a little; between them, the shell is dark. */
  const plates = [[0, 0], [-1, 0], [1, 0], [-0.5, -0.866], [0.5, -0.866], [-0.5, 0.866], [0.5, 0.866]].map(([right, down]) => ({
    area: [0, 1, 2, 3, 4, 5].map((i) => seen(right * 0.84 + 0.42 * Math.sin((i * Math.PI) / 3), down * 0.84 + 0.42 * Math.cos((i * Math.PI) / 3))),
    dig: -7, round: 9, colour: c.plate, tip: c.shine,
  }));
  const head = [tube([[58, 112, 24, 33], [54, 118, 24, 32]], c.skin), tube([[44, 130, 26, 24], [34, 130, 24, 19]], c.skin, c.skin, { blend: 12 })];
  const face = ground(head);
  return swimmer([
    tube([[96, 156, -40, 15], [70, 188, -44, 17], [34, 210, -48, 5]], c.far, c.skin2, { flat: 0.6 }),
    tube([[206, 146, -20, 16], [228, 164, -22, 15], [246, 192, -24, 5]], c.skin2, c.skin, { flat: 0.6 }),
    tube([[104, 152, -14, 22], [150, 160, -14, 26], [200, 150, -14, 18]], c.pale),
    tube([[110, 140, 0, 22], [70, 124, 14, 24]], c.skin2, c.skin),
    ...dome,
    ...plates,
    tube([[72, 122, 14, 7], [86, 146, 26, 9], [114, 159, 34, 10.5], [150, 163, 36, 11], [186, 161, 30, 10.5], [216, 146, 18, 9], [232, 120, 4, 6]], c.rim),
    tube([[112, 158, 16, 15], [118, 184, 34, 22], [146, 212, 42, 18], [176, 228, 36, 5]], c.skin2, c.skin, { flat: 0.55 }),
    ...turned([
      ...head,
      line([[18, 134, 0.6], [30, 143], [48, 145], [66, 138], [74, 126, 0.6]], c.line, 2.6, { gloss: 0.5, smile: true }),
      tube([[36, 139, 0, 4.5], [45, 132, 0, 5], [54, 138, 0, 5], [36, 139, 0, 4.5]], c.line, c.line, { paint: true, gloss: 0.4, cry: true }),
      ball(22, 122, 0, 2.2, c.line, { paint: true }),
      ...eye(34, 100, face(34, 100) - 6, 14, { iris: c.iris, look: [-0.22, 0.04], size: 0.74, pupil: 0.7 }),
      ...eye(62, 100, face(62, 100) - 6, 18, { iris: c.iris, look: [-0.22, 0.04], size: 0.74, pupil: 0.7 }),
      ...lid(34, 100, face(34, 100) - 6, 14, c.skin2, 0.44, -0.05),
      ...lid(62, 100, face(62, 100) - 6, 18, c.skin2, 0.44, 0.05),
    ], 74, 122, 0, 1.14),
  ], c, c.skin);
};
