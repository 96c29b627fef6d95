// Pictures that only the panel uses.
import {
  clippedToBox,
  drawLine,
  fillBox,
  fillEllipse,
  inner,
  once,
  painted,
  strokeBox,
  verticalGradient,
  wash,
  withShadow,
} from '#ui/paint';
import { SHADOW } from '#ui/surfaces';

// ── tiles ──

/** Width and height of a tile. */
export const TILE = [66, 68] as const;
/** Width of its white rim. */
const RIM = 2.5;
/** Height of the dark lower part of a tile, which has room for one number, with the rim below it. */
export const FOOT = 22 + RIM;
/** Radius of its corners. */
export const CORNER = 16;

/** Blue for skills, orange for explosives, gold for what the monthly card gives. */
const TILE_COLOURS = {
  blue: ['#7ad6ff', '#2b8be8', '#1259b8'],
  orange: ['#ffb478', '#f4752e', '#c9400f'],
  gold: ['#fff0a0', '#ffc22e', '#e0860c'],
} as const;

export type TileColour = keyof typeof TILE_COLOURS;

export const tileFace = once((colour: TileColour) =>
  painted(...TILE, 10, (ctx) => {
    const [width, height] = TILE;
    withShadow(ctx, SHADOW, 7, 3, () => fillBox(ctx, [0, 0, width, height], CORNER, '#fff'));
    clippedToBox(ctx, inner(width, height, RIM), CORNER - RIM, () => {
      wash(ctx, [0, 0, width, height], verticalGradient(ctx, 0, height - FOOT, ...TILE_COLOURS[colour]));
      fillEllipse(ctx, width / 2, 8, width * 0.42, 11, 'rgba(255,255,255,.28)');
      wash(ctx, [0, height - FOOT, width, FOOT], '#0a234f');
    });
  }),
);

/** The dark lower part alone. It covers the number of a tile that can't be used; red, it stands below a price that is too high. */
export const footFace = once((colour = '#0a234f') =>
  painted(TILE[0], FOOT, 0, (ctx) => {
    const corner = CORNER - RIM;
    fillBox(ctx, [RIM, 0, TILE[0] - RIM * 2, FOOT - RIM], [0, 0, corner, corner], colour);
  }),
);

/** Its rim alone, to lie over what is drawn up to the edge. */
export const tileEdge = once((colour: string) =>
  painted(...TILE, 0, (ctx) => strokeBox(ctx, inner(...TILE, RIM / 2), CORNER - RIM / 2, colour, RIM)),
);

/** A bright line around a tile, over its white rim. */
export const tileRim = once((colour: string) =>
  painted(...TILE, 18, (ctx) => {
    const line = () => strokeBox(ctx, inner(...TILE, 1), CORNER - 1, colour, 5);
    for (const blur of [14, 7]) withShadow(ctx, colour, blur, 0, line);
  }),
);

// ── handles ──

/** The fold button of the bar; its arrow shows the direction. */
export const foldFace = once((down: boolean) =>
  painted(32, 50, 6, (ctx) => {
    withShadow(ctx, SHADOW, 5, 2, () => fillBox(ctx, [0, 0, 32, 50], 13, '#0c2a5c'));
    strokeBox(ctx, inner(32, 50, 1), 12, 'rgba(200,236,255,.85)', 2);
    drawLine(ctx, down ? 'M9 21 L16 29 L23 21' : 'M9 29 L16 21 L23 29', ['#fff', 4.5]);
  }),
);

/** An arrow on the tile of the warheads, whose panel opens above. */
export const upwards = once(() => painted(24, 14, 0, (ctx) => drawLine(ctx, 'M4 11 L12 4 L20 11', ['#fff', 4])));

/** Two arrows in a circle, for automatic fire. */
export const roundArrows = once(() =>
  painted(42, 42, 0, (ctx) => {
    ctx.scale(0.9, 0.9);
    for (const turn of [0, Math.PI]) {
      ctx.save();
      ctx.translate(23, 23);
      ctx.rotate(turn);
      const arrow = 'M-18 -5 A18.7 18.7 0 0 1 13 -13.4 M14.5 -20 L13.6 -12.4 L6 -12.8';
      drawLine(ctx, arrow, ['#0c2a5c', 7], ['#fff', 3.6]);
      ctx.restore();
    }
  }),
);

/** Picture of the menu's handle: a cross if open, three lines if closed. */
export const menuFace = once((open: boolean) =>
  painted(32, 28, 0, (ctx) => {
    const path = open ? 'M8 6 L24 22 M24 6 L8 22' : 'M5 5 L27 5 M5 14 L27 14 M5 23 L27 23';
    drawLine(ctx, path, ['#fff', 5]);
  }),
);
