// Loads the pictures of rare and of great figures when they are needed.
import { imageArrives } from '../collage';
import { PICTURES } from '../pictures';
import { KINDS, kitsFor } from '../serpents/kits';
import { fetchHead } from './heads';
import { puppets } from './puppets';

/** Fetches all pictures of a figure, and its face. */
export async function fetchFigure(skin: string) {
  if (skin in puppets.tables) await puppets.piecesOf(skin);
  else if (KINDS[skin]) await kitsFor(KINDS[skin]);
  else if (skin in PICTURES) await imageArrives(skin);
  await fetchHead(skin);
}
