// The dolphin: it leaps because it can, and laughs about it.
import { eye, GOLD, ground, METAL, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { skin: '#5578ff', skin2: '#8fb2ff', far: '#3a50d0', pale: '#eafaff', mouth: '#8a1f4e', tongue: '#ff7a92', iris: '#18a8e0', line: '#0c4a9a' },
  gold: { skin: GOLD.main, skin2: GOLD.light, far: GOLD.dark, pale: GOLD.belly, mouth: '#8a1f4e', tongue: '#ff7a92', iris: '#1488e0', line: GOLD.ink, ...METAL },
};
export const layers = (c) => {
  const body = [tube([[74, 112, 0, 36], [112, 92, 0, 46], [156, 94, 0, 41], [194, 122, 0, 27], [216, 158, 0, 15], [222, 184, 0, 9]], c.skin, c.skin)];
  const on = ground(body);
  return swimmer([
    tube([[134, 62, -8, 22], [158, 34, -8, 17], [186, 22, -8, 4]], c.skin, c.skin2, { blend: 6, flat: 0.7 }),
    tube([[222, 182, -4, 12], [202, 206, -4, 14], [172, 216, -6, 4]], c.skin, c.skin2, { flat: 0.6, blend: 4 }),
    tube([[222, 182, -2, 12], [238, 204, -2, 13], [240, 234, -4, 4]], c.skin, c.skin2, { flat: 0.6, blend: 4 }),
    ...body,
    tube([[70, 112, 14, 28], [42, 124, 14, 15], [14, 130, 14, 9]], c.skin, c.skin2, { blend: 12 }),
    // the lower jaw hangs open
    tube([[78, 138, 4, 24], [50, 162, 6, 13], [32, 174, 6, 7]], c.pale, c.pale, { blend: 4, smile: true }),
    tube([[78, 132, 18, 17], [52, 146, 16, 13], [34, 156, 10, 6]], c.mouth, c.mouth, { flat: 0.5, gloss: 0.3, smile: true }),
    tube([[70, 148, 22, 9], [48, 159, 18, 7]], c.tongue, c.tongue, { flat: 0.6, smile: true }),
    // and falls down when it is hit
    tube([[78, 140, 4, 24], [60, 174, 6, 14], [50, 194, 6, 8]], c.pale, c.pale, { blend: 4, cry: true }),
    tube([[78, 134, 18, 18], [58, 152, 16, 17], [48, 172, 10, 8]], c.mouth, c.mouth, { flat: 0.5, gloss: 0.3, cry: true }),
    tube([[84, 152, 0, 22], [130, 146, 0, 31], [176, 148, 0, 24], [212, 180, 0, 5]], c.pale, c.pale, { paint: true }),
    tube([[98, 128, -30, 14], [84, 164, -34, 13], [90, 194, -38, 4]], c.far, c.far, { flat: 0.6 }),
    tube([[122, 118, 34, 15], [136, 154, 42, 16], [164, 180, 40, 4]], c.skin2, c.skin, { flat: 0.6 }),
    ...eye(82, 97, on(82, 97), 21, { iris: c.iris, look: [-0.22, 0.04], size: 0.74, pupil: 0.7 }),
  ], c, c.skin, { stares: 1.34 });
};
