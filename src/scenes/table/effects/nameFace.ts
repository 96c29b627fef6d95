// Pictures of the names of prize fish. They are painted only once, because they appear in the middle of the game.
import { letterWidth } from '#engine/text/lines';
import { styled, TITLE_FONT } from '#ui';
import { collage, write } from '#ui/collage';
import { once, verticalGradient } from '#ui/paint';
import { fishName } from '../sea/fishName';

/** Size of each picture. */
const WIDTH = 116;
const HEIGHT = 34;
/** Size of the letters. Long names have smaller ones. */
const LARGEST = 30;

/** `_language` is not used for painting: it gives each language its own picture. */
export const nameFace = once((_language: string, type: string) => {
  const words = fishName(type);
  const style = { ...styled('white', LARGEST), font: TITLE_FONT };
  const width = [...words].reduce((sum, letter) => sum + letterWidth(letter, style), 0);
  const size = Math.min(LARGEST, (LARGEST * WIDTH) / width);
  return collage(WIDTH, HEIGHT, 6, (ctx) => {
    const fill = verticalGradient(ctx, HEIGHT / 2 - size / 2, HEIGHT / 2 + size / 2, '#ffffff', '#fff0a0');
    write(ctx, words, WIDTH / 2, HEIGHT / 2, size, fill, '#0a2c5c');
  });
});
