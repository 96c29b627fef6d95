// How letters look. Screens use the named styles of the look; these are the means.

export interface TextStyle {
  readonly size: number;
  /** CSS family; the look names them. */
  readonly font?: string;
  readonly weight?: number;
  /** One colour, or several from the top of the letters to their foot. */
  readonly fill?: readonly string[];
  /** Colour and width, the outermost first. */
  readonly strokes?: readonly (readonly [colour: string, width: number])[];
  /** Thickens the letters by this much. */
  readonly bold?: number;
  /** Colour and length of the block below the letters, as if they were cut out of a board. */
  readonly depth?: readonly [colour: string, length: number];
  /** Strength of the light on the upper half. */
  readonly gloss?: number;
  /** Colour, blur and drop. */
  readonly shadow?: readonly [colour: string, blur: number, drop: number];
  readonly spacing?: number;
  /** As a multiple of the size. */
  readonly lineHeight?: number;
  /** Moves, turns and sizes each letter of a title. */
  readonly place?: (index: number, count: number) => { x?: number; y?: number; angle?: number; scale?: number };
  /**
   * Round letters close up when they are small: Chinese ones, and an "i" loses its dot. Below this size, words take another
   * font and weight; amounts such as "x20" and "500K" don't need it. Chinese words may take it at larger sizes, too.
   */
  readonly small?: readonly [below: number, font: string, weight: number, chineseBelow?: number];
  /** Name of the number font that shows texts of digits in this style; such texts cost nothing when they change. */
  readonly digits?: string;
}

/** A stretch of text in one style. */
export interface Run {
  readonly text: string;
  readonly style: TextStyle;
}

export const fontOf = ({ weight = 400, size, font = 'sans-serif' }: TextStyle) => `${weight} ${size}px ${font}`;

/** The playful font of a language whose letters the usual one knows only half: two kinds in a word look like a mistake. */
export const playful = { instead: undefined as string | undefined };

/** The style that a text of these words really takes. */
export function legible(words: string, style: TextStyle): TextStyle {
  const { small, size } = style;
  if (!small) return style;
  const isChinese = /[\u2e80-\uffff]/.test(words);
  const [below, font, weight, chineseBelow = below] = small;
  if (isChinese ? size < chineseBelow : size < below && /[a-z]{2}/.test(words)) return { ...style, font, weight };
  return isChinese && playful.instead ? { ...style, font: playful.instead } : style;
}

/** Marks in names and other texts from outside lose their meaning. */
export const escapeMarks = (text: string) => text.replaceAll('<', '＜').replaceAll('>', '＞');

/**
 * Reads rich text: `<color=#ffd764>…</color>`, `<size=20>…</size>`, `<b>…</b>`, nested as needed. Marks that it does
 * not know stay as they are written.
 */
export function parseMarks(text: string, base: TextStyle): Run[] {
  const styles = [base];
  const runs: Run[] = [];
  const marks = /<(color=(#?\w+)|size=([\d.]+)|b|\/(?:color|size|b|c))>/gi;
  let from = 0;
  const take = (until: number) => {
    if (until > from) runs.push({ text: text.slice(from, until), style: styles[styles.length - 1]! });
  };
  for (const match of text.matchAll(marks)) {
    take(match.index);
    from = match.index + match[0].length;
    const style = styles[styles.length - 1]!;
    if (match[1]!.startsWith('/')) {
      if (styles.length > 1) styles.pop();
    } else if (match[2]) {
      styles.push({ ...style, fill: [match[2]], digits: undefined });
    } else if (match[3]) {
      styles.push({ ...style, size: Number(match[3]) });
    } else {
      styles.push({ ...style, weight: 900, bold: style.size * 0.02 });
    }
  }
  take(text.length);
  return runs;
}
