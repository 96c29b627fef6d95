// Books that teach the spirit its arts: to shield, to dispel, to heal.
import { box, cast, slab, THING } from '../panes.mjs';
import { star, turned } from '../shapes.mjs';

export const { size, hidden, joints, poses } = THING;
const heart = [[128, 176], [128, 176], [84, 136], [76, 108], [94, 90], [116, 94], [128, 110], [128, 110], [140, 94], [162, 90], [180, 108], [172, 136]];
const shield = [[128, 82], [128, 82], [174, 96], [174, 96], [170, 142], [128, 180], [128, 180], [86, 142], [82, 96], [82, 96]];
export const palettes = {
  shield: { cover: ['#1e86e0', '#6cc8ff'], side: '#0e4a94', emblem: shield },
  dispel: { cover: ['#7a34d8', '#c08cff'], side: '#451a8c', emblem: star(128, 134, 56, 26).flatMap((at) => [at, at]) },
  healing: { cover: ['#2fae3a', '#9cec62'], side: '#14601e', emblem: heart },
};
export const layers = ({ cover: [main, light], side, emblem }) => ({ body: turned([
  ...slab(box(44, 20, 206, 232, 12), -30, [16, 12], { colour: side }, side),
  ...slab(box(48, 22, 204, 226, 6), -14, [12, 8], { colour: '#fff8e6' }, '#f0dcb4'),
  { area: box(36, 12, 200, 224, 14), sharp: true, z: 0, round: 10, colour: light, tip: main, gloss: 1.4, glow: 0.15 },
  ...cast([
    { area: box(36, 12, 62, 224, 10), sharp: true, z: 5, round: 8 },
    { area: emblem.map(([x, y]) => [x + 4, y - 14]), z: 8, round: 12 },
  ]),
], 128, 128, -6, 0.98) });
