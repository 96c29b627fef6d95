// Checks that the game's fonts have all letters of its words. If one were missing, every player would have to load a font with
// all Chinese letters.
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { lettersIn } from '../tools/fonts.mjs';

test('every letter of the game is in its fonts; if not, run `npm run fonts`', () => {
  const css = readFileSync('src/ui/fonts/fonts.css', 'utf8');
  const ranges = [...css.matchAll(/U\+([0-9a-f]+)(?:-([0-9a-f]+))?/g)].map(([, from, to = from]) => [
    Number.parseInt(from!, 16),
    Number.parseInt(to!, 16),
  ]);
  const isKnown = (code: number) => ranges.some(([from, to]) => code >= from! && code <= to!);
  expect(lettersIn(['resources', 'server', 'src']).filter((letter) => !isKnown(letter.codePointAt(0)!))).toEqual([]);
});
