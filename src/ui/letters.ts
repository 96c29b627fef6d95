// The letters of the look: a named style for each use, and the shortest way to write a text in it.
import { Label, type LabelOptions } from '../engine/text/label';
import type { TextStyle } from '../engine/text/style';

export const TITLE_FONT = '"Lilita One","ZCOOL KuaiLe","Noto Sans SC Variable",sans-serif';
export const BODY_FONT = '"Noto Sans SC Variable",sans-serif';

/** Below this size the playful Chinese letters close up. */
const SMALLEST_TITLE = 18;

type Style = (size: number) => TextStyle;

const outlined =
  (colour: string, width: number, more: Omit<TextStyle, 'size'> = {}): Style =>
  (size) => ({ size, font: TITLE_FONT, strokes: [[colour, size * width]], ...more });

export const STYLES = {
  /** Amounts. */
  gold: outlined('#5a2a00', 0.2, { fill: ['#fff7c2', '#ffe27a', '#ffb92e'], digits: 'gold' }),
  /** What other seats win. */
  silver: outlined('#24405f', 0.2, { fill: ['#fff', '#dfeaf6', '#9fb6cc'], digits: 'silver' }),
  /** Gems and what they cost. */
  ice: outlined('#0a2c5c', 0.23, { fill: ['#fff', '#bfeaff'], digits: 'ice' }),
  /** Names, counts and titles on dark ground. */
  white: outlined('#0a2c5c', 0.2, { digits: 'white' }),
  /** Sentences on dark ground. */
  plain: (size) => ({ size, font: BODY_FONT, weight: 700, lineHeight: 1.45 }),
  /** Sentences on light ground. */
  ink: (size) => ({ size, font: BODY_FONT, weight: 800, fill: ['#0a2c5c'], lineHeight: 1.4 }),
  /** Names below small pictures. */
  caption: (size) => ({ size, font: BODY_FONT, weight: 800, strokes: [['#0a2c5c', size * 0.24]] }),
  /** The greatest wins. */
  bigWin: (size) => ({
    size,
    font: TITLE_FONT,
    spacing: size * 0.05,
    fill: ['#fffde0', '#ffe95c', '#ffab1a', '#ff8410'],
    gloss: 0.4,
    strokes: [
      ['#4a1400', size * 0.29],
      ['#fff3b0', size * 0.17],
      ['#b01c10', size * 0.113],
    ],
    depth: ['#2a0a00', size * 0.08],
    digits: 'bigWin',
  }),
  /** Titles of rooms and banners. */
  banner: (size) => ({
    size,
    font: TITLE_FONT,
    spacing: size * 0.04,
    bold: size * 0.012,
    fill: ['#ffffff', '#fff6c8', '#ffd34d'],
    strokes: [['#0a2c6c', size * 0.3]],
    depth: ['#0a2c6c', size * 0.07],
  }),
} satisfies Record<string, Style>;

export type StyleName = keyof typeof STYLES;

/** Small Chinese texts take the plain letters, whatever the style. */
export function styled(name: StyleName, size: number, text = ''): TextStyle {
  const style: TextStyle = STYLES[name](size);
  const closesUp = size < SMALLEST_TITLE && /[\u2e80-\uffff]/.test(text) && style.font === TITLE_FONT;
  return closesUp ? { ...style, font: BODY_FONT, weight: 800, digits: undefined } : style;
}

export interface TextLook extends LabelOptions {
  readonly style?: StyleName;
  readonly colour?: string;
}

/** The words of the chosen language by key; the language service puts them here. */
export const dictionary: { words: Readonly<Record<string, string>> } = { words: {} };

/** The words of a key, with `{0}`, `{1}` filled in; a text that is no key stays as it is. */
export function wordsOf(key: string, params: readonly (string | number)[] = []) {
  let words = dictionary.words[key] ?? key;
  params.forEach((param, i) => {
    words = words.replace(`{${i}}`, () => String(param));
  });
  return words;
}

/**
 * A text, centred on its place unless `align` says otherwise. Given a key of the language tables, it shows its words and
 * follows the language; texts from outside are set later, with `label.text`, which takes them as they are.
 */
export function text(words: string | number, size: number, { style = 'plain', colour, ...options }: TextLook = {}) {
  const key = String(words);
  const shown = wordsOf(key);
  const look = styled(style, size, shown);
  const label = new Label(shown, colour ? { ...look, fill: [colour], digits: undefined } : look, options);
  if (key in dictionary.words) label.key = key;
  return label;
}

/** An amount of gold, ready to count. */
export const amount = (value: string | number, size: number, options: TextLook = {}) =>
  text(value, size, { style: 'gold', ...options });
