// Texts that have been painted: whoever shows the same words in the same style shares them, and they stay for a while when
// nobody does. So a screen that opens again paints nothing.
import type { Picture } from '../picture';
import type { Fitting, TextBox } from './lines';
import { paintText } from './paintText';
import type { Run } from './style';

interface Painting {
  readonly key: string;
  readonly picture: Picture;
  users: number;
}

/** Pixels of the paintings that wait for somebody to show them. */
const MOST_WAITING = 4_000_000;

const byKey = new Map<string, Painting>();
const byPicture = new Map<Picture, Painting>();
/** Those that nobody shows, the one that has waited longest first. */
const waiting = new Set<Painting>();
let waitingPixels = 0;

const pixelsOf = ({ picture: { texture } }: Painting) => texture.source.pixelWidth * texture.source.pixelHeight;

/** Two texts with the same key look alike. Letters that are placed by a function are known to nobody else. */
let own = 0;
function keyOf(runs: readonly Run[], { wrap, align }: Fitting) {
  const isShared = !runs.some(({ style }) => style.place);
  return JSON.stringify([wrap, align, runs, isShared ? 0 : ++own]);
}

/** The painting of a text that has been laid out; `letGo` gives it back. */
export function paintingOf(runs: readonly Run[], fitting: Fitting, box: TextBox): Picture {
  const key = keyOf(runs, fitting);
  let painting = byKey.get(key);
  if (!painting) {
    painting = { key, picture: paintText(box), users: 0 };
    byKey.set(key, painting);
    byPicture.set(painting.picture, painting);
  } else if (waiting.delete(painting)) {
    waitingPixels -= pixelsOf(painting);
  }
  painting.users++;
  return painting.picture;
}

export function letGo(picture: Picture) {
  const painting = byPicture.get(picture)!;
  if (--painting.users) return;
  waiting.add(painting);
  waitingPixels += pixelsOf(painting);
  for (const oldest of waiting) {
    if (waitingPixels <= MOST_WAITING) break;
    waiting.delete(oldest);
    waitingPixels -= pixelsOf(oldest);
    byKey.delete(oldest.key);
    byPicture.delete(oldest.picture);
    oldest.picture.texture.destroy(true);
  }
}
