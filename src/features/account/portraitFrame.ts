// The frame around a player's picture, and the ground behind it.
import { fillBox, inner, once, painted, strokeBox, verticalGradient, withShadow } from '#ui/paint';

const FRAMES = {
  plain: ['#fff3b0', '#ffb92e'],
  paid: ['#ffb0f0', '#8a2ae0'],
} as const;

/** The width of a picture for which the frame is drawn; it grows with the picture. */
const FACE = 50;

/** The frame. It lies over the picture and hides its corners. */
export const headFrame = once((kind: keyof typeof FRAMES, width: number) =>
  painted(width, width, (6 * width) / FACE, (ctx) => {
    const [light, dark] = FRAMES[kind];
    ctx.scale(width / FACE, width / FACE);
    if (kind === 'paid')
      withShadow(ctx, 'rgba(255,150,250,.9)', 6, 0, () => strokeBox(ctx, inner(FACE, FACE, 2.5), 12, dark, 5));
    strokeBox(ctx, inner(FACE, FACE, 2.5), 12, verticalGradient(ctx, 0, FACE, light, dark), 5);
    strokeBox(ctx, inner(FACE, FACE, 5), 10, 'rgba(90,42,0,.55)', 1.2);
    if (kind === 'paid') strokeBox(ctx, inner(FACE, FACE, 1), 13.5, '#ffe27a', 2);
  }),
);

export const headGround = once((width: number) =>
  painted(width, width, 0, (ctx) => {
    const radius = (12 * width) / FACE;
    fillBox(ctx, inner(width, width, 2), radius, verticalGradient(ctx, 0, width, '#aee9ff', '#3fa2ea'));
  }),
);
