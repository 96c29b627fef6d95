// The casings that fall out of the free gun.
import { BRASS, BRONZE, fillBox, once, painted, tubeGradient, verticalGradient } from './paint';

export const casingFace = once(() =>
  painted(9, 20, 3, (ctx) => {
    fillBox(ctx, [-1, -1, 11, 22], 3, BRONZE);
    fillBox(ctx, [0.5, 0.5, 8, 19], 2, tubeGradient(ctx, 0, 9, BRASS));
    fillBox(ctx, [0, 15, 9, 4], 1.5, verticalGradient(ctx, 15, 19, '#ffe27a', '#a85c08'));
  }),
);
