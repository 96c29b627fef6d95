// The thunder bear, and the cards with his points.
import { expect, test } from 'vitest';
import { portionsOf } from '#scenes/table/bosses/thunderBear/portions';

test("the thunder bear's cards add up to any prize, and none of them is empty", () => {
  for (const points of [5, 10, 60, 70, 75, 160, 700, 12340, 99990]) {
    const portions = portionsOf(points);
    expect(portions.reduce((sum, one) => sum + one)).toBe(points);
    expect(portions).toHaveLength(Math.min(7, Math.max(1, Math.floor(points / 10))));
    expect(Math.min(...portions)).toBeGreaterThan(0);
    expect(portions).toEqual([...portions].sort((a, b) => b - a));
  }
});
