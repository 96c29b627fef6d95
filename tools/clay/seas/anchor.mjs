// An anchor, half in the sand, with what is left of its chain.
import { ring, tube, turned } from '../shapes.mjs';
export const size = [300, 240];
export const foot = [150, 196];
const IRON = '#6c7488';
const PALE = '#a4aab8';
export const lumps = [
  ...turned([
    tube([[150, 60, 0, 9], [150, 130, 0, 10], [150, 196, 0, 12]], PALE, IRON, { rough: [24, 2, 1.5] }),
    tube([[108, 82, 4, 7], [192, 82, 4, 7]], IRON, PALE),
    { way: [[106, 82, 4, 10]], colour: PALE }, { way: [[194, 82, 4, 10]], colour: PALE },
    { way: ring(150, 42, 0, 15, 5.5), colour: PALE },
    tube([[78, 144, 2, 5], [92, 180, 2, 11], [150, 206, 2, 14], [208, 180, 2, 11], [222, 144, 2, 5]], IRON, PALE, { rough: [24, 2, 1.5] }),
    { area: [[66, 160], [76, 132], [102, 156]], z: 4, round: 6, sharp: true, colour: PALE }, { area: [[234, 160], [224, 132], [198, 156]], z: 4, round: 6, sharp: true, colour: PALE },
  ], 150, 130, 38),
  // its rope
  tube([[222, 64, 4, 4], [244, 84, 4, 4], [236, 120, 4, 4], [262, 148, 4, 4], [250, 180, 4, 4], [284, 204, 4, 4]], '#8f8474', '#b8ab96', { groove: [4, 1] }),
];
export const scale = 0.6;
