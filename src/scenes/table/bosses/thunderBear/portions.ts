// Divides the thunder bear's points among the cards. Together, the cards show exactly what the server has paid.
import { random } from '#core/base/chance';

/** Most cards that are dealt. */
const CARDS = 7;

/** Random whole numbers that add up to `total`, each at least 1. `total` must not be smaller than `count`. */
function divided(total: number, count: number): number[] {
  if (count <= 1) return [total];
  const portion = random(1, total - count + 1);
  return [portion, ...divided(total - portion, count - 1)];
}

/**
 * The points of each card, the largest first. A small prize has fewer cards. Cards show whole tens; only the first one
 * also gets what is left over below ten.
 */
export function portionsOf(points: number) {
  const tens = Math.floor(points / 10);
  if (tens < 1) return [points];
  const portions = divided(tens, Math.min(CARDS, tens)).map((portion) => portion * 10);
  portions.sort((a, b) => b - a);
  portions[0]! += points % 10;
  return portions;
}
