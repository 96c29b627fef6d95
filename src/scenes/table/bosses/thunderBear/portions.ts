// Divides the thunder bear's points among the cards. Together, the cards show exactly what the server has paid.
import { random } from '#core/base/chance';

/** Most cards that are dealt. The first one gets about one share of the points, the second two, and so on. */
const CARDS = 7;
/** Shares on all cards. */
const SHARES = (CARDS * (CARDS + 1)) / 2;
/** A card may get so many hundredths of a share more or less. With more, two cards could show the same stars. */
const VARIES = 20;

/**
 * The points of each card, the best card last. A small prize has fewer cards. Cards show whole tens; only the last one
 * also gets what is left over below ten.
 */
export function portionsOf(points: number) {
  let tens = Math.floor(points / 10);
  if (tens < 1) return [points];
  const shares = Array.from({ length: Math.min(CARDS, tens) }, (_, i) => (i + 1) * 100 + random(-VARIES, VARIES));
  let left = shares.reduce((sum, share) => sum + share);
  const portions = shares.map((share) => {
    const portion = Math.max(1, Math.round((tens * share) / left));
    tens -= portion;
    left -= share;
    return portion * 10;
  });
  portions[portions.length - 1]! += points % 10;
  return portions;
}

/** How many stars a card shows: one for each share of all points that it holds. */
export const starsFor = (portion: number, points: number) =>
  Math.min(CARDS, Math.max(1, Math.round((portion / points) * SHARES)));
