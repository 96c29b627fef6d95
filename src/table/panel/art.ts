// What only the panel is painted with.
import { drawLine, fillBox, once, painted, stretchable, strokeBox } from '../../ui/paint';

const FILL = 'rgba(6,40,92,.62)';
const LINE = 'rgba(140,215,255,.5)';

/** The ground of the skill bar, which goes on below the edge of the field. */
export const barGround = once(() =>
  stretchable([30, 30, 30, 2], 80, 60, 0, (ctx) => {
    fillBox(ctx, [0, 0, 80, 100], 26, FILL);
    strokeBox(ctx, [1, 1, 78, 98], 25, LINE, 2);
  }),
);

/** Stands on the bar; an arrow tells which way the bar will go. */
export const foldFace = once((down: boolean) =>
  painted(84, 36, 0, (ctx) => {
    ctx.translate(16, 14); // a finger needs more room than the tab takes
    fillBox(ctx, [0, 0, 52, 22], [11, 11, 4, 4], '#2f8fe0');
    strokeBox(ctx, [1, 1, 50, 20], [10, 10, 3, 3], 'rgba(190,235,255,.8)', 2);
    drawLine(ctx, down ? 'M19 8 L26 14 L33 8' : 'M19 14 L26 8 L33 14', ['#fff', 3.5]);
  }),
);

/** On the handle of the menu: a cross while it is open, lines while it is closed. */
export const menuFace = once((open: boolean) =>
  painted(26, 22, 0, (ctx) => {
    const path = open ? 'M6 4 L20 18 M20 4 L6 18' : 'M4 4 L22 4 M4 11 L22 11 M4 18 L22 18';
    drawLine(ctx, path, ['#fff', 4]);
  }),
);
