// The ground of the bar that shows the way to the next VIP level.
import { fillBox, inner, once, painted, verticalGradient } from '#ui/paint';

export const roadFace = once((width: number, height: number) =>
  painted(width, height, 2, (ctx) => {
    fillBox(ctx, [0, 0, width, height], 20, '#8fd0ff');
    fillBox(ctx, inner(width, height, 2.5), 17.5, verticalGradient(ctx, 0, height, '#5a4fd8', '#2f63d8', '#1b8fe0'));
  }),
);
