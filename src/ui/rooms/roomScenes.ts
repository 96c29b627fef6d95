// The landscapes on the cards of the rooms.
import { stamp } from '../collage';
import { type Ctx, fillBox, fillCircle, fillEllipse, radialGradient, verticalGradient, wash } from '../paint';
import { bush, crystals, farSchool, fireMountain, mound, pillar, pyramid, sunburst } from '../sea/scenery';

/**
 * A scene paints from back to front inside a box that starts at 0, 0. It does not clip: `ice`, for
 * one, sets crystals at -6 and at width + 6, so whoever calls it has to cut off what runs over the
 * edge.
 */
export type Scene = (ctx: Ctx, width: number, height: number) => void;

/**
 * Opaque over the whole box, so a scene has to call it before anything else; whatever was painted
 * earlier is gone.
 */
const sky = (ctx: Ctx, width: number, height: number, ...colours: string[]) =>
  wash(ctx, [0, 0, width, height], verticalGradient(ctx, 0, height, ...colours));

/** Open water with hills, corals and a far school. */
export const openSea =
  (
    colours: readonly string[],
    hill: readonly [string, string],
    corals: readonly [number, number],
    more?: Scene,
  ): Scene =>
  (ctx, width, height) => {
    sky(ctx, width, height, ...colours);
    sunburst(ctx, [width * 0.62, -30], Math.max(width, height) * 1.15, '255,255,255', 0.42, 15);
    farSchool(ctx, width * 0.12, height * 0.17, 15, Math.min(24, width * 0.07));
    // The extra scenery comes after sky and school but before the hill, so the hill hides the
    // lower ends of whatever stands there. It must not paint a sky of its own.
    more?.(ctx, width, height);
    ctx.fillStyle = verticalGradient(ctx, height * 0.56, height, ...hill);
    ctx.beginPath();
    ctx.moveTo(0, height);
    // The steps run on to width + 4, so the last one reaches the right edge even if the width is
    // no multiple of 4: at 342 it lies at 344. Ending at 340 would leave a sliver of the ridge
    // slanting down to the corner. The last term lifts the ground towards the sides: at 342 by 372
    // the line begins at 267.8 - 41 = 226.8.
    for (let x = 0; x <= width + 4; x += 4) {
      ctx.lineTo(x, height * 0.72 - Math.sin(x / 38) * 14 - Math.sin(x / 13) * 5 - Math.abs(x - width / 2) * 0.24);
    }
    ctx.lineTo(width, height);
    ctx.fill();
    // The corals grow with the card up to 110, which is reached at a width of about 344.
    const size = Math.min(110, width * 0.32);
    stamp(ctx, 'coral', width * 0.1, height * 0.74, size, { hue: corals[0], saturation: 1.2 });
    stamp(ctx, 'coral', width * 0.91, height * 0.73, size * 1.05, { hue: corals[1], saturation: 1.1 });
  };

/** Two rows of bushes, the nearer one darker. */
function thicket(ctx: Ctx, width: number, height: number, light: string, dark: string) {
  // The light bushes come first, so that the dark ones lie over them. Even the size is a part of
  // the width, so a taller card moves the rows apart without making the bushes bigger.
  for (const [x, y, size, colour] of [
    [0.11, 0.53, 0.21, light],
    [0.89, 0.54, 0.22, light],
    [0.02, 0.63, 0.23, dark],
    [0.98, 0.64, 0.24, dark],
    [0.28, 0.67, 0.2, dark],
    [0.73, 0.68, 0.2, dark],
  ] as const) {
    bush(ctx, x * width, y * height, size * width, colour);
  }
}

export const jungle: Scene = (ctx, width, height) => {
  sky(ctx, width, height, '#fff6a8', '#b8ec6a', '#3fb65a', '#0f6a48');
  sunburst(ctx, [width / 2, height * 0.32], height * 0.9, '255,255,225', 0.6);
  // The smaller side decides, so that a slender card is not filled by one palm: at 342 by 372 it
  // is 126, from the height, and the right palm is 1.5 times that, 190.
  const size = Math.min(width * 0.45, height * 0.34);
  stamp(ctx, 'volcano', width * 0.2, height * 0.21, size, { saturation: 0.8, brightness: 1.1, alpha: 0.9 });
  stamp(ctx, 'palm', width * 0.92, height * 0.25, size * 1.5, { turn: 8 });
  stamp(ctx, 'palm', width * 0.04, height * 0.35, size * 1.17, { turn: -10, brightness: 0.8 });
  thicket(ctx, width, height, '#2c9a4c', '#187a40');
};

export const desert: Scene = (ctx, width, height) => {
  sky(ctx, width, height, '#1fb6c8', '#8fe8c8', '#ffe9a0', '#f2a83c');
  sunburst(ctx, [width * 0.7, height * 0.39], Math.max(width, height), '255,255,220', 0.55);
  // The pyramids go before both mounds, which cover their feet. Their size follows the height
  // alone and their place the width, so on a narrower card they move closer together.
  pyramid(ctx, width * 0.19, height * 0.68, height * 0.41);
  pyramid(ctx, width * 0.43, height * 0.71, height * 0.3);
  mound(ctx, width * 0.22, height * 1.06, width * 1.25, height * 0.4, '#f7c65c');
  mound(ctx, width * 0.85, height * 1.09, width * 1.4, height * 0.48, '#f0b044');
};

export const limelight: Scene = (ctx, width, height) => {
  sky(ctx, width, height, '#ff9ae0', '#b04af0', '#5a24b4');
  sunburst(ctx, [width * 0.74, height * 0.45], Math.max(width, height) * 1.1, '255,240,160', 0.6);
};

export const bombs: Scene = (ctx, width, height) => {
  sky(ctx, width, height, '#ffd27a', '#ff8a3c', '#d83a2a', '#5a1024');
  sunburst(ctx, [width * 0.55, height * 0.42], Math.max(width, height), '255,245,190', 0.7, 16);
  fireMountain(ctx, width * 0.2, height * 0.78, height * 0.42);
  fireMountain(ctx, width * 0.86, height * 0.8, height * 0.34);
};

export const energy: Scene = (ctx, width, height) => {
  sky(ctx, width, height, '#5a3ad8', '#3a5af0', '#1fb8f0', '#0a3a9a');
  sunburst(ctx, [width / 2, height * 0.4], Math.max(width, height), '160,255,250', 0.6, 12);
  ctx.strokeStyle = 'rgba(190,255,255,.55)';
  // Wider rings get thinner lines. At 342 by 372 the outermost has half axes of 158 and 125, so it
  // stays within the sides; all are tilted by 0.3 radians.
  for (const [radius, line] of [
    [0.2, 5],
    [0.3, 3],
    [0.42, 2],
  ] as const) {
    ctx.lineWidth = line;
    ctx.beginPath();
    ctx.ellipse(width / 2, height * 0.4, radius * width * 1.1, radius * height * 0.8, -0.3, 0, Math.PI * 2);
    ctx.stroke();
  }
  // The glow comes last, over the rings, and its colour is fully transparent at the radius, so the
  // circle shows no rim.
  const [x, y, radius] = [width / 2, height * 0.4, Math.min(width, height) * 0.5];
  fillCircle(
    ctx,
    x,
    y,
    radius,
    radialGradient(ctx, x, y, 0, radius, 'rgba(255,255,255,.95)', 'rgba(120,240,255,.4)', 'rgba(120,240,255,0)'),
  );
};

export const ice: Scene = (ctx, width, height) => {
  sky(ctx, width, height, '#2a7ae0', '#7accf8', '#e4fbff', '#8ad0f4');
  sunburst(ctx, [width * 0.3, height * 0.16], Math.max(width, height), '255,255,255', 0.55);
  const snow = ['#ffffff', '#cfeefc', '#8ac4ec', '#4a8ad0'];
  pyramid(ctx, width * 0.24, height * 0.7, height * 0.44, snow);
  pyramid(ctx, width * 0.8, height * 0.72, height * 0.5, snow);
  mound(ctx, width * 0.5, height * 1.02, width * 1.7, height * 0.4, '#d8f4ff');
  const splinters = ['#ffffff', '#9fe0fa', '#4a94d8'];
  // Both groups start 6 outside the card and mirror each other's places, so no gap shows at the
  // sides.
  crystals(ctx, [-6, width * 0.3, height * 0.86], height * 0.3, splinters, 4);
  crystals(ctx, [width + 6, width * 0.7, height * 0.86], height * 0.34, splinters, 6);
};

export const war: Scene = (ctx, width, height) => {
  sky(ctx, width, height, '#ffe08a', '#ff9a4a', '#b8402c', '#4a1428');
  sunburst(ctx, [width / 2, height * 0.34], Math.max(width, height), '255,250,200', 0.6);
  stamp(ctx, 'volcano', width * 0.82, height * 0.25, height * 0.34);
  stamp(ctx, 'palm', width * 0.06, height * 0.3, height * 0.42, { turn: -8, brightness: 0.7 });
  thicket(ctx, width, height, '#9a4a24', '#6a2a1c');
};

export const beach: Scene = (ctx, width, height) => {
  sky(ctx, width, height, '#4ac4ff', '#b8f0ff', '#fff6d0', '#ffd98a');
  sunburst(ctx, [width * 0.8, height * 0.12], Math.max(width, height), '255,255,235', 0.6);
  // The gradient ends at 0.7 of the height and the strip at 0.76; below its end a canvas gradient
  // keeps its last colour. The island after it spans 0.43 to 0.53, so it stands across the water's
  // upper edge at 0.46.
  fillBox(
    ctx,
    [0, height * 0.46, width, height * 0.3],
    0,
    verticalGradient(ctx, height * 0.46, height * 0.7, '#1fb0e8', '#7ae8e8'),
  );
  fillEllipse(ctx, width * 0.4, height * 0.48, width * 0.2, height * 0.05, '#5ac46a');
  mound(ctx, width * 0.5, height * 1.04, width * 1.5, height * 0.42, '#ffe4a0');
  stamp(ctx, 'palm', width * 0.9, height * 0.36, height * 0.52, { turn: 8 });
  stamp(ctx, 'shell', width * 0.12, height * 0.68, height * 0.1);
};

/**
 * The one scene here without a sky: by itself it leaves the ground bare. It has the shape of the
 * `more` of `openSea`, whose hill is painted afterwards.
 */
export const temple: Scene = (ctx, width, height) => {
  const stone = ['#ffe9a0', '#c98a3a'];
  for (const [x, high] of [
    [0.1, 0.5],
    [0.26, 0.36],
    [0.92, 0.54],
    [0.76, 0.38],
  ] as const) {
    pillar(ctx, x * width, height * 0.74, high * height, stone);
  }
};
