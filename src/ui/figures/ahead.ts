// Those whose pictures are large, and come when they are needed: puppets and serpents.
import { KINDS, kitsFor } from '../serpents/kits';
import { puppets } from './puppets';

/** Fetches all pictures of a great figure; of an ordinary one, there is nothing to fetch. */
export async function fetchFigure(skin: string) {
  if (skin in puppets.tables) await puppets.piecesOf(skin);
  else if (KINDS[skin]) await kitsFor(KINDS[skin]);
}
