// Draws the gems below the snowman's coins before the first coin is turned. The winning colour gets its third gem with
// the last pick, and no other colour gets three.
import { platform } from '#engine/platform';

/** Red, blue and green, in this order in all lists. */
export const COLOURS = 3;

/** How many picks a draw has. The first row counts whose limit is above a random number from 0 to 1. */
const PICKS = [
  [0.1, 3],
  [0.3, 4],
  [0.6, 5],
  [0.9, 6],
  [1, 7],
] as const;

/**
 * What each colour promises, as parts of the points that will be won. Red promises most, green least, and the winning
 * colour promises exactly what it pays. The rows are for the three winning colours.
 */
const PARTS: readonly (readonly (readonly number[])[])[] = [
  [[1], [0.6, 0.7, 0.8], [0.3, 0.4, 0.5]],
  [[1.5, 1.6, 1.7, 1.8, 1.9, 2, 2.1, 2.2, 2.3], [1], [0.4, 0.5, 0.6, 0.7, 0.8]],
  [[2.1, 2.2, 2.3, 2.4, 2.5, 2.6], [1.5, 1.6, 1.7, 1.8], [1]],
];

export const promisedPoints = (winner: number, points: number) =>
  PARTS[winner]!.map((parts) => Math.floor(points * parts[Math.floor(platform.now()) % parts.length]!));

const randomBelow = (count: number) => Math.floor(platform.random() * count);

/** For each pick: true for a gem of the winning colour. There are three of them, and the last pick is one. */
function winningPicks(count: number): boolean[] {
  const last = count - 1;
  const earlier = Array.from({ length: last }, (_, i) => i);
  const drawEarlier = () => earlier.splice(randomBelow(earlier.length), 1)[0]!;
  const winning = new Set([drawEarlier(), drawEarlier(), last]);
  return Array.from({ length: count }, (_, i) => winning.has(i));
}

/** The colours of all picks in order. */
export function drawGems(winner: number): number[] {
  const chance = platform.random();
  const [, count] = PICKS.find(([limit]) => chance < limit) ?? PICKS[0];
  const losers = Array.from({ length: COLOURS }, (_, colour) => colour).filter((colour) => colour !== winner);
  const counts = [0, 0, 0];
  return winningPicks(count).map((wins) => {
    let colour = losers[randomBelow(losers.length)]!;
    if (wins) colour = winner;
    else if (counts[colour] === 2) colour = losers.find((other) => other !== colour)!; // a third gem would win
    counts[colour]!++;
    return colour;
  });
}
