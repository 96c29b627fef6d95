// The queen's wheel, which spins for each part of her prize.
import { expect, test } from 'vitest';
import { slotsFor } from '../../src/table/bosses/egyptQueen/EgyptTurntable';
import { sumOf, thousandPrizes } from '../bossCatch';

test('her prizes are what the wheel shows, one time in a few multiplied', () => {
  const all = thousandPrizes(804, 13);
  for (const { fishDeadMultiple: total, fishDeadSubMuls: parts = [], fishExtraMul: extra } of all) {
    expect(sumOf(parts) * (extra || 1)).toBe(total);
    const slots = slotsFor(parts);
    expect([new Set(slots).size, parts.every((part) => slots.includes(part))]).toEqual([10, true]);
  }
  expect(all.filter(({ fishExtraMul }) => fishExtraMul).length).toBeGreaterThan(100);
});
