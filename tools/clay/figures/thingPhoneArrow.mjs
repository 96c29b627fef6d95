// To the home screen: onto the phone.

import { GREEN, lit, pane } from '../shapes/panes.mjs';
import { moved, turned } from '../shapes.mjs';
import { phone } from './thingPhone.mjs';

const arrow = pane([[8, 104], [72, 104], [72, 62], [146, 132], [72, 202], [72, 160], [8, 160]], 9);
export const layers = {
  body: [
    ...moved(turned(phone, 128, 128, 0, 0.96), 36, 0),
    { area: arrow, z: 30, round: 16, sharp: true, ...lit(GREEN) },
  ],
};
