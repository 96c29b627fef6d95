// Checks that the game's fonts have all letters of its words. If fonts.css lacked one, every player would have to load a font with
// all Chinese letters.
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { lettersIn, lettersOf } from '../tools/fonts.mjs';

const css = readFileSync('src/ui/fonts/fonts.css', 'utf8');

test('every letter of the game is in its fonts; if not, run `npm run fonts`', () => {
  const ranges = [...css.matchAll(/U\+([0-9a-f]+)(?:-([0-9a-f]+))?/g)].map(([, from, to = from]) => [
    Number.parseInt(from!, 16),
    Number.parseInt(to!, 16),
  ]);
  const isKnown = (code: number) => ranges.some(([from, to]) => code >= from! && code <= to!);
  expect(lettersIn(['resources', 'server', 'src']).filter((letter) => !isKnown(letter.codePointAt(0)!))).toEqual([]);
});

// or the system's fonts take their place, and an empty box where it has none
test('the font of sentences has every Chinese letter', async () => {
  let missing = lettersIn(['resources', 'server', 'src']).filter((letter) => letter > '\u3000');
  for (const [, file] of css.matchAll(/"Game Text"[^}]*?(\w+\.woff2)/g)) {
    const has = await lettersOf(`src/ui/fonts/${file}`);
    missing = missing.filter((letter) => !has(letter));
  }
  expect(missing).toEqual([]);
});
