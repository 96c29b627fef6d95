// Where each letter stands: measures, breaks lines and aligns them.
import { inBrowser } from '../platform';
import { fontOf, type Run, type TextStyle } from './style';

export interface Letter {
  readonly text: string;
  readonly style: TextStyle;
  readonly width: number;
  /** Middle of the letter. */
  x: number;
}

export interface Line {
  readonly letters: Letter[];
  readonly width: number;
  /** Size of its largest letters. */
  readonly size: number;
  readonly height: number;
}

export interface TextBox {
  readonly lines: Line[];
  readonly width: number;
  readonly height: number;
}

export interface Fitting {
  /** Lines that are longer break. */
  readonly wrap?: number;
  /** 0: left, 0.5: middle, 1: right. */
  readonly align?: number;
}

const ruler = inBrowser ? document.createElement('canvas').getContext('2d') : null;
/** By font, for one unit of size. */
const widths = new Map<string, Map<string, number>>();
/** The same by style: to spell out its font for each letter would cost more than to measure it. */
const widthsIn = new WeakMap<TextStyle, Map<string, number>>();
const MEASURED = 100;
/** The font that the ruler has now: to give it another costs more than a letter. */
let measuring = '';

/** Where there is no canvas, widths are guessed: a Chinese letter is as wide as high, others are about half as wide. */
export function letterWidth(letter: string, style: TextStyle) {
  if (!ruler) return style.size * (/[\u2e80-\uffff]/.test(letter) ? 1 : 0.55);
  let known = widthsIn.get(style);
  if (!known) {
    known = widthsOfFont(measured(style));
    widthsIn.set(style, known);
  }
  let width = known.get(letter);
  if (width === undefined) {
    const font = measured(style);
    if (font !== measuring) ruler.font = measuring = font;
    width = ruler.measureText(letter).width / MEASURED;
    known.set(letter, width);
  }
  return width * style.size;
}

/** Every new size would cost the browser much more than a letter. */
const measured = ({ weight, font }: TextStyle) => fontOf({ weight, font, size: MEASURED });

function widthsOfFont(font: string) {
  const known = widths.get(font) ?? new Map<string, number>();
  widths.set(font, known);
  return known;
}

/** Forgets the widths of letters that have arrived in their true font. */
export function measureAnew(letters: string, style: TextStyle) {
  const known = widths.get(measured(style));
  for (const letter of letters) known?.delete(letter);
}

const MAY_BREAK_AFTER = /[\s–/\u2e80-\uffff]/;
/** These never begin a line: marks, and what makes a plural of the word before it. */
const CLINGS = /[，。！？、；：）》」』”’,.!?;:)%们們]/;
/** These never end one: marks, and words that belong to the next. */
const OPENS = /[（《「“(第这這]/;
/** "100K–5M" stays in one line. */
const isInRange = (text: string, next: string) => /[–/]/.test(text) && /\d/.test(next);
const mayBreak = ({ text }: Letter, next: Letter) =>
  MAY_BREAK_AFTER.test(text) && !OPENS.test(text) && !CLINGS.test(next.text) && !isInRange(text, next.text);

export function layOut(runs: readonly Run[], { wrap = Number.POSITIVE_INFINITY, align = 0.5 }: Fitting = {}): TextBox {
  const lines = evenLines(runs, wrap);
  const width = Math.max(...lines.map((line) => line.width));
  for (const line of lines) {
    let left = (width - line.width) * align;
    for (const letter of line.letters) {
      letter.x = left + (letter.width - (letter.style.spacing ?? 0)) / 2;
      left += letter.width;
    }
  }
  // a single line is as high as its letters, so that it stands exactly in the middle of a button
  const height = lines.length === 1 ? lines[0]!.size : lines.reduce((sum, line) => sum + line.height, 0);
  return { lines, width, height };
}

const widthOf = (letters: readonly Letter[]) => letters.reduce((sum, letter) => sum + letter.width, 0);

/** The last place where these letters may break; 0 if there is none. */
function lastBreak(letters: readonly Letter[]) {
  let at = letters.length - 1;
  while (at > 0 && !mayBreak(letters[at - 1]!, letters[at]!)) at--;
  return at;
}

/** Where a sentence or a part of it ends, a space after it included. */
const ENDS = /[，。！？；,.!?;]\s*$/;
/** The least part of a line that stays if it breaks there. */
const ENOUGH = 0.6;

/** The last place where a sentence or a part of it ends; 0 if too little would stay in the line. */
function lastEnd(letters: readonly Letter[], wrap: number) {
  for (let at = letters.length - 1; at > 1; at--) {
    if (!mayBreak(letters[at - 1]!, letters[at]!) || !ENDS.test(letters[at - 2]!.text + letters[at - 1]!.text))
      continue;
    return widthOf(letters.slice(0, at)) < wrap * ENOUGH ? 0 : at;
  }
  return 0;
}

const countEnds = (lines: readonly Line[]) =>
  lines.filter(({ letters }) => ENDS.test(letters.at(-1)?.text ?? '')).length;

/** Longer texts are read, not looked at. */
const FEW_LINES = 4;
/** How often the search for the narrowest lines halves what is left. */
const HALVINGS = 6;

/** Breaks a few lines where sentences end, if they can, and so that they are about as long as each other. */
function evenLines(runs: readonly Run[], wrap: number) {
  const { lines } = breakLines(runs, wrap);
  const count = lines.length;
  if (count < 2 || count > FEW_LINES || wrap === Number.POSITIVE_INFINITY) return lines;
  const sentences = breakLines(runs, wrap, true).lines;
  const atEnds = sentences.length <= count;
  let best = atEnds ? sentences : lines;
  let tooNarrow = 0;
  let fits = wrap;
  for (let i = 0; i < HALVINGS; i++) {
    const middle = (tooNarrow + fits) / 2;
    const narrower = breakLines(runs, middle, atEnds);
    const isWorse = narrower.lines.length > count || narrower.cutsWord || countEnds(narrower.lines) < countEnds(best);
    if (isWorse) tooNarrow = middle;
    else [fits, best] = [middle, narrower.lines];
  }
  return best;
}

function breakLines(runs: readonly Run[], wrap: number, atEnds = false) {
  const lines: Line[] = [];
  let cutsWord = false;
  let letters: Letter[] = [];
  let width = 0;
  let isBroken = false;
  /** The spaces between the last line and the next, which neither shows. */
  let between: Letter[] = [];
  const first = runs[0]?.style;

  const close = (next: Letter[] = []) => {
    between = [];
    while (letters.length && next.length && /\s/.test(letters[letters.length - 1]!.text)) between.push(letters.pop()!);
    const size = Math.max(...letters.map((letter) => letter.style.size), letters.length ? 0 : (first?.size ?? 0));
    const lineHeight = letters[0]?.style.lineHeight ?? first?.lineHeight ?? 1.35;
    const spaceAfter = letters[letters.length - 1]?.style.spacing ?? 0;
    lines.push({ letters, width: widthOf(letters) - spaceAfter, size, height: size * lineHeight });
    letters = next;
    width = widthOf(next);
  };

  /** Closes the last line of a paragraph: a word that would stand there alone takes its neighbour along. */
  const end = () => {
    if (isBroken && lastBreak(letters) === 0) {
      const word = letters;
      const above = [...lines.pop()!.letters, ...between];
      const at = lastBreak(above);
      const [shorter, together] = [above.slice(0, at), [...above.slice(at), ...word]];
      const isBetter = widthOf(shorter) >= widthOf(together); // or the line above would be the short one
      letters = isBetter ? shorter : above;
      close(isBetter ? together : word);
    }
    close();
    isBroken = false;
  };

  for (const { text, style } of runs) {
    for (const letter of text) {
      if (letter === '\n') {
        end();
        continue;
      }
      const one = { text: letter, style, width: letterWidth(letter, style) + (style.spacing ?? 0), x: 0 };
      letters.push(one);
      width += one.width;
      if (width <= wrap || letters.length < 2 || /\s/.test(letter)) continue;
      // back to the last place where the line may break; a word longer than the line breaks anywhere
      const at = (atEnds && lastEnd(letters, wrap)) || lastBreak(letters);
      cutsWord ||= !at;
      close(letters.splice(at || letters.length - 1));
      isBroken = true;
    }
  }
  end();
  return { lines, cutsWord };
}
