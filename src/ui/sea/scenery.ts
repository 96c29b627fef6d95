// What landscapes are made of, below and above the water: light, leaves, ice, stone and fire.
import { stamp } from '../collage';
import {
  type Ctx,
  fillBox,
  fillCircle,
  fillEllipse,
  fillPath,
  horizontalGradient,
  radialGradient,
  seededRandom,
  verticalGradient,
} from '../paint';

/** Wedges of light around a point; the colour is written "red,green,blue". */
export function sunburst(
  ctx: Ctx,
  [x, y]: readonly [number, number],
  radius: number,
  colour = '255,255,255',
  strength = 0.5,
  count = 14,
) {
  ctx.fillStyle = radialGradient(ctx, x, y, 0, radius, `rgba(${colour},${strength})`, `rgba(${colour},0)`);
  const width = Math.PI / count;
  for (let i = 0; i < count; i++) {
    ctx.beginPath();
    ctx.moveTo(x, y);
    ctx.arc(x, y, radius, i * 2 * width, (i * 2 + 1) * width);
    ctx.fill();
  }
}

/** A round tuft of pointed leaves. */
export function bush(ctx: Ctx, x: number, y: number, size: number, colour: string) {
  fillCircle(ctx, x, y, size * 0.55, colour);
  for (let leaf = 0; leaf <= 8; leaf++) {
    ctx.save();
    ctx.translate(x, y);
    ctx.rotate((Math.PI * leaf) / 8);
    fillPath(ctx, `M0 -12 Q${-size * 0.7} -10 ${-size} 0 Q${-size * 0.7} 10 0 12 Z`, colour);
    ctx.restore();
  }
}

/** Corners of a shape, filled. */
function polygon(ctx: Ctx, points: readonly (readonly [number, number])[], fill: string | CanvasGradient) {
  ctx.fillStyle = fill;
  ctx.beginPath();
  for (const point of points) ctx.lineTo(...point);
  ctx.closePath();
  ctx.fill();
}

const DAYLIGHT = ['#fff0a8', '#f2b24a', '#d98a3a', '#b8642a'] as const;

/** A light and a dark side that meet in a slanting edge: the light side's top and foot, then the dark side's. */
export function pyramid(ctx: Ctx, x: number, foot: number, size: number, colours: readonly string[] = DAYLIGHT) {
  const top = [x, foot - size] as const;
  const middle = [x + size * 0.35, foot] as const;
  const [lightTop, lightFoot, darkTop, darkFoot] = colours;
  polygon(ctx, [top, [x - size * 0.95, foot], middle], verticalGradient(ctx, top[1], foot, lightTop!, lightFoot!));
  polygon(ctx, [top, middle, [x + size * 0.95, foot]], verticalGradient(ctx, top[1], foot, darkTop!, darkFoot!));
}

/** A splinter of ice or crystal that points up, or down with a negative height. */
function crystal(
  ctx: Ctx,
  [x, foot]: readonly [number, number],
  [width, height]: readonly [number, number],
  [light, middle, dark]: readonly string[],
  lean = 0,
) {
  const tip = [x + lean, foot - height] as const;
  const shoulder = foot - height * 0.76;
  const [left, right] = [x - width / 2, x + width / 2];
  const ridge = x - width * 0.12;
  const leftSide = [tip, [left + lean * 0.7, shoulder], [left, foot], [ridge, foot], [ridge + lean * 0.7, shoulder]];
  const rightSide = [tip, [ridge + lean * 0.7, shoulder], [ridge, foot], [right, foot], [right + lean * 0.7, shoulder]];
  const [top, bottom] = height > 0 ? [tip[1], foot] : [foot, tip[1]];
  polygon(ctx, leftSide as never, verticalGradient(ctx, top, bottom, light!, middle!));
  polygon(ctx, rightSide as never, verticalGradient(ctx, top, bottom, middle!, dark!));
  ctx.strokeStyle = 'rgba(255,255,255,.5)';
  ctx.lineWidth = 1.4;
  ctx.beginPath();
  ctx.moveTo(...tip);
  ctx.lineTo(ridge + lean * 0.7, shoulder);
  ctx.lineTo(ridge, foot);
  ctx.stroke();
}

/** Crystals in a row between two places, higher towards the outside edge. */
export function crystals(
  ctx: Ctx,
  [from, to, foot]: readonly [number, number, number],
  height: number,
  colours: readonly string[],
  seed = 2,
) {
  const random = seededRandom(seed);
  const count = Math.round(Math.abs(to - from) / Math.max(14, Math.abs(height) * 0.16));
  for (let i = count; i >= 0; i--) {
    const along = i / count;
    const high = height * (1 - along * 0.72) * (0.6 + random() * 0.5);
    const width = 16 + Math.abs(high) * 0.24;
    crystal(ctx, [from + (to - from) * along, foot], [width, high], colours, (random() - 0.4) * high * 0.3);
  }
}

/** A broken pillar with its capital. */
export function pillar(ctx: Ctx, x: number, foot: number, height: number, [light, dark]: readonly string[], turn = 0) {
  const width = height * 0.2;
  ctx.save();
  ctx.translate(x, foot);
  ctx.rotate(turn);
  const stone = horizontalGradient(ctx, -width / 2, width / 2, { 0: light!, 1: dark! });
  fillBox(ctx, [-width / 2, -height, width, height], 2, stone);
  ctx.globalAlpha = 0.3;
  for (const groove of [-0.26, 0, 0.26]) fillBox(ctx, [width * groove - 1.5, -height, 3, height], 1, dark!);
  ctx.globalAlpha = 1;
  fillBox(ctx, [-width * 0.72, -height - width * 0.3, width * 1.44, width * 0.36], 3, light!);
  fillBox(ctx, [-width * 0.86, -height - width * 0.52, width * 1.72, width * 0.3], 3, stone);
  fillBox(ctx, [-width * 0.75, -width * 0.3, width * 1.5, width * 0.4], 3, stone);
  ctx.restore();
}

/** Roots or vines that hang into the picture from its upper edge. */
export function roots(
  ctx: Ctx,
  [from, to]: readonly [number, number],
  length: number,
  colours: readonly string[],
  seed = 3,
) {
  const random = seededRandom(seed);
  const count = Math.round(Math.abs(to - from) / 15);
  for (let i = 0; i < count; i++) {
    const along = i / count;
    const x = from + (to - from) * along;
    const reach = length * (1 - along * 0.75) * (0.5 + random() * 0.6);
    const bend = (random() - 0.5) * 70;
    ctx.strokeStyle = colours[i % colours.length]!;
    ctx.lineCap = 'round';
    for (let part = 0; part < 3; part++) {
      ctx.lineWidth = 11 - part * 3.4;
      ctx.beginPath();
      ctx.moveTo(x, -8);
      const end = reach * (0.55 + part * 0.22);
      ctx.quadraticCurveTo(x + bend, end * 0.5, x + bend * 0.4 * (part + 1), end);
      ctx.stroke();
    }
    fillLeaf(ctx, x + bend * 0.7, reach * 0.62, 13 + random() * 9, random() * 6, colours[(i + 1) % colours.length]!);
  }
}

function fillLeaf(ctx: Ctx, x: number, y: number, size: number, turn: number, colour: string) {
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(turn);
  fillEllipse(ctx, size * 0.8, 0, size, size * 0.4, colour);
  ctx.restore();
}

/** A mountain with fire in it. */
export function fireMountain(ctx: Ctx, x: number, foot: number, size: number) {
  const top = foot - size;
  fillCircle(
    ctx,
    x,
    top,
    size,
    radialGradient(ctx, x, top, 0, size, 'rgba(255,170,60,.8)', 'rgba(255,90,30,.3)', 'rgba(255,80,20,0)'),
  );
  const slope = `M${x - size} ${foot} Q${x - size * 0.34} ${foot - size * 0.5} ${x - size * 0.2} ${top}
    L${x + size * 0.2} ${top} Q${x + size * 0.34} ${foot - size * 0.5} ${x + size} ${foot} Z`;
  fillPath(ctx, slope, verticalGradient(ctx, top, foot, '#8a3030', '#3a1020'));
  const at = (right: number, down: number) => `${x + right * size} ${top + down * size}`;
  const rivers = `M${at(-0.17, 0)} C${at(-0.16, 0.2)} ${at(-0.3, 0.26)} ${at(-0.27, 0.42)} Q${at(-0.24, 0.5)} ${at(-0.2, 0.4)}
    C${at(-0.2, 0.28)} ${at(-0.07, 0.24)} ${at(-0.06, 0.4)} C${at(-0.05, 0.56)} ${at(0.02, 0.6)} ${at(0, 0.76)} Q${at(0.05, 0.86)} ${at(0.08, 0.72)}
    C${at(0.1, 0.56)} ${at(0.03, 0.44)} ${at(0.07, 0.28)} Q${at(0.14, 0.2)} ${at(0.16, 0.36)} Q${at(0.2, 0.44)} ${at(0.22, 0.32)} Q${at(0.17, 0.16)} ${at(0.17, 0)} Z`;
  fillPath(ctx, rivers, verticalGradient(ctx, top, foot - size * 0.2, '#fff2a0', '#ffa42c', '#f0501c', '#c8281c'));
  fillEllipse(ctx, x, top, size * 0.2, size * 0.045, '#fff2a0');
}

/** A hill that fills the foot of a picture. */
export const mound = (ctx: Ctx, x: number, y: number, width: number, height: number, colour: string) =>
  fillEllipse(ctx, x, y, width / 2, height, colour);

/** A school in the distance. */
export function farSchool(ctx: Ctx, x: number, y: number, count: number, size: number) {
  const random = seededRandom(3);
  for (let i = 0; i < count; i++) {
    const [column, row] = [Math.floor(i / 3), i % 3];
    const down = row * size * 0.84 + random() * 6;
    stamp(ctx, 'fish', x + (column * 1.1 + row * 0.4) * size, y + down, size, { hue: 8, brightness: 1.25, alpha: 0.7 });
  }
}
