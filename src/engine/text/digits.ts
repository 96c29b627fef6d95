// Number fonts: the signs of amounts, painted once in a style and then set like type.
import { BitmapFont, Cache } from 'pixi.js';
import { paintedTexture } from '../painting';
import { inBrowser } from '../platform';
import { fontsReady } from './fonts';
import { layOut, letterWidth } from './lines';
import { lettering } from './paintText';
import type { TextStyle } from './style';

const SIGNS = '0123456789+-−×x.,:/%¥$KMBw ';
const ALL_SIGNS = new RegExp(`^[${SIGNS.replace('-', '\\-')}]+$`);

/** They are painted at one of these sizes and scaled from there: great sums would be soft otherwise, and need few signs. */
const CUTS = [
  { upTo: 50, size: 40, signs: SIGNS },
  { upTo: Infinity, size: 120, signs: '0123456789,.+×' },
] as const;
type Cut = (typeof CUTS)[number];

/** The cut that shows a text of digits best. */
const cutFor = (text: string, size: number): Cut =>
  CUTS.find(({ upTo, signs }) => size <= upTo && [...text].every((sign) => signs.includes(sign))) ?? CUTS[0];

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
function layersOf(style: TextStyle): readonly TextStyle[] {
  const [outline, ...others] = style.strokes ?? [];
  if (!outline || outline[1] <= style.size * 0.25) return [style];
  return [
    { ...style, strokes: [outline], fill: [outline[0]], gloss: undefined, digits: `${style.digits}-outline` },
    { ...style, strokes: others, depth: undefined, shadow: undefined },
  ];
}

/** The number fonts that show a text of digits, from the lowest; none until the letters that they are painted with have arrived. */
export function numberFonts(text: string, style: TextStyle): readonly string[] | undefined {
  const cut = cutFor(text, style.size);
  const fonts = layersOf(style).map((layer) => ({ layer, name: `${layer.digits}-${cut.size}` }));
  return fonts.every(({ layer, name }) => install(name, layer, cut)) ? fonts.map(({ name }) => name) : undefined;
}

const installed = new Map<string, boolean>();

/** Paints the font of a style the first time; false until the letters that it is painted with have arrived. */
function install(name: string, given: TextStyle, { size, signs }: Cut) {
  const known = installed.get(name);
  if (known !== undefined || !inBrowser) return !!known;
  const style = resized({ ...given, digits: undefined }, size);
  if (!fontsReady(signs, style)) return false;
  const drawn = [...signs].map((sign) => ({ sign, ...lettering(layOut([{ text: sign, style }])) }));
  const cellWidth = Math.ceil(Math.max(...drawn.map(({ width }) => width))) + 1;
  const cellHeight = Math.ceil(drawn[0]!.height) + 1;
  const columns = 7;
  const rows = Math.ceil(drawn.length / columns);
  const cells = drawn.map((it, i) => ({
    ...it,
    left: (i % columns) * cellWidth,
    top: Math.floor(i / columns) * cellHeight,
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
  const data = { chars, pages: [{ id: 0, file: '' }], fontSize: size, lineHeight: size, baseLineOffset: 0 };
  Cache.set(`${name}-bitmap`, new BitmapFont({ data: { ...data, fontFamily: name } as never, textures: [texture] }));
  installed.set(name, true);
  return true;
}
