// The queen of the desert: her banner, and the wheel that spins for each part of her prize.
import { beforeAll, expect, test } from 'vitest';
import { LATE } from '#core/fish/coming';
import { turns } from '#core/popups/turns';
import { bus } from '#engine/events';
import { slotsFor } from '#scenes/table/bosses/egyptQueen/EgyptTurntable';
import { sumOf, thousandPrizes } from '../helpers/bossCatch';
import { openGame, openServices, play } from '../helpers/gameScene';

beforeAll(openServices);

test('the prizes of the desert queen are what her wheel shows, and sometimes they are multiplied', () => {
  const all = thousandPrizes(804, 13);
  for (const { fishDeadMultiple: total, fishDeadSubMuls: parts = [], fishExtraMul: extra } of all) {
    expect(sumOf(parts) * (extra || 1)).toBe(total);
    const slots = slotsFor(parts);
    expect([new Set(slots).size, parts.every((part) => slots.includes(part))]).toEqual([10, true]);
  }
  expect(all.filter(({ fishExtraMul }) => fishExtraMul).length).toBeGreaterThan(100);
});

test('the banner of a special fish makes way for that of a boss', async () => {
  await openGame(13);
  bus.emit('playSmallBossArrival', 25);
  await play(0.6);
  const shown = turns.take(() => {}, { patience: LATE });
  for (let i = 0; i < 30; i++) await play(0.05); // promises go on only between two frames
  expect(await shown).toBe(true);
});
