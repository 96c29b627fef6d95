// The thief, and the five coins of his prize.
import { expect, test } from 'vitest';
import { totals } from '#scenes/table/bosses/thief/FishThiefAward';
import { thousandPrizes } from '../helpers/bossCatch';

test("the thief's coins add up to his prize", () => {
  for (const { fishDeadMultiple: total, speMuls = [] } of thousandPrizes(805, 13)) {
    expect([speMuls.length, totals(speMuls).at(-1)]).toEqual([5, total]);
    expect(speMuls[0]?.color).not.toBe(1); // the one that doubles: there would be nothing to double
  }
});

test('the coin that doubles only counts for the coins before it', () => {
  const coins = (double: number) => [10, 20, 30, 40, 50].map((mul, i) => ({ mul, color: i === double ? 1 : 2 }));
  expect([-1, 0, 2, 4].map((double) => totals(coins(double)))).toEqual([
    [10, 30, 60, 100, 150],
    [10, 30, 60, 100, 150],
    [10, 30, 90, 130, 180],
    [10, 30, 60, 100, 250],
  ]);
});
