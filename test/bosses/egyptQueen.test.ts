// The queen of the desert: the wheel that spins for each part of her prize.
import { expect, test } from 'vitest';
import { slotsFor } from '#scenes/table/bosses/egyptQueen/EgyptTurntable';
import { sumOf, thousandPrizes } from '../helpers/bossCatch';

test('the prizes of the desert queen are what her wheel shows, and sometimes they are multiplied', () => {
  const all = thousandPrizes(804, 13);
  for (const { fishDeadMultiple: total, fishDeadSubMuls: parts = [], fishExtraMul: extra } of all) {
    expect(sumOf(parts) * (extra || 1)).toBe(total);
    const slots = slotsFor(parts);
    expect([new Set(slots).size, parts.every((part) => slots.includes(part))]).toEqual([10, true]);
  }
  expect(all.filter(({ fishExtraMul }) => fishExtraMul).length).toBeGreaterThan(100);
});
