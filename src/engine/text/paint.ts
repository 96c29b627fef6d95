// Paints letters: outlines that melt into one another, faces with a gradient, a block below, light from above.
import { CanvasSource, Texture, TextureSource } from 'pixi.js';
import { DEGREE } from '../geometry';
import { blurredGroup, type Ctx, canvasOf, Picture, RESOLUTION } from '../picture';
import { inBrowser } from '../platform';
import type { TextBox } from './layout';
import { fontOf, type TextStyle } from './style';

/**
 * A letter with its middle at `x`, `y`, measured from the corner of the text box without the
 * margin. `index` and `count` are those of its own line, so `place` starts afresh in each line.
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
export function marginOf(styles: Iterable<TextStyle>) {
  let margin = 0;
  for (const { size, strokes = [], depth, shadow, place } of styles) {
    // A stroke is centred on the letter's edge, so only half its width sticks out. Size 40 with a
    // stroke of 10, a block of 4 and a shadow of blur 6 and drop 3 needs 8 + 4 + 9 = 21.
    const widest = Math.max(6, size * 0.12, ...strokes.map(([, width]) => width / 2 + 3));
    const below = (depth?.[1] ?? 0) + (shadow ? shadow[1] + shadow[2] : 0);
    margin = Math.max(margin, widest + below + (place ? size * 0.35 : 0));
  }
  return Math.ceil(margin);
}

export function paintText(box: TextBox): Picture {
  const letters = placed(box);
  const margin = marginOf(new Set(letters.map((letter) => letter.style)));
  const width = Math.max(1, box.width) + margin * 2;
  const height = Math.max(1, box.height) + margin * 2;
  // Without a browser nothing is drawn, but the picture still gets its size and margin.
  if (!inBrowser) return new Picture(new Texture({ source: new TextureSource({ width, height }) }), margin);
  const canvas = canvasOf(width, height, RESOLUTION, (ctx) => {
    ctx.translate(margin, margin);
    drawLetters(ctx, letters, width, height, margin);
  });
  // the canvas has whole pixels, the text has not: the texture covers exactly what was asked for
  const source = new CanvasSource({ resource: canvas, resolution: RESOLUTION });
  // Half of what rounding added goes to the margin, so that the text's width and two margins make
  // up the source's width: for 120 asked and 120.5 got, a margin of 10 becomes 10.25.
  return new Picture(new Texture({ source }), margin + (source.width - width) / 2);
}

function placed({ lines }: TextBox): Placed[] {
  const letters: Placed[] = [];
  let top = 0;
  for (const line of lines) {
    // The same choice as in `layOut`, or a single line would not stand in the middle of its box.
    const height = lines.length === 1 ? line.size : line.height;
    line.letters.forEach(({ text, style, x }, index) => {
      letters.push({ text, style, x, y: top + height / 2, index, count: line.letters.length });
    });
    top += height;
  }
  return letters;
}

function drawLetters(ctx: Ctx, letters: readonly Placed[], width: number, height: number, margin: number) {
  // Runs once for each layer and asks `place` anew each time, so `place` must give the same answer
  // for the same letter, or outline and face would come apart. Moving comes before turning and
  // scaling, which therefore happen about the letter's own middle.
  const each = (on: Ctx, draw: (letter: string, style: TextStyle, baseline: number) => void) => {
    on.textAlign = 'center';
    on.lineJoin = on.lineCap = 'round';
    for (const { text, style, x, y, index, count } of letters) {
      const place = style.place?.(index, count);
      on.save();
      on.font = fontOf(style);
      on.translate(x + (place?.x ?? 0), y + (place?.y ?? 0));
      if (place?.angle) on.rotate(-place.angle * DEGREE);
      if (place?.scale) on.scale(place.scale, place.scale);
      draw(text, style, style.size * BASELINE);
      on.restore();
    }
  };

  // The first shadow found serves all letters.
  const shadow = letters.find(({ style }) => style.shadow)?.style.shadow;
  if (shadow) {
    const [colour, blur, drop] = shadow;
    ctx.save();
    ctx.translate(-margin, -margin);
    blurredGroup(ctx, width, height, blur / RESOLUTION, (on) => {
      on.translate(margin, margin);
      each(on, (letter, { strokes, depth }, baseline) => {
        on.strokeStyle = on.fillStyle = colour;
        // A canvas ignores a line width of 0 and would keep the one it had.
        on.lineWidth = strokes?.[0]?.[1] ?? 0.01;
        on.strokeText(letter, 0, baseline + drop + (depth?.[1] ?? 0));
        on.fillText(letter, 0, baseline + drop + (depth?.[1] ?? 0));
      });
    });
    ctx.restore();
  }

  // every stroke goes round all letters before the next begins, so that neighbours melt into one outline
  const rounds = Math.max(0, ...letters.map((letter) => letter.style.strokes?.length ?? 0));
  for (let round = 0; round < rounds; round++) {
    each(ctx, (letter, { strokes, depth }, baseline) => {
      const stroke = strokes?.[round];
      if (!stroke) return;
      ctx.lineWidth = stroke[1];
      // The block is drawn from its lowest step up, 4, 3, 2, 1 for a depth of 4, and then the
      // outline over it. It belongs to the first stroke: a letter without strokes gets none.
      if (round === 0 && depth) {
        ctx.strokeStyle = depth[0];
        for (let below = depth[1]; below > 0; below--) ctx.strokeText(letter, 0, baseline + below);
      }
      ctx.strokeStyle = stroke[0];
      ctx.strokeText(letter, 0, baseline);
    });
  }

  const faces = (on: Ctx) =>
    each(on, (letter, { size, fill = ['#fff'], bold }, baseline) => {
      // A single colour must not reach `fillOf`, which divides by the number of colours less one.
      on.fillStyle = on.strokeStyle = fill.length > 1 ? fillOf(on, size, baseline, fill) : fill[0]!;
      on.fillText(letter, 0, baseline);
      if (!bold) return;
      on.lineWidth = bold;
      on.strokeText(letter, 0, baseline);
    });
  if (!letters.some((letter) => letter.style.gloss)) return faces(ctx);

  // light falls on the letters only, so that they are painted apart
  const apart = canvasOf(width, height, RESOLUTION, (on) => {
    on.translate(margin, margin);
    faces(on);
    // From here on paint stays only where faces already are, so they must be drawn first.
    on.globalCompositeOperation = 'source-atop';
    each(on, (_, { size, gloss = 0 }, baseline) => {
      on.fillStyle = `rgba(255,255,255,${gloss})`;
      on.beginPath();
      // For size 100 the baseline is at 35.5 and the ellipse reaches from -82.5 to -2.5: the light
      // ends just above the letter's middle.
      on.ellipse(0, baseline - size * 0.78, size * 0.9, size * 0.4, 0, 0, Math.PI * 2);
      on.fill();
    });
  });
  ctx.drawImage(apart, -margin, -margin, apart.width / RESOLUTION, apart.height / RESOLUTION);
}

function fillOf(ctx: Ctx, size: number, baseline: number, colours: readonly string[]) {
  const gradient = ctx.createLinearGradient(0, baseline - size * 0.78, 0, baseline + size * 0.06);
  colours.forEach((colour, i) => gradient.addColorStop(i / (colours.length - 1), colour));
  return gradient;
}
