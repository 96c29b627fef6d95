// Fonts come in slices of characters: this knows which have arrived, and fetches the others.
import { expect } from '../picture';
import { inBrowser } from '../platform';
import { measureAnew } from './lines';
import { fontOf, type TextStyle } from './style';

const present = new Map<string, Set<string>>();

const known = (style: TextStyle) => {
  const key = `${style.weight ?? 400} ${style.font}`;
  let letters = present.get(key);
  if (!letters) present.set(key, (letters = new Set()));
  return letters;
};

/** True when every letter can be drawn in its font. If not, `then` is called once they can. */
export function fontsReady(text: string, style: TextStyle, then?: () => void) {
  if (!inBrowser) return true;
  const letters = known(style);
  const missing = [...new Set(text)].filter((letter) => !letters.has(letter)).join('');
  if (!missing) return true;
  const font = fontOf(style);
  if (document.fonts.check(font, missing)) {
    for (const letter of missing) letters.add(letter);
    return true;
  }
  const loading = document.fonts
    .load(font, missing)
    .catch(() => {}) // the fallback font will do
    .then(() => {
      for (const letter of missing) letters.add(letter);
      measureAnew(missing, style);
      then?.();
    });
  expect(loading);
  return false;
}
