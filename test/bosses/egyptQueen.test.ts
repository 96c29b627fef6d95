// The Egyptian queen: the wheel that spins for each part of her prize.
import { beforeAll, expect, test } from 'vitest';
import type { FishItemProto } from '#core/proto/schema';
import { stage } from '#engine/stage';
import { slotsFor } from '#scenes/table/bosses/egyptQueen/EgyptTurntable';
import { BossCountDownBar } from '#scenes/table/effects/BossCountDownBar';
import { BossScreen } from '#scenes/table/effects/BossScreen';
import { FrameComponent } from '#scenes/table/FrameComponent';
import { Sea } from '#server/sea/sea';
import { sumOf, thousandPrizes } from '../helpers/bossCatch';
import { openGame, openServices, playTable } from '../helpers/gameScene';
import { openWorld } from '../helpers/gameServer';
import { fish, push } from '../helpers/seaSeat';

beforeAll(openServices);

test('her banner comes with her bar', async () => {
  const server = new Sea(13, openWorld().world, 804);
  let notice = Number.NaN;
  server.tell = (_, fields) => {
    const [queen] = (fields as { fishItemProtos: FishItemProto[] }).fishItemProtos;
    if (queen?.iFishType === 804) notice = queen.iActFrame - server.frame;
  };
  while (Number.isNaN(notice)) server.step(1);

  await openGame(13);
  push(fish(804, FrameComponent.getInstance().getClientFrame() + notice));
  await playTable(1);
  expect([!!stage.scene!.getBelow(BossCountDownBar), !!stage.scene!.getBelow(BossScreen)]).toEqual([true, true]);
});

test('the prizes of the Egyptian queen are what her wheel shows, and sometimes they are multiplied', () => {
  const all = thousandPrizes(804, 13);
  for (const { fishDeadMultiple: total, fishDeadSubMuls: parts = [], fishExtraMul: extra } of all) {
    expect(sumOf(parts) * (extra || 1)).toBe(total);
    const slots = slotsFor(parts);
    expect([new Set(slots).size, parts.every((part) => slots.includes(part))]).toEqual([10, true]);
  }
  expect(all.filter(({ fishExtraMul }) => fishExtraMul).length).toBeGreaterThan(100);
});
