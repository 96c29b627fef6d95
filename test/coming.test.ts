// The announcements of bosses and special fish.
import { beforeEach, expect, test, vi } from 'vitest';
import { bus } from '#engine/events';
import type { Skeleton } from '#engine/skeleton';
import { playTable } from './helpers/gameScene';
import { living } from './helpers/living';
import { fish, push, sitDown } from './helpers/seaSeat';

const shown = vi.fn();
beforeEach(() => shown.mockClear());

test.each(
  living([
    ['playSmallBossArrival', 70, 1],
    ['playBossArrival', 42, 3],
  ]),
)('%s comes once, as soon as the server has told of the fish', async (event, type, room) => {
  await sitDown(1, 1000, [], room);
  bus.on(event, shown);
  push(fish(type, 1200));
  await playTable(0.5);
  expect(shown).toHaveBeenCalledTimes(1);
  await playTable(10);
  expect(shown).toHaveBeenCalledTimes(1);
});

test.each(
  living(
    [
      [806, 14],
      [807, 14],
      [808, 15],
      [809, 15],
    ],
    0,
  ),
)('nothing is seen of boss %i before his entrance begins', async (type, room) => {
  const { sea } = await sitDown(1, 1000, [], room);
  push(fish(type, 1050));
  let seen = 0;
  for (let i = 0; i < 90; i++) {
    await playTable(0.05);
    const [node] = sea.fishArray;
    if (!node?.opacity) continue;
    const { animation } = node.findBelow('skeleton') as Skeleton;
    expect([++seen, animation]).toEqual([seen, expect.stringMatching(/./)]);
  }
  expect(seen).toBeGreaterThan(10);
});

test('the bar of a boss comes as soon as the server has told of him, and whoever sits down later finds it', async () => {
  const there = fish(17, 900);
  const bars = vi.fn();
  bus.on('showSealCountDown', bars);
  await sitDown(1, 1000, [[there]], 3);
  await playTable(0.2);
  expect(bars).toHaveBeenCalledTimes(1);
  push(fish(17, 1200));
  await playTable(0.2);
  expect(bars).toHaveBeenCalledTimes(2);
});
