// Number fonts: the signs of amounts, painted once in a style and then set like type.
import { BitmapFont, Cache } from 'pixi.js';
import { paintedTexture } from '../painting';
import { inBrowser } from '../platform';
import { fontsReady } from './fonts';
import { layOut, letterWidth } from './lines';
import { lettering, marginOf } from './paintText';
import type { TextStyle } from './style';

const SIGNS = '0123456789+-−×x.,:/%¥$KMBw ';
const ALL_SIGNS = new RegExp(`^[${SIGNS.replace('-', '\\-')}]+$`);

/** They are painted at this size and scaled from there. */
const SIZE = 40;

export const isDigits = (text: string) => ALL_SIGNS.test(text);

/** A style for other sizes, with everything in it grown or shrunk to match. */
function resized(style: TextStyle, size: number): TextStyle {
  const factor = size / style.size;
  return {
    ...style,
    size,
    strokes: style.strokes?.map(([colour, width]) => [colour, width * factor] as const),
    bold: style.bold && style.bold * factor,
    depth: style.depth && [style.depth[0], style.depth[1] * factor],
    shadow: style.shadow && [style.shadow[0], style.shadow[1] * factor, style.shadow[2] * factor],
    spacing: style.spacing && style.spacing * factor,
  };
}

export const digitsWidth = (text: string, style: TextStyle) =>
  [...text].reduce((sum, sign) => sum + letterWidth(sign, style) + (style.spacing ?? 0), 0) - (style.spacing ?? 0);

/**
 * Thick outlines would cover the neighbours' faces, as one sign is drawn after the other: they get a font of their own
 * that is set below.
 */
export function layersOf(style: TextStyle): readonly TextStyle[] {
  const [outline, ...others] = style.strokes ?? [];
  if (!outline || outline[1] <= style.size * 0.25) return [style];
  return [
    { ...style, strokes: [outline], fill: [outline[0]], gloss: undefined, digits: `${style.digits}-outline` },
    { ...style, strokes: others, depth: undefined },
  ];
}

const installed = new Map<string, boolean>();

/** Paints the font of a style the first time; false until the letters that it is painted with have arrived. */
export function installDigits(name: string, given: TextStyle) {
  const known = installed.get(name);
  if (known !== undefined || !inBrowser) return !!known;
  const style = resized({ ...given, digits: undefined }, SIZE);
  if (!fontsReady(SIGNS, style)) return false;
  const margin = marginOf([style]) + 1;
  const [cellWidth, cellHeight] = [SIZE * 1.1 + margin * 2, SIZE + margin * 2];
  const columns = 7;
  const rows = Math.ceil(SIGNS.length / columns);
  const cells = [...SIGNS].map((sign, i) => ({
    sign,
    left: (i % columns) * cellWidth,
    top: Math.floor(i / columns) * cellHeight,
    ...lettering(layOut([{ text: sign, style }])),
  }));
  const texture = paintedTexture(cellWidth * columns, cellHeight * rows, (ctx) => {
    for (const { left, top, draw } of cells) {
      ctx.save();
      ctx.translate(left, top);
      draw(ctx);
      ctx.restore();
    }
  });
  const chars = Object.fromEntries(
    cells.map(({ sign, left, top, width, height, margin: rim }) => [
      sign,
      {
        id: sign.charCodeAt(0),
        page: 0,
        x: left,
        y: top,
        width,
        height,
        xOffset: -rim,
        yOffset: -rim,
        xAdvance: letterWidth(sign, style) + (style.spacing ?? 0),
        letter: sign,
        kerning: {},
      },
    ]),
  );
  const data = { chars, pages: [{ id: 0, file: '' }], fontSize: SIZE, lineHeight: SIZE, baseLineOffset: 0 };
  Cache.set(`${name}-bitmap`, new BitmapFont({ data: { ...data, fontFamily: name } as never, textures: [texture] }));
  installed.set(name, true);
  return true;
}
