// The rounds of the free gun, and the casings that fall out of it.
import { BRASS, BRONZE, fillBox, fillPath, once, painted, tubeGradient, verticalGradient } from './paint';

export const casingFace = once(() =>
  painted(9, 20, 3, (ctx) => {
    fillBox(ctx, [-1, -1, 11, 22], 3, BRONZE);
    fillBox(ctx, [0.5, 0.5, 8, 19], 2, tubeGradient(ctx, 0, 9, BRASS));
    fillBox(ctx, [0, 15, 9, 4], 1.5, verticalGradient(ctx, 15, 19, '#ffe27a', '#a85c08'));
  }),
);

/** A whole round: the sign of shots that are counted. */
export const roundFace = once(() =>
  painted(13, 30, 3, (ctx) => {
    fillPath(ctx, 'M-1 14 C-1 5 4 -1 6.5 -1 C9 -1 14 5 14 14 Z', BRONZE);
    fillPath(ctx, 'M1 13 C1 6 5 1 6.5 1 C8 1 12 6 12 13 Z', verticalGradient(ctx, 1, 13, '#ffffff', '#ff7a4a'));
    fillBox(ctx, [-1, 12, 15, 19], 3, BRONZE);
    fillBox(ctx, [1, 13, 11, 16], 2, tubeGradient(ctx, 1, 12, BRASS));
  }),
);
