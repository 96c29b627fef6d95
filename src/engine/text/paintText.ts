// Paints letters: outlines that melt into one another, faces with a gradient, a block below, light from above.
import { DEGREE } from '../geometry';
import { blurredGroup, type Ctx, drawnApart, paintedTexture, RESOLUTION } from '../painting';
import { Picture } from '../picture';
import type { TextBox } from './lines';
import { fontOf, type TextStyle } from './style';

/**
 * Turns a laid-out text into a picture, letter by letter. The lines are flattened into letters
 * that carry their style, their position and their place within the line; from the styles comes a
 * margin wide enough for whatever sticks out. Drawing then goes from back to front: shadow,
 * outlines with their block, faces, gloss. These passes share one helper that moves, turns and
 * scales the canvas for a letter, so a letter's layers stay aligned.
 */
interface Placed {
  text: string;
  style: TextStyle;
  x: number;
  y: number;
  index: number;
  count: number;
}

/** Below the middle of a letter, which centres capitals, digits and Chinese alike. */
const BASELINE = 0.355;

/** Room that strokes, block, shadow and placed letters need around the text. */
function marginOf(styles: Iterable<TextStyle>) {
  let margin = 0;
  for (const { size, strokes = [], depth, shadow, place } of styles) {
    // A stroke is centred on the letter's edge, so just half its width sticks out. With size 40, a
    // stroke of 10, depth 4, blur 3 and drop 2 this gives max(6, 4.8, 8) = 8, plus 9 below: 17, or
    // 31 if the letters are placed.
    const widest = Math.max(6, size * 0.12, ...strokes.map(([, width]) => width / 2 + 3));
    const below = (depth?.[1] ?? 0) + (shadow ? shadow[1] + shadow[2] : 0);
    margin = Math.max(margin, widest + below + (place ? size * 0.35 : 0));
  }
  return Math.ceil(margin);
}

/** A text that has been laid out: the room that it takes, and how it is drawn there. */
export function lettering(box: TextBox) {
  const letters = placed(box);
  const margin = marginOf(new Set(letters.map((letter) => letter.style)));
  // A text without letters has no margin either; the 1 keeps its painting from having no size.
  const width = Math.max(1, box.width) + margin * 2;
  const height = Math.max(1, box.height) + margin * 2;
  const draw = (ctx: Ctx) => {
    ctx.translate(margin, margin);
    drawLetters(ctx, letters, width, height, margin);
  };
  return { margin, width, height, draw };
}

export function paintText(box: TextBox): Picture {
  const { margin, width, height, draw } = lettering(box);
  const texture = paintedTexture(width, height, draw, RESOLUTION, false);
  // the painting has whole pixels, the text has not
  return new Picture(texture, margin + (texture.width - width) / 2);
}

function placed({ lines }: TextBox): Placed[] {
  const letters: Placed[] = [];
  let top = 0;
  for (const line of lines) {
    const height = lines.length === 1 ? line.size : line.height;
    line.letters.forEach(({ text, style, x }, index) => {
      letters.push({ text, style, x, y: top + height / 2, index, count: line.letters.length });
    });
    top += height;
  }
  return letters;
}

function drawLetters(ctx: Ctx, letters: readonly Placed[], width: number, height: number, margin: number) {
  // One shadow serves all letters: the first style that has one decides.
  const shadow = letters.find(({ style }) => style.shadow)?.style.shadow;
  if (shadow) {
    ctx.save();
    // Takes back the shift by the margin, because the blurred group covers the whole painting from
    // its corner; inside, the shift is made again.
    ctx.translate(-margin, -margin);
    blurredGroup(ctx, width, height, shadow[1] / RESOLUTION, (on) => {
      on.translate(margin, margin);
      drawShadows(on, letters, shadow);
    });
    ctx.restore();
  }
  drawOutlines(ctx, letters);
  if (!letters.some(({ style }) => style.gloss)) return drawFaces(ctx, letters);
  // light falls on the letters only, so that they are painted apart
  const shine = (on: Ctx) => {
    on.translate(margin, margin);
    drawFaces(on, letters);
    drawGloss(on, letters);
  };
  drawnApart(width, height, RESOLUTION, shine, (canvas) => {
    ctx.drawImage(canvas, -margin, -margin, canvas.width / RESOLUTION, canvas.height / RESOLUTION);
  });
}

/** Brings the brush to each letter in turn. */
function each(
  ctx: Ctx,
  letters: readonly Placed[],
  draw: (letter: string, style: TextStyle, baseline: number) => void,
) {
  ctx.textAlign = 'center';
  ctx.lineJoin = ctx.lineCap = 'round';
  for (const { text, style, x, y, index, count } of letters) {
    const place = style.place?.(index, count);
    ctx.save();
    ctx.font = fontOf(style);
    // Moving comes before turning and scaling, and the text is centred, so a letter turns about
    // its own middle on the line.
    ctx.translate(x + (place?.x ?? 0), y + (place?.y ?? 0));
    // A canvas turns clockwise for positive angles; the minus makes them counterclockwise.
    if (place?.angle) ctx.rotate(-place.angle * DEGREE);
    if (place?.scale) ctx.scale(place.scale, place.scale);
    draw(text, style, style.size * BASELINE);
    ctx.restore();
  }
}

function drawShadows(ctx: Ctx, letters: readonly Placed[], [colour, , drop]: NonNullable<TextStyle['shadow']>) {
  each(ctx, letters, (letter, { strokes, depth }, baseline) => {
    const y = baseline + drop + (depth?.[1] ?? 0);
    ctx.strokeStyle = ctx.fillStyle = colour;
    // A canvas ignores a line width of 0 and would keep the former one, hence the tiny width for
    // letters without strokes.
    ctx.lineWidth = strokes?.[0]?.[1] ?? 0.01;
    ctx.strokeText(letter, 0, y);
    ctx.fillText(letter, 0, y);
  });
}

/** Every stroke goes round all letters before the next begins, so that neighbours melt into one outline. */
function drawOutlines(ctx: Ctx, letters: readonly Placed[]) {
  // The 0 stands in when there are no letters, where the maximum would be minus infinity.
  const rounds = Math.max(0, ...letters.map(({ style }) => style.strokes?.length ?? 0));
  for (let round = 0; round < rounds; round++) {
    each(ctx, letters, (letter, { strokes, depth }, baseline) => {
      const stroke = strokes?.[round];
      if (!stroke) return;
      ctx.lineWidth = stroke[1];
      if (round === 0 && depth) {
        ctx.strokeStyle = depth[0];
        // Builds the block from its foot upwards: depth 3 strokes at 3, 2 and 1 below, then the
        // outline itself covers the top.
        for (let below = depth[1]; below > 0; below--) ctx.strokeText(letter, 0, baseline + below);
      }
      ctx.strokeStyle = stroke[0];
      ctx.strokeText(letter, 0, baseline);
    });
  }
}

function drawFaces(ctx: Ctx, letters: readonly Placed[]) {
  each(ctx, letters, (letter, { size, fill = ['#fff'], bold }, baseline) => {
    // A single colour must not reach the gradient, whose stops divide by the number of colours
    // less one.
    ctx.fillStyle = ctx.strokeStyle = fill.length > 1 ? fillOf(ctx, size, baseline, fill) : fill[0]!;
    ctx.fillText(letter, 0, baseline);
    if (!bold) return;
    ctx.lineWidth = bold;
    ctx.strokeText(letter, 0, baseline);
  });
}

function drawGloss(ctx: Ctx, letters: readonly Placed[]) {
  // Paints only where something is painted already, which is why the faces need a canvas of their
  // own: on the shared one, outlines and shadow would shine too.
  ctx.globalCompositeOperation = 'source-atop';
  each(ctx, letters, (_, { size, gloss = 0 }, baseline) => {
    ctx.fillStyle = `rgba(255,255,255,${gloss})`;
    ctx.beginPath();
    // At size 50 the ellipse reaches from 59 down to 19 above the baseline.
    ctx.ellipse(0, baseline - size * 0.78, size * 0.9, size * 0.4, 0, 0, Math.PI * 2);
    ctx.fill();
  });
}

function fillOf(ctx: Ctx, size: number, baseline: number, colours: readonly string[]) {
  const gradient = ctx.createLinearGradient(0, baseline - size * 0.78, 0, baseline + size * 0.06);
  // Three colours stop at 0, 0.5 and 1.
  colours.forEach((colour, i) => gradient.addColorStop(i / (colours.length - 1), colour));
  return gradient;
}
