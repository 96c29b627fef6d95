// The letters of the look: a named style for each use, and the shortest way to write a text in it.
import { fillIn } from '#engine/text/fillIn';
import { Label, type LabelOptions } from '#engine/text/label';
import type { TextStyle } from '#engine/text/style';

/** The game's own letters first (`npm run fonts`), then the slices for all others. */
const BODY_FONT = '"Game Text","Noto Sans SC Variable",sans-serif';
export const TITLE_FONT = `"Lilita One","Game Title","ZCOOL KuaiLe",${BODY_FONT}`;
export const TRADITIONAL_TITLE_FONT = `"Lilita One","Game Round",${BODY_FONT}`;

/** On a phone, smaller letters can't be read: whoever asks for less gets this. */
export const SMALLEST = 19;

/** Below this size the playful Chinese letters close up, and the plain ones take their place. */
const SMALL = [20, BODY_FONT, 800] as const;

type Style = (size: number) => TextStyle;

const outlined =
  (colour: string, width: number, more: Omit<TextStyle, 'size'> = {}): Style =>
  (size) => ({ size, font: TITLE_FONT, small: SMALL, strokes: [[colour, size * width]], ...more });

export const STYLES = {
  /** Amounts. */
  gold: outlined('#5a2a00', 0.2, { fill: ['#fff7c2', '#ffe27a', '#ffb92e'], digits: 'gold' }),
  /** What other seats win. */
  silver: outlined('#24405f', 0.2, { fill: ['#fff', '#dfeaf6', '#9fb6cc'], digits: 'silver' }),
  /** Gems and what they cost. */
  ice: outlined('#0a2c5c', 0.23, { fill: ['#fff', '#bfeaff'], digits: 'ice' }),
  /** Names, counts and titles on dark ground. */
  white: outlined('#0a2c5c', 0.2, { digits: 'white' }),
  /** Counts on a bar: the end of its filling is not read with them. */
  onBar: outlined('#0a2c5c', 0.42, { digits: 'onBar' }),
  /** A price that the player can't pay: readable on buttons of all colours. */
  lacking: outlined('#fff4dc', 0.24, { fill: ['#c4101c'] }),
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
    small: SMALL,
    spacing: size * 0.04,
    bold: size * 0.012,
    fill: ['#ffffff', '#fff6c8', '#ffd34d'],
    strokes: [['#0a2c6c', size * 0.3]],
    depth: ['#0a2c6c', size * 0.07],
  }),
} satisfies Record<string, Style>;

export type StyleName = keyof typeof STYLES;

export const styled = (name: StyleName, size: number): TextStyle => STYLES[name](Math.max(SMALLEST, size));

export interface TextLook extends LabelOptions {
  /** A named style, or one of its own, which brings its size along. */
  readonly style?: StyleName | TextStyle;
  readonly colour?: string;
}

/** The words of the chosen language by key; the language service puts them here. */
export const dictionary: { words: Readonly<Record<string, string>> } = { words: {} };

const isKey = (text: string) => Object.hasOwn(dictionary.words, text);

/** The words of a key, with `{0}`, `{1}` filled in; a text that is no key stays as it is, unless there is a better one. */
export function wordsOf(key: string, params: readonly (string | number)[] = [], missing = key) {
  return fillIn((isKey(key) && dictionary.words[key]) || missing, params);
}

/**
 * A text, centred on its place unless `align` says otherwise. Given a key of the language tables, it shows its words and
 * follows the language; texts from outside are set later, with `label.text`, which takes them as they are.
 */
export function text(words: string | number, size: number, { style = 'plain', colour, ...options }: TextLook = {}) {
  const key = String(words);
  const shown = wordsOf(key);
  const look = typeof style === 'string' ? styled(style, size) : { ...style, size: Math.max(SMALLEST, style.size) };
  const label = new Label(shown, colour ? { ...look, fill: [colour], digits: undefined } : look, options);
  if (isKey(key)) label.key = key;
  return label;
}

/** Gives a label the words of another key; they follow the language, too. */
export function setWords(label: Label, key: string) {
  label.text = wordsOf(key);
  label.key = key;
}

/** Shows whether the player can pay a price. */
export function markPrice(label: Label, canPay: boolean) {
  label.style = styled(canPay ? 'white' : 'lacking', label.style.size);
}

/** Gives words that stand beside each other letters of one size: the largest at which all of them fit. */
export function evenLetters(labels: readonly Label[]) {
  const size = Math.min(...labels.map(({ letterSize }) => letterSize));
  for (const label of labels) label.scale = size / label.letterSize;
}

/** An amount of gold, ready to count. */
export const amount = (value: string | number, size: number, options: TextLook = {}) =>
  text(value, size, { style: 'gold', ...options });
