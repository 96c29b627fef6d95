// Fonts come in slices of characters: this knows which have arrived, and fetches the others.
import { expect } from '../picture';
import { inBrowser } from '../platform';
import { measureAnew } from './lines';
import { fontOf, type TextStyle } from './style';

const present = new Map<string, Set<string>>();

/** How to fetch every letter that there is. Names may have some that the game's own words, and so its own fonts, lack. */
export const everyLetter = { fetch: undefined as (() => Promise<unknown>) | undefined };
/** Set while those letters are on their way. */
let arriving: Promise<unknown> | undefined;
/** Characters that the game's own fonts have. */
let ranges: (readonly [from: number, to: number])[] | undefined;

function isStrange(letter: string) {
  const code = letter.codePointAt(0)!;
  ranges ??= [...document.fonts].flatMap(({ unicodeRange }) =>
    unicodeRange.split(',').map((range) => {
      const [from = 0, to = from] = range.split('-').map((end) => Number.parseInt(end.replace(/.*\+/, ''), 16));
      return [from, to] as const;
    }),
  );
  return code > 0xff && !ranges.some(([from, to]) => code >= from && code <= to);
}

/** Fetches every letter, once, as soon as one is needed that the game's own fonts lack. Returns what is on its way. */
function fetchStrangers(letters: string) {
  const { fetch } = everyLetter;
  if (fetch && [...letters].some(isStrange)) {
    everyLetter.fetch = undefined;
    arriving = fetch()
      .catch(() => {}) // the fallback font will do
      .finally(() => {
        arriving = undefined;
      });
  }
  return arriving;
}

const known = (style: TextStyle) => {
  const key = `${style.weight ?? 400} ${style.font}`;
  let letters = present.get(key);
  if (!letters) {
    letters = new Set();
    present.set(key, letters);
  }
  return letters;
};

/** True when every letter can be drawn in its font. If not, `then` is called once they can. */
export function fontsReady(text: string, style: TextStyle, then?: () => void) {
  if (!inBrowser) return true;
  const letters = known(style);
  const missing = [...new Set(text)].filter((letter) => !letters.has(letter)).join('');
  if (!missing) return true;
  const font = fontOf(style);
  const coming = fetchStrangers(missing);
  if (!coming && document.fonts.check(font, missing)) {
    for (const letter of missing) letters.add(letter);
    return true;
  }
  const loading = Promise.resolve(coming)
    .then(() => document.fonts.load(font, missing))
    .catch(() => {})
    .then(() => {
      for (const letter of missing) letters.add(letter);
      measureAnew(missing, style);
      then?.();
    });
  expect(loading);
  return false;
}
