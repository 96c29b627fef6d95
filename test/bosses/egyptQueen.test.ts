// The queen of the desert: the wheel that spins for each part of her prize.
import { beforeAll, expect, test } from 'vitest';
import { stage } from '#engine/stage';
import { touches } from '#engine/touch';
import { EgyptTurntable, slotsFor } from '#scenes/table/bosses/egyptQueen/EgyptTurntable';
import { catchBoss, sumOf, thousandPrizes } from '../helpers/bossCatch';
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

test('a tap brings the next number of her wheel sooner, and the sum stays the same', async () => {
  const until = async (hurries: boolean) => {
    await openGame(13, [804]);
    const { fishDeadSubMuls, fishDeadMultiple, fishExtraMul } = catchBoss(804, 13);
    const wheel = () => stage.scene!.getBelow(EgyptTurntable);
    await play(4);
    let seconds = 0;
    let sum = '';
    for (; wheel()?.sumLabel.live && seconds < 60; seconds += 0.5) {
      sum = wheel()!.sumLabel.text;
      if (hurries) touches.down(1, { x: 300, y: 300 });
      touches.up(1);
      await play(0.5);
    }
    expect(sum).toBe(String(fishDeadMultiple));
    return seconds / (fishDeadSubMuls!.length + (fishExtraMul ? 1 : 0));
  };
  const usual = await until(false);
  expect(await until(true)).toBeLessThan(usual / 2);
});
