// The dolphin: it leaps because it can, and laughs about it.
import { eye, GOLD, ground, METAL, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { skin: '#5578ff', skin2: '#8fb2ff', far: '#3a50d0', pale: '#eafaff', mouth: '#8a1f4e', tongue: '#ff7a92', iris: '#18a8e0', line: '#0c4a9a' },
  gold: { skin: GOLD.main, skin2: GOLD.light, far: GOLD.dark, pale: GOLD.belly, mouth: '#8a1f4e', tongue: '#ff7a92', iris: '#1488e0', line: GOLD.ink, ...METAL },
};
/** The lower jaw, the dark between it and the beak, and the tongue. */
const mouth = (c, jaw, dark, tongue, face) => [
  { area: dark, z: 0, round: 4, colour: c.mouth, gloss: 0.3, metal: 0, ...face },
  tube(jaw, c.pale, c.pale, { blend: 4, ...face }),
  tube(tongue, c.tongue, c.tongue, { flat: 0.6, metal: 0, ...face }),
];
export const layers = (c) => {
  const body = [tube([[74, 112, 0, 36], [112, 92, 0, 46], [156, 94, 0, 41], [194, 122, 0, 27], [216, 158, 0, 15], [222, 184, 0, 9]], c.skin, c.skin)];
  const on = ground(body);
  return swimmer([
    tube([[134, 62, -8, 22], [158, 34, -8, 17], [186, 22, -8, 4]], c.skin, c.skin2, { blend: 6, flat: 0.7 }),
    tube([[222, 182, -4, 12], [202, 206, -4, 14], [172, 216, -6, 4]], c.skin, c.skin2, { flat: 0.6, blend: 4 }),
    tube([[222, 182, -2, 12], [238, 204, -2, 13], [240, 234, -4, 4]], c.skin, c.skin2, { flat: 0.6, blend: 4 }),
    ...body,
    tube([[70, 112, 14, 28], [42, 124, 14, 15], [14, 130, 14, 9]], c.skin, c.skin2, { blend: 12 }),
    tube([[84, 152, 0, 22], [130, 146, 0, 31], [176, 148, 0, 24], [212, 180, 0, 5]], c.pale, c.pale, { paint: true }),
    // it laughs; when it is hit, its jaw falls, and the dark behind that covers the place where it was
    ...mouth(c, [[84, 146, 4, 17], [56, 165, 6, 10], [37, 170, 6, 6.5]], [[20, 132], [38, 150], [37, 168], [80, 160], [84, 120]], [[70, 149, 4, 8], [50, 156, 4, 7]], { smile: true }),
    ...mouth(c, [[90, 154, 4, 18], [64, 188, 6, 12], [42, 202, 6, 8]], [[18, 130], [25, 166], [38, 202], [84, 180], [88, 120]], [[76, 160, 4, 13], [52, 178, 4, 12]], { cry: true }),
    tube([[98, 128, -30, 14], [84, 164, -34, 13], [90, 194, -38, 4]], c.far, c.far, { flat: 0.6 }),
    tube([[122, 118, 34, 15], [136, 154, 42, 16], [164, 180, 40, 4]], c.skin2, c.skin, { flat: 0.6 }),
    ...eye(82, 97, on(82, 97), 21, { iris: c.iris, look: [-0.22, 0.04], size: 0.74, pupil: 0.7 }),
  ], c, c.skin, { stares: 1.34 });
};
