// The queen of the desert: her banner, and the wheel that spins for each part of her prize.
import { beforeAll, expect, test } from 'vitest';
import { LATE } from '#core/fish/coming';
import { fireStops } from '#core/popups/fireStops';
import { turns } from '#core/popups/turns';
import { bus } from '#engine/events';
import { stage } from '#engine/stage';
import { touches } from '#engine/touch';
import { EgyptTurntable, slotsFor } from '#scenes/table/bosses/egyptQueen/EgyptTurntable';
import { BossScreen } from '#scenes/table/effects/BossScreen';
import { FrameComponent } from '#scenes/table/FrameComponent';
import { fishOf } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { catchBoss, sumOf, thousandPrizes } from '../helpers/bossCatch';
import { openGame, openServices, play } from '../helpers/gameScene';
import { fish, push } from '../helpers/seaSeat';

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

test('the name of a special fish makes way for the banner of a boss', async () => {
  await openGame(13, [25]);
  bus.emit('playSmallBossArrival', 25, FishLayer.instance.fishById.get('1_0')!);
  await play(0.6);
  expect(stage.scene!.getBelow(BossScreen)).toBeTruthy();
  const shown = turns.take(() => {}, { patience: LATE });
  for (let i = 0; i < 30; i++) await play(0.05); // promises go on only between two frames
  expect(await shown).toBe(true);
});

test('nobody pays for shots into her sandstorm, and whoever fires again can hit her', async () => {
  await openGame(13);
  const boss = fish(804, FrameComponent.getInstance().getClientFrame() + 10);
  push(boss);
  await play(0.6);
  const queen = fishOf(FishLayer.instance.getFishByMainID(boss.iMainID, 0)!);
  let held = 0;
  for (let tenth = 0; tenth < 60; tenth++) {
    await play(0.1);
    if (fireStops.any) held++;
    else if (held) expect(queen.checkAttack()).toBe(true);
  }
  expect(held).toBeGreaterThan(15);
  expect([fireStops.any, queen.checkAttack()]).toEqual([false, true]);
});

test('a tap brings the next number of her wheel sooner, shots that go on do not, and the sum stays the same', async () => {
  /** Seconds until her wheel has stopped for the first time, if the player taps in these quarters of a second. */
  const until = async (taps: (quarter: number) => boolean) => {
    await openGame(13, [804]);
    const { fishDeadMultiple, fishExtraMul } = catchBoss(804, 13);
    const wheel = () => stage.scene!.getBelow(EgyptTurntable);
    let first = 0;
    let sum = '';
    let hasBonus = false;
    for (let quarter = 0; !sum || wheel()?.sumLabel.live; quarter++) {
      sum = wheel()?.sumLabel.text ?? '';
      hasBonus ||= !!wheel()?.bonus.active;
      if (!first && wheel()?.wonNode.children.length) first = quarter / 4;
      if (taps(quarter)) touches.down(1, { x: 300, y: 300 });
      touches.up(1);
      await play(0.25);
    }
    expect([sum, hasBonus], 'nobody hopes for a bonus that does not come').toEqual([
      `×${fishDeadMultiple}`,
      !!fishExtraMul,
    ]);
    return first;
  };
  const usual = await until(() => false);
  const spins = (usual - 1.5) * 4;
  expect(await until((quarter) => quarter === spins)).toBeLessThan(usual - 0.75);
  expect(await until(() => true)).toBe(usual);
});
